/*
 * Checks how the start of an order is routed: which route the flags select, when and with what
 * query the customer goes to the other ordering site, and which labels a started order gets. The
 * tests render the hooks through `renderAddressHook` and vary the flags, the market settings or
 * the order.
 */
import { act, waitFor } from '@testing-library/react-native'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'
import markets from '#config/config.json'
import { renderAddressHook } from '#test/addressPackage'
import { phone } from '#test/phone'
import { startOrderIn } from '#test/startedOrder'
import type { Address } from '../core/address'
import { useDeliveryPickupRedirect } from './useDeliveryPickupRedirect'
import { useRedirectToNonUboOrderSite } from './useRedirectToNonUboOrderSite'
import { useServiceMethodSelector } from './useServiceMethodSelector'

describe('getRedirectPath', () => {
  // Both package searches are on, without `LovableHome`.
  const PACKAGE = { 'DeliveryAddressSearch-Feature': true, 'PickupStoreSearch-Feature': true }

  // `LovableHome` changes nothing by itself or beside an autocomplete flag; only together with a
  // package search does it select the overlay routes.
  test.each([
    [{}, 'delivery_manual_addressList', 'pickup_manual'],
    [{ LovableHome: true }, 'delivery_manual_addressList', 'pickup_manual'],
    [{ AutoCompleteDeliveryAddress: true, LovableHome: true }, 'delivery_autocomplete', 'pickup_manual'],
    [
      { AutoCompletePickupAddress: true, LovableHome: true },
      'delivery_manual_addressList',
      'pickup_autocomplete',
    ],
    [PACKAGE, 'delivery_autocomplete', 'pickup_autocomplete'],
    [{ ...PACKAGE, LovableHome: true }, 'delivery_autocomplete_overlay', 'pickup_autocomplete_overlay'],
  ])('with %j a start opens %s or %s', async (flags, delivery, pickup) => {
    const { getRedirectPath } = (await renderAddressHook(useDeliveryPickupRedirect, { flags })).result.current

    expect(getRedirectPath({ path: '/', serviceMethod: 'Delivery' })).toBe(delivery)
    // Without a service method, the path alone has to lead to the same route.
    expect(getRedirectPath({ path: 'deliveryAddress' })).toBe(delivery)
    expect(getRedirectPath({ path: '/', serviceMethod: 'Pickup' })).toBe(pickup)
    expect(getRedirectPath({ path: 'storeSearch' })).toBe(pickup)
    // The fallbacks stay where they are, and the tracker belongs to neither method.
    // `pickup_unknown` looks like a pickup route but must not count as one, and a missing path is
    // treated as an empty one.
    for (const path of ['delivery_fallback', 'pickup_fallback', 'tracker', 'pickup_unknown', undefined]) {
      expect(getRedirectPath({ path })).toBeUndefined()
    }
  })

  test('the manual form stays only while no search is live', async () => {
    // Both hooks share one render, so a flag set through the second reaches the redirect of the
    // first.
    const { result } = await renderAddressHook(() => ({
      ...useDeliveryPickupRedirect(),
      ...useLaunchDarkly(),
    }))
    expect(result.current.getRedirectPath({ path: 'delivery_manual' })).toBeUndefined()

    // `act` lets the redraw finish, so `result.current` then holds a redirect that knows the new
    // flag.
    act(() => result.current.setOverride('AutoCompleteDeliveryAddress', true))
    expect(result.current.getRedirectPath({ path: 'delivery_manual' })).toBe('delivery_autocomplete')
  })
})

describe('the other ordering site', () => {
  const store = { storeNo: 7, features: [{ featureName: 'RedirectToNonUboOrderSite', isEnabled: true }] }

  async function withSite(NON_UBO_ORDER_SITE_URL: string) {
    // Set before the hook renders, so that its first draw already reads the changed setting.
    phone.configurationText = JSON.stringify({ ...markets, AU: { ...markets.AU, NON_UBO_ORDER_SITE_URL } })
    return (await renderAddressHook(useRedirectToNonUboOrderSite)).result.current
  }

  test('takes the whole address, also one that holds "#" or "&"', async () => {
    const { shouldRedirect, redirectTo } = await withSite('https://other.example/order')
    // Floor, street and postcode are left out on purpose: the expected JSON has to carry them as
    // empty strings.
    const address: Address = {
      countryCode: 'TW',
      displayAddress: { title: '' },
      geoLocation: { latitude: 25, longitude: 121.5 },
      attributes: Object.entries({
        suit: '#05-12&x=1',
        district: '中正區',
        township: '鎮',
        city: '台北市',
      }).map(([name, value]) => ({ name, value })),
    }

    expect(shouldRedirect(store)).toBe(true)
    // The site is configured in both calls, so the store's feature alone decides.
    expect(shouldRedirect({ features: [] })).toBe(false)
    // Without an address, neither `address` nor `geo` may appear in the query.
    expect(redirectTo(store, 'Pickup')).toBe('https://other.example/order?storeNo=7&serviceMethod=Pickup')
    // Parsing the URL back checks the encoding: a raw `#` would start the fragment and a raw `&` a
    // new parameter, and either would cut the address short.
    expect(Object.fromEntries(new URL(redirectTo(store, 'Delivery', address)).searchParams)).toEqual({
      storeNo: '7',
      serviceMethod: 'Delivery',
      address:
        '{"floorNo":"","unitNo":"#05-12&x=1","streetNo":"","street":"","suburb":"中正區鎮","state":"台北市","postcode":""}',
      geo: '{"lat":25,"lng":121.5}',
    })
  })

  test('"NULL" means that there is none', async () => {
    const { shouldRedirect, redirectTo } = await withSite('NULL')
    // The store has its feature on, so it is the missing site that stops the redirect.
    expect([shouldRedirect(store), redirectTo(store, 'Pickup')]).toEqual([false, ''])
  })
})

test.each([
  ['Delivery', 'delivery', '12 Wattle Street Harbourside NSW 2000'],
  ['Pickup', 'pickup', 'Harbourside'],
] as const)('the summary of a %s order names its place', async (serviceMethod, serviceType, place) => {
  const { result, store } = await renderAddressHook(useServiceMethodSelector)
  // The order starts after the first render, so the labels have to follow the store.
  await startOrderIn(store, { serviceMethod })

  // The place may arrive some draws later, hence the wait before the other labels are compared.
  await waitFor(() => expect(result.current.locationLabel).toContain(place))
  expect(result.current).toMatchObject({ serviceType, scheduleLabel: 'ASAP' })
})
