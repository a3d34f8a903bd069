/*
 * Answers from NetInfo, which also hands each new listener the present state.
 */
import NetInfo from '@react-native-community/netinfo'
import type { Reachability } from './types'

export const reachability: Reachability = {
  current: () => NetInfo.fetch(),
  subscribe: (listener) => NetInfo.addEventListener(listener),
}
