import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useReducer } from 'react'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppDispatch } from '#/state/hooks'
import { AWAITING_OUTCOME, checkoutProgress, FIRST_STEP, stageOf } from './checkoutProgress'

type Routes = Pick<ReactNavigation.RootParamList, 'payment'>

/** Follows the page's steps, and tells the rest of the app when it must keep its hands off the order. */
export function useCheckoutProgress() {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<NativeStackNavigationProp<Routes, 'payment'>>()
  const knownStage = useRoute<RouteProp<Routes, 'payment'>>().params?.stage
  const [progress, advance] = useReducer(
    checkoutProgress,
    knownStage === 'paying' ? AWAITING_OUTCOME : FIRST_STEP,
  )

  const stage = stageOf(progress)
  useEffect(() => {
    if (stage !== knownStage) navigation.setParams({ stage })
  }, [stage, knownStage, navigation])

  // An earlier link may still be waiting for its store or its menu.
  useEffect(() => {
    if (stage === 'paying') dispatch(deepLinkActions.resetDestinations())
  }, [stage, dispatch])

  return [progress, advance] as const
}
