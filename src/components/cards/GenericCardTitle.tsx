/*
 * Draws a card's title at size 22 in the shared card styles.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { cardStyles } from '#/theme/cardStyles'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { prefixedId } from '../testIds'
import { StandardText } from '../text/StandardText'

/**
 * Despite its plural name, `styles` is one style for the box around the text. It comes after the
 * theme's and overrides it; the text's own style can't be changed from here.
 */
type Props = { title?: string; styles?: StyleProp<ViewStyle>; allowFontScaling?: boolean; testID?: string }

export function GenericCardTitle({ title, styles, allowFontScaling, testID }: Props) {
  const { titleContainer, titleText } = cardStyles(useVantarosTheme())

  return (
    <View style={[titleContainer, styles]}>
      <StandardText
        testID={prefixedId('generic.card.title-', testID)}
        text={title}
        fontSize="22"
        allowFontScaling={allowFontScaling}
        style={titleText}
      />
    </View>
  )
}
