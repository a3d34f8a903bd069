/*
 * Draws a cross that dismisses an offer, leaving what that means to the caller's onPress.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'

/** Sits in the top right corner of its parent. */
export function CloseCross({
  size,
  onPress,
  testID,
}: {
  /**
   * The side of the square button, not of the icon. With the hitSlop of 8 on each edge, a size of
   * 24 takes touches over 40 by 40.
   */
  size: number
  onPress: () => void
  testID?: string
}) {
  const { t } = useTranslation('menu')

  return (
    <Touchable
      testID={testID}
      role="button"
      aria-label={t('Dismiss offer', 'Dismiss offer')}
      hitSlop={8}
      onPress={() => onPress()}
      style={[styles.corner, { height: size, width: size }]}
    >
      <StaticSvgIcon name="crossCloseDark" isUnstyled />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  corner: { alignItems: 'center', justifyContent: 'center', position: 'absolute', right: 2, top: 2 },
})
