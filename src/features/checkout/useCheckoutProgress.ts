import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useReducer } from 'react'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { getPaymentReturn } from '#/state/selectors/deepLinkSelectors'
import {
  AWAITING_OUTCOME,
  checkoutProgress,
  FIRST_STEP,
  isAwaitingPage,
  stageOf,
  type CheckoutProgress,
  type ProgressEvent,
} from './checkoutProgress'

type Routes = Pick<ReactNavigation.RootParamList, 'payment'>

const useKnownStage = () => useRoute<RouteProp<Routes, 'payment'>>().params?.stage

const LONGEST_WAIT_MS = 30_000

/** Whether the checkout opens in the middle of a payment: restored, or by a payment app's link that is yet to be taken. */
export function useHasPaymentBegun(): boolean {
  const hasReturnLink = useAppSelector(getPaymentReturn) !== undefined
  return useKnownStage() === 'paying' || hasReturnLink
}

/** Follows the page's steps, and tells the rest of the app when it must keep its hands off the order. */
export function useCheckoutProgress() {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<NativeStackNavigationProp<Routes, 'payment'>>()
  const knownStage = useKnownStage()
  const { WEB_UBO_URL } = useCountryConfig()
  const [progress, advance] = useReducer(
    (last: CheckoutProgress, event: ProgressEvent) => checkoutProgress(last, event, WEB_UBO_URL),
    useHasPaymentBegun() ? AWAITING_OUTCOME : FIRST_STEP,
  )

  const stage = stageOf(progress)
  useEffect(() => {
    if (stage !== knownStage) navigation.setParams({ stage })
  }, [stage, knownStage, navigation])

  const isWaiting = isAwaitingPage(progress)
  useEffect(() => {
    if (!isWaiting) return
    // Android would wait for a silent server for ever. An answer that comes later still counts.
    const timer = setTimeout(() => advance({ type: 'load-overdue' }), LONGEST_WAIT_MS)
    return () => clearTimeout(timer)
  }, [isWaiting])

  // A link that was opened earlier may still wait for its store or its menu, and would then change the order.
  useEffect(() => {
    if (stage === 'paying') dispatch(deepLinkActions.resetDestinations())
  }, [stage, dispatch])

  return [progress, advance] as const
}
