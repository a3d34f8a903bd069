/*
 * Turns remote flags, developer switches and the connection state into one outage issue, or
 * undefined when no cause holds. Several causes can hold at once, and the order of the list then
 * decides.
 */
import { useFeatureBool } from '#/services/flags/useFeature'
import { getToggle } from '#/services/toggles/getToggle'
import { useAppSelector } from '#/state/hooks'
import { hasInternetConnectedSelector } from '#/state/selectors/sessionSelectors'

const BY_PRECEDENCE = ['all', 'app', 'upgrade', 'detour', 'detour-full', 'internet'] as const

/**
 * Taken from the list, so a new entry there fails to compile until isActive covers it.
 */
export type IssueType = (typeof BY_PRECEDENCE)[number]

/** Why the app is out of service, if it is. */
export function useIssueType(): IssueType | undefined {
  const { oopsAllDevToggle, oopsAppDevToggle } = useAppSelector((state) => state.featureReducer)
  const hasDevToggles = getToggle('oops-screen')

  // The flag hooks stand left of ||, so they run on each render. An unknown connection state does
  // not count as offline.
  const isActive: Record<IssueType, boolean | undefined> = {
    all: useFeatureBool('oops-all') || (hasDevToggles && oopsAllDevToggle),
    app: useFeatureBool('oops-app') || (hasDevToggles && oopsAppDevToggle),
    upgrade: useFeatureBool('oops-upgrade'),
    detour: useFeatureBool('oops-detour'),
    'detour-full': useFeatureBool('oops-detour-full'),
    internet: useAppSelector(hasInternetConnectedSelector) === false,
  }
  return BY_PRECEDENCE.find((issueType) => isActive[issueType])
}
