/*
 * The pickup half of the change sheet: store row, time row and confirm button. The store comes
 * from the held details, and choosing another or a new time changes those alone. After the restart
 * the button runs `commit`, which writes method, location and store to the order and then hands
 * over to `continuePickup`.
 */
import { ListItem } from '#/packages/ubo-ux'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import { SupportTextColor } from '../core/supportTextColor'
import { getFormattedStoreName } from '../formatting/orderTexts'
import { useContinuePickup } from '../pickup/useContinuePickup'
import { ChangeOrderTimeComponent } from './ChangeOrderTimeComponent'
import { ConfirmChangeButton } from './ConfirmChangeButton'
import { useEditControl } from './useEditControl'
import { useHeldOrderTime } from './useHeldOrderTime'

export function PickupChangeOrderDetailsContainer() {
  const { t } = useTranslation(['timed-order', 'change-order-details'])
  const { selectedStore: store, tempStateChangeOrderDetails: held } = useChangeOrderDetailsComponent()
  // For pickup the store itself is the chosen place, so its presence is the flag.
  const { statusLine, timeRow, confirmation } = useHeldOrderTime('Pickup', !!store)
  const { setPickupLocation, setStore, setServiceMethod } = useSourceDispatch()
  const continuePickup = useContinuePickup()
  const edit = useEditControl(useNavigation().navigateToPickupStoreSearchFeature)

  // Runs after the restart, so the method, location and store are all set anew for the new order.
  // The button clears the held details only after this returns. `start` is passed on and not
  // called here.
  function commit(start: () => void) {
    if (!store) return
    setServiceMethod('Pickup')
    // Undefined when there are no held details.
    setPickupLocation(held?.Pickup.locationId)
    setStore(store)
    continuePickup(store, start)
  }

  // With a store, the status line is spread last and can replace the label or text. Without one,
  // the row is marked as required in the negative colour.
  const texts = store
    ? { label: getFormattedStoreName(t, store.media?.name), text: store.media?.displayAddress, ...statusLine }
    : {
        label: t('change-order-details:Select Store', { defaultValue: 'Select Store' }),
        supportText: t('Required', { defaultValue: 'Required' }),
        supportTextColor: SupportTextColor.Negative,
      }

  return (
    <>
      <ListItem
        {...texts}
        {...edit}
        trackingId="pickup-change-store"
        testID="change-pickup-store"
        media="store"
        hasDivider
      />
      <ChangeOrderTimeComponent {...timeRow} />
      <ConfirmChangeButton {...confirmation} trackingId="pickup-confirm" commit={commit} />
    </>
  )
}
