/*
 * Draws a cross as a button with a translated label, falling back to 'Close'. Role, label and hit
 * area follow the spread props, so a caller cannot override them.
 */
import { useTranslation } from 'react-i18next'
import type { StyleProp, ViewStyle } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'

type Props = { testID: string; onPress: () => void; style?: StyleProp<ViewStyle> }

export function CloseCross(props: Props) {
  const { t } = useTranslation('delivery-address')

  return (
    <Touchable {...props} role="button" aria-label={t('Close', 'Close')} hitSlop={8}>
      <StaticSvgIcon name="crossClose" isUnstyled />
    </Touchable>
  )
}
