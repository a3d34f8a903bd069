/*
 * Draws a fixed-height banner with a left side for going back and the logo, a title, and a right
 * side for an action and an icon button. Handlers decide what appears: a control without its
 * handler is not drawn. Both side containers are rendered even when they are empty. The breakpoint
 * affects only which logo is shown.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useBreakpoints } from '../../runtime/useBreakpoints'
import { Button } from '../button/Button'
import { ButtonIcon } from '../button/ButtonIcon'
import type { IconName } from '../icon/Icon'
import { VantarosLogo } from '../logo/VantarosLogo'
import { VantarosTile } from '../logo/VantarosTile'
import { BarBackButton } from '../top-bar/BarButtons'

type Props = {
  trackingId: string
  title?: string
  /**
   * Drawn as the tile on mobile and as the full logo on wider screens. It can stand beside the
   * back button.
   */
  logo?: boolean
  onBack?: () => void
  /**
   * Has no effect without `onAction`, which is what brings up the button.
   */
  actionLabel?: string
  onAction?: () => void
  /**
   * The icon button needs both this and `onIconPress`; either one alone draws nothing.
   */
  icon?: IconName
  iconFilled?: boolean
  iconAccessibilityLabel?: string
  onIconPress?: () => void
  /**
   * Set on the banner and also handed to the back button.
   */
  testID?: string
}

export function HeaderSimple({
  trackingId,
  title,
  logo,
  onBack,
  actionLabel = '',
  onAction,
  icon,
  iconFilled,
  iconAccessibilityLabel,
  onIconPress,
  testID,
}: Props) {
  const { isMobile } = useBreakpoints()
  const styles = useStyles()

  // The back button receives `trackingId` unchanged, while the others add a suffix: "shop" becomes
  // "shop.action" and "shop.icon".
  return (
    <View testID={testID} role="banner" style={styles.header}>
      <View style={[styles.side, styles.left]}>
        {onBack && <BarBackButton trackingId={trackingId} testID={testID} onPress={onBack} />}
        {logo && (isMobile ? <VantarosTile /> : <VantarosLogo />)}
      </View>
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <View style={[styles.side, styles.right]}>
        {onAction && (
          <Button
            trackingId={`${trackingId}.action`}
            type="secondary"
            size="small"
            label={actionLabel}
            onPress={onAction}
          />
        )}
        {onIconPress && icon && (
          <ButtonIcon
            trackingId={`${trackingId}.icon`}
            type="secondary"
            size="small"
            icon={icon}
            filled={iconFilled}
            accessibilityLabel={iconAccessibilityLabel}
            onPress={onIconPress}
          />
        )}
      </View>
    </View>
  )
}

/**
 * The title's `flex: 1` spans the whole header, beneath the floating sides. Their `zIndex` keeps
 * the buttons above it.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: size[1600],
    borderBottomWidth: borders.width.thin,
    borderBottomColor: colors.border.secondary,
    backgroundColor: colors.surface.primary,
  },
  // The sides float, so the title is centred on the header whatever they hold.
  side: { position: 'absolute', flexDirection: 'row', alignItems: 'center', gap: size[150], zIndex: 1 },
  left: { left: 0, paddingLeft: size[400] },
  right: { right: 0, paddingRight: size[400] },
  title: { ...text.label.lg.demi, flex: 1, textAlign: 'center' },
}))
