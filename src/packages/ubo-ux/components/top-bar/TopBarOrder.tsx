/*
 * Draws the top bar for ordering: a service selector that fills the row, between an optional back
 * button and an optional account button. The tracking id doubles as test id for the frame and both
 * buttons.
 */
import { createUseStyles } from '../../runtime/createUseStyles'
import { ServiceSelector, type ServiceSummary } from '../service-selector/ServiceSelector'
import { BarAccountButton, BarBackButton } from './BarButtons'
import { TopBarFrame } from './TopBarFrame'

type Props = ServiceSummary & {
  /** Also the base of the bar's test ids. */
  trackingId: string
  onBack?: () => void
  onPressService?: () => void
  onUser?: () => void
  isUserSignedIn?: boolean
}

/**
 * What remains after the named props is the service summary, which goes to the selector as it is.
 * The bar's own settings follow the spread, so the selector's address is kept to one line.
 */
export function TopBarOrder({
  trackingId,
  onBack,
  onPressService,
  onUser,
  isUserSignedIn,
  ...service
}: Props) {
  const styles = useStyles()

  return (
    <TopBarFrame testID={trackingId} style={styles.container}>
      {onBack && <BarBackButton trackingId={trackingId} testID={trackingId} onPress={onBack} />}
      <ServiceSelector
        {...service}
        trackingId={`${trackingId}.select-service`}
        addressLines={1}
        onPress={onPressService}
        style={styles.serviceSelector}
      />
      {onUser && (
        <BarAccountButton
          trackingId={trackingId}
          testID={trackingId}
          isUserSignedIn={isUserSignedIn}
          onPress={onUser}
          style={styles.userButton}
        />
      )}
    </TopBarFrame>
  )
}

/**
 * Takes away the frame's vertical padding, leaving the row's height to its contents.
 */
const useStyles = createUseStyles(({ size }) => ({
  container: { paddingVertical: 0 },
  serviceSelector: { flex: 1, paddingHorizontal: size[200] },
  userButton: { marginLeft: size[200] },
}))
