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
  const { selectedStore: store } = useChangeOrderDetailsComponent()
  const { statusLine, timeRow, canConfirm, startAtHeldTime } = useHeldOrderTime('Pickup', !!store)
  const { setStore, setServiceMethod } = useSourceDispatch()
  const continuePickup = useContinuePickup()
  const edit = useEditControl(useNavigation().navigateToPickupStoreSearchFeature)

  function commit() {
    if (!store) return
    setStore(store)
    setServiceMethod('Pickup')
    continuePickup(store, startAtHeldTime)
  }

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
      <ConfirmChangeButton trackingId="pickup-confirm" disabled={!canConfirm} commit={commit} />
    </>
  )
}
