/*
 * Maps the package's navigation steps to the app's routes through one shared object, so the hook
 * returns the same reference on every render and the steps can be called from anywhere.
 */
import { StackActions } from '@react-navigation/native'
import type { NavigationSteps } from '#/packages/address-feature/contexts/AddressNavigationContext'
import { navigate, navigationRef } from '#/services/routing/navigationRef'

// The sheet lies outside the navigation container, so every step goes through the app-wide reference.
const STEPS: NavigationSteps = {
  navigateToTimedOrder: () => {
    // A dispatch needs a mounted navigator, so the step does nothing before then. Replacing takes
    // the current screen off the stack, so going back does not return to it.
    if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace('timedOrder'))
  },
  navigateToFallbackDeliverySearch: () => navigate('delivery_fallback'),
  navigateToLegacyPickupSearch: () => navigate('pickup_manual'),
  navigateToAutoCompletePickupSearch: () => navigate('pickup_autocomplete'),
  // Two steps of the package lead to this one route.
  navigateToPickupStoreSearchFeature: () => navigate('pickup_autocomplete'),
  navigateToHome: () => navigate('home'),
  navigateToMenu: () => navigate('menuTabNavigator', { screen: 'storeMenu' }),
  navigateToDelivery: () => navigate('delivery_autocomplete'),
  navigateToTracker: (order) => navigate('tracker', { order }),
  navigateToFallbackPickupSearch: () => navigate('pickup_fallback'),
}

export const useAddressProviderNavigation = () => STEPS
