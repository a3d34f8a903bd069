/*
 * Picks the route that an order start should open, from the path asked for and the feature flags.
 * The service method is taken as given or worked out from the path, and then the pickup or the
 * delivery rules choose the route.
 */
import { useFeatures, useNavigationConstants } from '../contexts/AddressFeatureContext'
import type { ServiceMethod } from '../core/orderRecords'
import type { Features, NavigationConstants } from '../host/hostServices'

type Start = { path?: string; serviceMethod?: ServiceMethod }

function serviceMethodOf(path: string, routes: NavigationConstants): ServiceMethod | undefined {
  // A path has to equal a route constant; a familiar prefix is not enough, so `pickup_unknown`
  // yields no method.
  if (!Object.values(routes).includes(path)) return undefined

  const oldPickupRoutes = [routes.store_search_obsolete, routes.pickup_address_auto_complete_obsolete]
  if (oldPickupRoutes.includes(path) || path.startsWith(routes.pickup_base_path)) return 'Pickup'

  const oldDeliveryRoutes = [
    routes.delivery_address_obsolete,
    routes.delivery_address_list_obsolete,
    routes.delivery_address_auto_complete_obsolete,
  ]
  return oldDeliveryRoutes.includes(path) || path.startsWith(routes.delivery_base_path)
    ? 'Delivery'
    : undefined
}

function deliveryRoute(path: string, routes: NavigationConstants, { featureEnabled }: Features) {
  // The answers come back in the order of the names, so the two lists must stay aligned.
  const [packageSearch, autoComplete, homeSheet] = featureEnabled(
    'DeliveryAddressSearch-Feature',
    'AutoCompleteDeliveryAddress',
    'LovableHome',
  )
  // Tested before the flags, or a live search would replace the fallback.
  if (path.startsWith(routes.delivery_fallback)) return undefined
  // Has to precede the next test, which would also match a package search and give the route
  // without the overlay.
  if (packageSearch && homeSheet) return routes.delivery_autocomplete_overlay
  if (packageSearch || autoComplete) return routes.delivery_autocomplete
  // With no search live, a path that begins with the manual route stays; another, such as `/` with
  // `Delivery`, goes to the address list.
  return path.startsWith(routes.delivery_manual) ? undefined : routes.delivery_manual_address_list
}

function pickupRoute(path: string, routes: NavigationConstants, { featureEnabled }: Features) {
  const [packageSearch, autoComplete, homeSheet] = featureEnabled(
    'PickupStoreSearch-Feature',
    'AutoCompletePickupAddress',
    'LovableHome',
  )
  // This fallback is matched exactly, while the delivery one is matched by prefix.
  if (path === routes.pickup_fallback) return undefined
  if (packageSearch && homeSheet) return routes.pickup_autocomplete_overlay
  return packageSearch || autoComplete ? routes.pickup_autocomplete : routes.pickup_manual_search
}

/** Tells the host which of its address and store searches is live. */
export function useDeliveryPickupRedirect() {
  const routes = useNavigationConstants()
  const features = useFeatures()

  /** The route to open in place of `path`; none when the path itself will do. */
  function getRedirectPath({ path = '', serviceMethod }: Start): string | undefined {
    // A given method wins, so `/` with `Pickup` follows the pickup rules.
    const method = serviceMethod ?? serviceMethodOf(path, routes)
    if (!method) return undefined
    return method === 'Pickup' ? pickupRoute(path, routes, features) : deliveryRoute(path, routes, features)
  }

  return { getRedirectPath }
}
