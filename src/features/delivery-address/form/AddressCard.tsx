/*
 * Frames a part of the address form as a card with a title and evenly spaced fields. Without a
 * titleTestID, the title carries the same test id as the card.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { GenericCard } from '#/components/cards/GenericCard'
import { GenericCardTitle } from '#/components/cards/GenericCardTitle'
import { styles } from './styles'

type Props = { title: string; testID: string; titleTestID?: string; children: ReactNode }

export function AddressCard({ title, testID, titleTestID = testID, children }: Props) {
  return (
    <GenericCard testID={testID}>
      <GenericCardTitle testID={titleTestID} title={title} />
      <View style={styles.fields}>{children}</View>
    </GenericCard>
  )
}
