/*
 * Gives the shared action button one of a fixed set of colour pairs, chosen by name.
 */
import { StyleSheet } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { addColorHexAlpha, colours } from '#/theme/colours'

/**
 * Its keys are also the allowed values of the look prop, so a new entry can be used at once and a
 * misspelt one fails to compile.
 */
const LOOKS = {
  add: { text: colours.actionPriority, ground: addColorHexAlpha(colours.actionPriority, 0.15) },
  select: { text: colours.actionPriority, ground: colours.softMintBackground },
  upgrade: { text: colours.activeColor, ground: colours.deemphasisedBlue },
  surcharge: { text: colours.activeColor, ground: addColorHexAlpha(colours.activeColor, 0.1) },
}

type Props = { look: keyof typeof LOOKS; text: string; about: string; onPress: () => void; testID: string }

/**
 * Everything but look passes straight on to ActionButton. The styles follow the spread, so they
 * would win over any passed in.
 */
export function CardButton({ look, ...button }: Props) {
  return (
    <ActionButton
      {...button}
      textFontWeight="bold"
      textStyle={[styles.text, { color: LOOKS[look].text }]}
      containerStyle={{ backgroundColor: LOOKS[look].ground }}
    />
  )
}

const styles = StyleSheet.create({ text: { textTransform: 'uppercase' } })
