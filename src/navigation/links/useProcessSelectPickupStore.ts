import noop from 'lodash/noop'
import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelectPickup } from '#/features/order-start/start/useSelectPickup'
import { storeQuery, timedOrderSlotsQuery } from '#/graphql/generated/documents'
import { requireStore, type StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { navigate, resetRoot } from '#/services/routing/navigationRef'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getPendingSelectedPickupStore } from '#/state/selectors/deepLinkSelectors'

type PickupStore = { store: StoreRecord; isOpen: boolean }

async function loadPickupStore(storeNo: number): Promise<PickupStore> {
  const [store, { orderingTimeSlots }] = await Promise.all([
    fetchQuery(storeQuery, { storeNo }).then(requireStore),
    fetchQuery(timedOrderSlotsQuery, { storeNo, serviceMethod: 'Pickup' }),
  ])
  if (!orderingTimeSlots) throw new Error(`Store ${storeNo} has no ordering times`)
  return { store, isOpen: orderingTimeSlots.currentStoreStatus === 'Available' }
}

/** Starts a pickup order at a linked store, or asks for a later time when it takes none now. */
export function useProcessSelectPickupStore(): void {
  const { t, ready } = useTranslation('validation', { useSuspense: false })
  const dispatch = useAppDispatch()
  const { showSnackbar } = useSnackbar()
  const { reportInteraction } = useReportInteract()
  const selectPickup = useSelectPickup()
  const pendingStoreNo = useAppSelector(getPendingSelectedPickupStore)

  const report = (value: string) => void reportInteraction('open_store_deeplink', value)

  function choose(store: StoreRecord) {
    selectPickup()
    dispatch(rootActions.setStore(store))
  }

  function orderNow(store: StoreRecord) {
    choose(store)
    dispatch(rootActions.selectStore(store))
    dispatch(rootActions.selectOrderTime({ orderTime: null, surchargeNotes: [''] }))
    navigate('menuTabNavigator', { screen: 'storeMenu' })
    report('store_open_for_pickup')
    dispatch(rootActions.fetchMenu.request())
  }

  function orderLater(store: StoreRecord) {
    const { storeNo } = store
    choose(store)
    resetRoot({
      index: 2,
      routes: [
        { name: 'home' },
        { name: 'pickup_manual' },
        { name: 'timedOrder', key: `TIMED_ORDER_${storeNo}`, params: { storeNo, method: 'Pickup' } },
      ],
    })
    report('store_closed_for_pickup')
  }

  const open = useEffectEvent((storeNo: number, loaded: PickupStore | void) => {
    report(String(storeNo))
    if (!loaded) showSnackbar({ type: 'error', message: t('UnknownError') })
    else if (loaded.isOpen) orderNow(loaded.store)
    else orderLater(loaded.store)
    dispatch(deepLinkActions.resetPendingSelectedPickupStore())
  })

  useEffect(() => {
    if (!pendingStoreNo || !ready) return
    let isCurrent = true
    void loadPickupStore(pendingStoreNo)
      .catch(noop)
      .then((loaded) => isCurrent && open(pendingStoreNo, loaded))
    return () => {
      isCurrent = false
    }
  }, [pendingStoreNo, ready])
}
