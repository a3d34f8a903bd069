/*
 * Reads the product parameters of the current route, as an empty object when it has none.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import type { ProductRouteParams } from '../routeParams'

export function useRouteMenuStackParams(): ProductRouteParams {
  return useRoute<RouteProp<Record<string, ProductRouteParams | undefined>>>().params ?? {}
}
