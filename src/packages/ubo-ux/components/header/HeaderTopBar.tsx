/*
 * Lays out the logo, navigation, service selector and account button in one row, with a second row
 * for the navigation on tablets. Everything but the logo depends on its own prop being present.
 * The breakpoint chooses the logo's form, the place of the navigation and the margins that push
 * items apart.
 */
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useBreakpoints } from '../../runtime/useBreakpoints'
import { useTheme } from '../../runtime/useTheme'
import { VantarosLogo } from '../logo/VantarosLogo'
import { VantarosTile } from '../logo/VantarosTile'
import { ServiceSelector, type ServiceSelectorProps } from '../service-selector/ServiceSelector'
import { AccountButton } from './AccountButton'
import { type NavigationProps, PrimaryNavigation } from './PrimaryNavigation'

export type HeaderTopBarProps = {
  trackingId: string
  /**
   * Without it the logo is still drawn, but it has no button role.
   */
  onLogoPress?: () => void
  /** Names the logo. */
  accessibilityLabel?: string
  /**
   * The bar supplies the two omitted props itself, so that the selector's tracking id and place in
   * the row stay under its control.
   */
  serviceSelectorProps?: Omit<ServiceSelectorProps, 'trackingId' | 'style'>
  onAccountPress?: () => void
  accountLoggedIn?: boolean
  primaryNavigationProps?: NavigationProps
}

export function HeaderTopBar({
  trackingId,
  onLogoPress,
  accessibilityLabel,
  serviceSelectorProps,
  onAccountPress,
  accountLoggedIn,
  primaryNavigationProps,
}: HeaderTopBarProps) {
  // On a desktop the navigation sits between the logo and the selector; on a tablet it gets its
  // own row. With neither flag set this bar draws no navigation, which leaves it to the strip in
  // `Header`.
  const { isMobile, isTablet, isDesktop } = useBreakpoints()
  const { logoSizes } = useTheme()
  const styles = useStyles(isMobile)

  // The selector's fixed props come after the spread and therefore win; `addressLines` falls back
  // to 1. `PrimaryNavigation` gets the bare tracking id because it adds its own suffix.
  return (
    <View style={styles.topBar}>
      <View style={styles.topRow}>
        <ReportingPressable
          trackingId={`${trackingId}.action-logo`}
          component="Header"
          role={onLogoPress && 'button'}
          aria-label={accessibilityLabel}
          onPress={onLogoPress}
          style={styles.logo}
        >
          {isMobile ? (
            <VantarosTile {...logoSizes.tile.header} />
          ) : (
            <VantarosLogo {...logoSizes.primary.header} />
          )}
        </ReportingPressable>
        {isDesktop && primaryNavigationProps && (
          <PrimaryNavigation {...primaryNavigationProps} trackingId={trackingId} />
        )}
        {serviceSelectorProps && (
          <ServiceSelector
            {...serviceSelectorProps}
            trackingId={`${trackingId}.select-service`}
            addressLines={serviceSelectorProps.addressLines ?? 1}
            style={styles.serviceSelector}
          />
        )}
        {onAccountPress && (
          <AccountButton
            trackingId={trackingId}
            accountLoggedIn={accountLoggedIn}
            onPress={onAccountPress}
            style={(isMobile || !serviceSelectorProps) && styles.atRightEnd}
          />
        )}
      </View>
      {isTablet && primaryNavigationProps && (
        <PrimaryNavigation {...primaryNavigationProps} trackingId={trackingId} onOwnRow />
      )}
    </View>
  )
}

/**
 * An auto margin takes up the free space in the row. On a phone the selector stays near the logo
 * and the account button moves to the right by `atRightEnd`. On wider screens the selector moves
 * right and the account button simply follows it, needing `atRightEnd` only when there is no
 * selector.
 */
const useStyles = createUseStyles(({ borders, colors, size }, isMobile: boolean) => ({
  topBar: { borderBottomWidth: borders.width.thin, borderBottomColor: colors.border.secondary },
  topRow: { flexDirection: 'row', alignItems: 'center', paddingRight: size[200] },
  logo: { paddingLeft: size[400], paddingVertical: size[350], marginRight: isMobile ? 0 : size[400] },
  serviceSelector: {
    flexShrink: 1,
    maxWidth: size.getSize(6400),
    ...(isMobile ? { marginRight: 'auto' } : { marginLeft: 'auto' }),
  },
  atRightEnd: { marginLeft: 'auto' },
}))
