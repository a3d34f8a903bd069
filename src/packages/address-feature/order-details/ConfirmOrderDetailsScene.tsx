/*
 * Places the card of the last order above the buttons that accept it, track it or change it. The
 * card and the buttons read the customer record separately, so the buttons are there even when the
 * card draws nothing.
 */
import { View } from 'react-native'
import { Button, createUseStyles } from '#/packages/ubo-ux'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import { useModalSheet } from '../contexts/ModalSheetContext'
import { TrackMyOrderButton } from '../service-method/TrackMyOrderButton'
import { ConfirmOrderDetails } from './ConfirmOrderDetails'

/** Shows a returning customer what was chosen for them, to accept or to change. */
export function ConfirmOrderDetailsScene() {
  return (
    <>
      <ConfirmOrderDetails />
      <ConfirmOrderActions />
    </>
  )
}

function ConfirmOrderActions() {
  const { t } = useTranslation('navigation')
  const styles = useStyles()
  const { lastOrderDetails } = useCustomer()
  const { navigateToMenu } = useNavigation()
  const { open, close } = useModalSheet()

  // Accepting writes nothing to the order: it goes to the menu and closes the sheet.
  function confirm() {
    navigateToMenu()
    close()
  }

  // The change button opens the other scene and, unlike confirm, makes no call to `close`. The
  // track button is given an undefined id when there is no last order.
  return (
    <View style={styles.actions}>
      <Button
        trackingId="service_method-change-confirm"
        testID="confirm"
        type="primary"
        size="large"
        label={t('buttonLabel-ConfirmOrderDetails', { defaultValue: 'Confirm' })}
        onPress={confirm}
      />
      <TrackMyOrderButton lastOrderId={lastOrderDetails?.lastOrderId} />
      <Button
        trackingId="service_method-change-reject"
        testID="change-order-details"
        type="secondary"
        size="large"
        label={t('buttonLabel-ChangeOrderDetails', { defaultValue: 'Change order details' })}
        onPress={() => open('ChangeOrderDetails')}
      />
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({ actions: { gap: size[300], padding: size[400] } }))
