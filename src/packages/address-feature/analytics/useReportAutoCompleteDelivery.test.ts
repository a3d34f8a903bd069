/*
 * Renders the reporting hooks with chosen feature flags and checks which events come out. The
 * sandbox collects the events, and `sent` picks out the properties of those with a given name. The
 * expectations sit in waitFor because the events may arrive after the call that caused them.
 */
import { waitFor } from '@testing-library/react-native'
import { analyticsService } from '#/platform/analytics/sdk'
import { renderAddressHook } from '#test/addressPackage'
import { useDeliverySearchEventLogger } from '../delivery-search/useDeliverySearchEventLogger'
import { getDeliveryAnalyticsEventConfiguration } from './deliveryAnalyticsEvents'
import { useReportAutoCompleteDelivery } from './useReportAutoCompleteDelivery'

type App = Awaited<ReturnType<typeof renderAddressHook>>

/**
 * Events of the new-relic service are left out, so the expected lists cover the other services
 * only.
 */
const sent = ({ sandbox }: App, name: string) =>
  sandbox
    .events(name)
    .filter(({ service }) => service !== 'new-relic')
    .map(({ properties }) => properties)

/**
 * The hook passes this name to the logger without the leading UBO.MOBILE part.
 */
const LOGGED_STEP = 'UBO.MOBILE.Flow.AutoCompleteDelivery.UserInteraction'

test('the log samples typing, skips repeats and sorts store errors', async () => {
  const app = await renderAddressHook(useReportAutoCompleteDelivery, {
    flags: { AutoCompleteDeliveryReportUserInteractions: true, AutoCompleteDeliveryAddress: true },
  })
  const report = app.result.current
  // The lengths are 0, 3, 4, 4 and 5. Empty text is refused, 3 and 5 are no multiples of 4, and
  // the second '12 W' equals the step logged last, so a single event remains.
  for (const input of ['', '12 ', '12 W', '12 W', '12 Wa']) report.reportAddressInput(input)
  // The same input with two codes gives two event types: the first code means out of the area, the
  // second falls through to the general store error.
  report.reportStoreDetailsError('12 Quarry', 'unsafearea')
  report.reportStoreDetailsError('12 Quarry', 'ErrorFindingDeliveryStore')

  await waitFor(() =>
    expect(sent(app, LOGGED_STEP)).toMatchObject([
      {
        eventType: 'UserInputChange',
        userAddressInput: '12 W',
        DeliveryAddressSearchVersion: 'AutoCompleteDeliveryAddress',
      },
      { eventType: 'AddressOutOfDeliveryArea', errorCode: 'unsafearea' },
      { eventType: 'StoreServiceError' },
    ]),
  )
})

test('only the configured steps are interactions, and they need no log', async () => {
  const app = await renderAddressHook(useReportAutoCompleteDelivery, {
    flags: { 'DeliveryAddressSearch-ReportAnalytics': true },
  })
  await analyticsService.setAnalyticsCollectionEnabled(true)
  // The maps view is not among the default entries and sends nothing. Landing sends two events,
  // its own and the search version, which is the classic one as no autocomplete flag is set.
  app.result.current.reportSelectedMapsView()
  app.result.current.reportLandedDeliveryAutoCompletePage()

  await waitFor(() =>
    expect(sent(app, 'interaction')).toMatchObject([
      { label: 'DeliveryAddressSearch', value_string: 'DeliverySearch.LandedDeliveryAutoCompletePage' },
      { label: 'deliveryAddressSearchVersion', value_string: 'ClassicAddressSearch' },
    ]),
  )
  expect(sent(app, LOGGED_STEP)).toEqual([])
})

test('an error is logged under its location, twice, and its code', async () => {
  const app = await renderAddressHook(useDeliverySearchEventLogger)
  // The first argument ends up both in the event name and as errorCode, and the extra fields land
  // beside them.
  app.result.current.logErrorEvent('Lost', 'No way', { postcode: '2000' })

  await waitFor(() =>
    expect(sent(app, 'UBO.MOBILE.AutoCompleteDeliverySearch.AutoCompleteDeliverySearch.Lost')).toMatchObject([
      { errorCode: 'Lost', errorMessage: 'No way', postcode: '2000' },
    ]),
  )
})

test('a market can exclude a default interaction', () => {
  // `as const` keeps the literal types that the configuration's entries require.
  const pinMove = { deliveryInteractEventType: 'PinMove', reportType: 'interaction' } as const
  const table = { default: [pinMove], marketsOverrides: { JP: [{ ...pinMove, excludeFromReporting: true }] } }

  // toBe checks that the default entry itself comes back, not a copy.
  expect(getDeliveryAnalyticsEventConfiguration('PinMove', 'AU', table)).toBe(pinMove)
  expect(getDeliveryAnalyticsEventConfiguration('PinMove', 'JP', table)).toBeUndefined()
})
