/*
 * A card that acts as one large button, with a title, room for a notification and a chevron. The
 * outer view carries the shadow and the touch area inside it carries the card's look, so the whole
 * card takes the press and dims with it.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { cardStyles } from '#/theme/cardStyles'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { Touchable } from '../buttons/Touchable'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import { prefixedId } from '../testIds'
import { GenericCardTitle } from './GenericCardTitle'

/**
 * The box for `notificationElement` is drawn even when empty, so its side padding is there either
 * way.
 */
type Props = { title: string; onPress?: () => void; notificationElement?: ReactNode; testID?: string }

export function SettingItemCard({ title, onPress, notificationElement, testID }: Props) {
  const styles = useStyles()

  return (
    <View testID={prefixedId('card.', testID)} style={styles.shadowContainer}>
      <Touchable
        testID={prefixedId('card.touchable.', testID)}
        role="button"
        onPress={() => onPress?.()}
        style={styles.container}
      >
        <GenericCardTitle title={title} styles={styles.title} testID={testID} />
        <View style={styles.iconContainer}>{notificationElement}</View>
        <View testID={prefixedId('collapsable.icon.', testID)} style={styles.iconContainer}>
          <StaticSvgIcon name="chevron" isUnstyled />
        </View>
      </Touchable>
    </View>
  )
}

/**
 * The spread card styles come first, so the margins and padding named after them win. The title's
 * `flex: 1` takes the free width and pushes the other two boxes to the end.
 */
const useStyles = createUseThemedStyles((theme) => {
  const { shadowContainer, card } = cardStyles(theme)
  const { extraSmall, medium } = theme.spacing
  return {
    shadowContainer: { ...shadowContainer, marginHorizontal: 10 },
    container: {
      ...card,
      flexDirection: 'row',
      justifyContent: 'space-between',
      margin: extraSmall,
      padding: medium,
    },
    title: { flex: 1, maxWidth: '90%', paddingHorizontal: medium },
    iconContainer: { justifyContent: 'center', paddingHorizontal: medium },
  }
})
