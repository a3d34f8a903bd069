import { useState, type ReactNode } from 'react'
import { Pressable } from 'react-native'
import { PopupModal } from './PopupModal'

type Props = { name: string; description: string; label: string; children: ReactNode; testID: string }

/** A control that opens the store's description of a surcharge. */
export function SurchargeExplanation({ name, description, label, children, testID }: Props) {
  const [isOpen, setOpen] = useState(false)

  return (
    <>
      <Pressable
        testID={testID}
        role="button"
        aria-label={`${name}: ${label}`}
        hitSlop={8}
        onPress={() => setOpen(true)}
      >
        {children}
      </Pressable>
      <PopupModal
        testID="surcharges"
        header={name}
        content={description}
        visible={isOpen}
        onDismiss={() => setOpen(false)}
      />
    </>
  )
}
