/*
 * Puts the app's long-running effects beside its navigation, and decides which saved screens the
 * navigation opens with. Navigation waits until the persistence hook reports that it has restored,
 * while the effects are mounted from the first render. The hook's getter supplies the starting
 * state, and its change handler receives each later one.
 */
import { useState } from 'react'
import { useKeepPaymentReturn } from '#/features/checkout/useKeepPaymentReturn'
import { StartOverContext } from '#/navigation/error/StartOverContext'
import { KivNavigation } from '#/navigation/KivNavigation'
import type { NavigationProps } from '#/navigation/Navigation'
import { NAVIGATION_PERSISTENCE_KEY, outlivesItsOrder, restorableState } from '#/navigation/savedState'
import { storage } from '#/platform/storage'
import { useAnalyticsSetup } from '#/reporting/senders/useAnalyticsSetup'
import { useSwrveEventSendItemAddedAndAppStateChange } from '#/reporting/swrve/useSwrveEventSendItemAddedAndAppStateChange'
import { RestoredRoutesContext } from '#/services/routing/RestoredRoutesContext'
import { useNavigationPersistence } from '#/services/routing/useNavigationPersistence'
import { useAppStore } from '#/state/hooks'
import { IssueTypeModal } from './IssueTypeModal'
import { useBadgeReset } from './start-up/useBadgeReset'
import { useStartUpConnectivity } from './start-up/useStartUpConnectivity'
import { useClearOldCookies } from './store/useClearOldCookies'
import { useMigrations } from './store/useMigrations'
import { useOrderValidation } from './store/useOrderValidation'
import { useRepeatLostRequests } from './store/useRepeatLostRequests'
import { useRepricing } from './store/useRepricing'

/** The app-wide effects, apart from the screens so that what they follow never redraws the navigators. */
function AppEffects() {
  // React runs a component's effects of one kind in the order of the hook calls, so moving a line
  // here can change what happens first.
  useMigrations()
  useOrderValidation()
  useRepeatLostRequests()
  useRepricing()
  useClearOldCookies()
  useSwrveEventSendItemAddedAndAppStateChange()
  useAnalyticsSetup()
  useBadgeReset()
  useKeepPaymentReturn()
  useStartUpConnectivity()
  return null
}

type RestoredProps = Pick<NavigationProps, 'onStateChange'> & {
  /**
   * A function and not a value, so that each mount asks for the state as it is then.
   */
  getLatestState: () => NavigationProps['initialState']
}

/** Mounted at launch and again after each outage, by when the order may have ended. */
function RestoredNavigation({ getLatestState, onStateChange }: RestoredProps) {
  const store = useAppStore()
  // The initialiser runs once per mount and reads the store without subscribing, so later changes
  // to the order do not disturb open screens. Undefined means a fresh start.
  const [initialState, setInitialState] = useState(() => {
    const saved = getLatestState()
    const state = store.getState()
    return outlivesItsOrder(saved, state) ? undefined : restorableState(saved, state)
  })
  // A navigator reads its initial state only when it mounts. Starting over clears the state, which
  // turns the key from 'restored' to 'new', and the changed key makes React discard the navigator
  // and mount another without the saved routes.
  return (
    <RestoredRoutesContext value={initialState?.routes}>
      <StartOverContext value={() => setInitialState(undefined)}>
        <KivNavigation
          key={initialState ? 'restored' : 'new'}
          initialState={initialState}
          onStateChange={onStateChange}
        />
      </StartOverContext>
    </RestoredRoutesContext>
  )
}

export function App() {
  // Called above the modal and the navigation, so the persistence outlives a remount of either.
  const { isRestored, getLatestState, onNavigationStateChange } = useNavigationPersistence(
    storage,
    NAVIGATION_PERSISTENCE_KEY,
  )

  return (
    <>
      <AppEffects />
      {isRestored && (
        <IssueTypeModal>
          <RestoredNavigation getLatestState={getLatestState} onStateChange={onNavigationStateChange} />
        </IssueTypeModal>
      )}
    </>
  )
}
