/*
 * Hands the route's parameters to the tracker container, and tolerates a route that was opened
 * without any.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { TrackerContainer, type TrackerParams } from './TrackerContainer'

export function TrackerScene() {
  const { params } = useRoute<RouteProp<{ tracker: TrackerParams | undefined }>>()
  return <TrackerContainer order={params?.order} fromDeepLink={params?.fromDeepLink} />
}
