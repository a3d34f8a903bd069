/*
 * A cross that calls `onClick`, if there is one, without handing it the press event.
 */
import { useTranslation } from 'react-i18next'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import { Touchable } from './Touchable'

type Props = { onClick?: () => void; includePadding?: boolean; accessibilityLabel?: string; testID?: string }

export function ClearButton({ onClick, includePadding = true, accessibilityLabel, testID }: Props) {
  // Without Suspense the button is drawn even while the `menu` texts are loading; the second
  // argument of `t` is the label until they arrive.
  const { t } = useTranslation('menu', { useSuspense: false })
  const { colours, spacing } = useVantarosTheme()

  return (
    <Touchable
      testID={testID}
      role="button"
      aria-label={accessibilityLabel ?? t('Clear', 'Clear')}
      onPress={() => onClick?.()}
      style={includePadding && { padding: spacing.small }}
    >
      <StaticSvgIcon name="cross" width={30} height={30} fill={colours.inputIconColor} isUnstyled />
    </Touchable>
  )
}
