/*
 * Turns a list of items into a button with a popover menu and remembers the last one chosen, so
 * that it can be marked.
 */
import { useState } from 'react'
import type { ButtonProps, IconName } from '#/packages/ubo-ux'
import { ActionListButton } from './ActionListButton'

export type SelectorItem = { key: string; label: string; icon: IconName; onSelect?: () => void }

type Props = {
  trackingId: string
  testID: string
  buttonLabel: string
  buttonIcon: IconName
  buttonSize?: ButtonProps['size']
  showSelectedItem?: boolean
  selectorItems: SelectorItem[]
}

export function SelectorButton({
  trackingId,
  testID,
  buttonLabel,
  buttonIcon,
  buttonSize = 'medium',
  showSelectedItem = true,
  selectorItems,
}: Props) {
  // The choice lives only in this component and starts empty, so nothing is marked until the first
  // selection.
  const [chosenKey, setChosenKey] = useState<string>()

  const items = selectorItems.map((item) => ({
    ...item,
    testID: `${testID}.${item.key}`,
    selected: showSelectedItem && item.key === chosenKey,
    onSelect: () => {
      item.onSelect?.()
      setChosenKey(item.key)
    },
  }))

  // A list needs at least two items; with one or none, `ActionListButton` gets no list and opens
  // no popover.
  return (
    <ActionListButton
      button={{ trackingId, testID, label: buttonLabel, iconLeft: buttonIcon, size: buttonSize }}
      popoverTrackingId={`${trackingId}_popover`}
      list={items.length > 1 ? { trackingId, items } : undefined}
    />
  )
}
