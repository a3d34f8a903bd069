/*
 * Compares the package on a web host with the package on a phone, by rendering with the platform
 * "web" or with none. The first group chooses a place and watches the customer state, the opened
 * URLs and the `next` callback. The second mounts the sheet provider on the web with a spied
 * script loader and checks loading, the key it uses and how failures are reported.
 */
import { act, screen, waitFor } from '@testing-library/react-native'
import { Fragment } from 'react'
import { Text } from 'react-native'
import { storeQuery } from '#/graphql/generated/documents'
import * as mapScript from '#/platform/map-script'
import { EVENT_PREFIX } from '#/reporting/senders/eventPrefix'
import { fetchQuery } from '#/services/backend/fetchQuery'
import markets from '#config/config.json'
import { renderAddressHook } from '#test/addressPackage'
import { wattleStreet } from '#test/packageAddresses'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { useSetDeliveryAddress } from '../delivery-search/scenes/useSetDeliveryAddress'
import { useGoogleMapsLoader } from '../maps/GoogleMapsLoaderContext'
import { useContinuePickup } from '../pickup/useContinuePickup'
import { ModalSheetProvider } from '../sheet/ModalSheetProvider'
import { HostPlatformContext } from './useDetectPlatform'

const OTHER_SITE = 'https://other.example/order'

/**
 * Overrides settings of the AU market alone and keeps the other markets. Call it before rendering,
 * as the tests here do, so that the app starts with the changed text.
 */
function configure(settings: object) {
  phone.configurationText = JSON.stringify({ ...markets, AU: { ...markets.AU, ...settings } })
}

// Puts back the spies on the script loader and on console.error, which would otherwise leak into
// the next test.
afterEach(() => jest.restoreAllMocks())

describe('choosing a place', () => {
  async function renderOn(platform: 'web' | undefined, redirects: boolean) {
    configure({ NON_UBO_ORDER_SITE_URL: OTHER_SITE })
    const { result, store } = await renderAddressHook(
      () => ({ ...useSetDeliveryAddress(), continuePickup: useContinuePickup() }),
      { platform },
    )
    // The store is a fetched one whose feature list is replaced, so the redirect switch is the one
    // feature set and each test decides its state.
    const shop = {
      ...(await fetchQuery(storeQuery, { storeNo: 1001 })).store!,
      features: [{ featureName: 'RedirectToNonUboOrderSite', isEnabled: redirects }],
    }
    const next = jest.fn()
    return {
      next,
      // A function, so each call reads the state as it is after the actions, not as it was at
      // render.
      customer: () => store.getState().customerReducer,
      pickUp: () => act(async () => result.current.continuePickup(shop, next)),
      deliver: () =>
        act(async () => result.current.processUpdatingDeliveryAddress(wattleStreet(), shop, next)),
    }
  }

  test('a web host is handed the address, and stores it only at its checkout', async () => {
    const { deliver, customer, next } = await renderOn('web', false)
    await deliver()

    // The address is kept as the searched one, while the customer's address list stays empty.
    expect(customer()).toMatchObject({
      searchAddress: { customerAddress: { streetNo: '12' } },
      addresses: [],
    })
    expect(next).toHaveBeenCalledTimes(1)
  })

  // On the web both methods open the other site and `next` is not called. Without a platform
  // nothing opens and `next` runs twice, once for pickup and once for delivery.
  test.each([
    ['web', ['Pickup', 'Delivery'], 0],
    [undefined, [], 2],
  ] as const)(
    'on the platform %s, a store with another site opens it for %j',
    async (platform, methods, goneOn) => {
      const { pickUp, deliver, next } = await renderOn(platform, true)
      await pickUp()
      await deliver()

      // The address parameter is cut off, so the comparison covers the site, the store number and
      // the service method, in the order of the calls.
      expect(phone.openedUrls.map((url) => url.split('&address=')[0])).toEqual(
        methods.map((method) => `${OTHER_SITE}?storeNo=1001&serviceMethod=${method}`),
      )
      expect(next).toHaveBeenCalledTimes(goneOn)
    },
  )
})

describe('the map script', () => {
  function Status() {
    return <Text>{useGoogleMapsLoader().isLoaded ? 'Loaded' : 'Not loaded'}</Text>
  }

  const renderOnWeb = () =>
    renderInApp(
      <HostPlatformContext value="web">
        <ModalSheetProvider SceneBoundary={Fragment}>
          <Status />
        </ModalSheetProvider>
      </HostPlatformContext>,
    )

  // Replaces the loader before rendering, so the provider receives this `load` and no real script
  // is fetched.
  function scriptLoads(load: () => Promise<void>) {
    return jest.spyOn(mapScript, 'getLoaderInstance').mockReturnValue({ load })
  }

  test("is loaded once, with the market's key", async () => {
    const getLoader = scriptLoads(() => Promise.resolve())
    await renderOnWeb()

    await screen.findByText('Loaded')
    // Comparing the whole list of calls proves both the single call and its argument.
    expect(getLoader.mock.calls).toEqual([[markets.AU.GOOGLE_MAPS_API_KEY]])
  })

  // The loader rejects in both rows, yet each expects its own code and properties.
  test.each([
    ['', 'GoogleApiNotLoaded', { errorMessage: 'Google Maps API key not found in country configuration' }],
    ['key', 'UnknownErrorCallingSearchProvider', { error: 'Blocked' }],
  ])(
    'with the key "%s" a failure is logged as %s, and the page still draws',
    async (key, code, properties) => {
      configure({ GOOGLE_MAPS_API_KEY: key })
      scriptLoads(() => Promise.reject(new Error('Blocked')))
      jest.spyOn(console, 'error').mockImplementation()
      const { sandbox } = await renderOnWeb()

      const name = `${EVENT_PREFIX}AutoCompleteDeliverySearch.AutoCompleteDeliverySearch.${code}`
      // An array in toMatchObject must match in length, so a second event with this name would
      // fail the test too.
      await waitFor(() => expect(sandbox.events(name)).toMatchObject([{ properties }]))
      expect(screen.getByText('Not loaded')).toBeOnTheScreen()
    },
  )
})
