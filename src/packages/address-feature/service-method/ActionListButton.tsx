import { useRef, useState } from 'react'
import type { View } from 'react-native'
import { ActionList, type ActionListEntry, Button, type ButtonProps, Popover } from '#/packages/ubo-ux'

type Props = {
  button: Omit<ButtonProps, 'type' | 'onPress' | 'ref'>
  popoverTrackingId: string
  /** Without a list, a press only changes the button's look. */
  list: { trackingId: string; testID?: string; items: ActionListEntry[] } | undefined
}

/** A button that opens a list of actions beside itself, until one of them is chosen. */
export function ActionListButton({ button, popoverTrackingId, list }: Props) {
  const buttonRef = useRef<View>(null)
  const [anchorEl, setAnchorEl] = useState<View | null>(null)

  const closingAfter = (item: ActionListEntry): ActionListEntry => ({
    ...item,
    onSelect: () => {
      item.onSelect?.()
      setAnchorEl(null)
    },
  })

  return (
    <>
      <Button
        {...button}
        ref={buttonRef}
        type={anchorEl ? 'secondary' : 'tertiary'}
        onPress={() => setAnchorEl(buttonRef.current)}
      />
      {anchorEl && list && (
        <Popover
          trackingId={popoverTrackingId}
          anchorEl={anchorEl}
          gap={100}
          onClose={() => setAnchorEl(null)}
        >
          <ActionList {...list} items={list.items.map(closingAfter)} />
        </Popover>
      )}
    </>
  )
}
