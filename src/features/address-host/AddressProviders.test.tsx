/*
 * Tests the address feature's sheet inside the app: its history of scenes, its hiding and closing,
 * the edits it holds apart from a running order, and how the same hooks behave outside it. Real
 * scene contents are swapped for AnyScene, which prints the history and hands the hooks' values to
 * the tests through inSheet. A test therefore drives a step or write through inSheet within act,
 * then reads inSheet, the store or the current route.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Text } from 'react-native'
import { useCustomer } from '#/packages/address-feature/contexts/AddressCustomerContext'
import { useSourceDispatch } from '#/packages/address-feature/contexts/AddressDispatchContext'
import { useCurrentLocationService } from '#/packages/address-feature/contexts/AddressLocationServicesContext'
import {
  useModalNavigation,
  useNavigation,
} from '#/packages/address-feature/contexts/AddressNavigationContext'
import { useChangeOrderDetailsComponent } from '#/packages/address-feature/contexts/ChangeOrderDetailsContext'
import { useModalSheet } from '#/packages/address-feature/contexts/ModalSheetContext'
import { mapStoredCustomerAddressToAddress } from '#/packages/address-feature/core/addressConverters'
import type { ModalSheetScene } from '#/packages/address-feature/core/modalSheetScene'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { SHEET_SCENES } from '#/packages/address-feature/sheet/sheetScenes'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { renderAddressHook, renderSheet } from '#test/addressPackage'
import { phone } from '#test/phone'
import { startOrderIn, WATTLE_STREET } from '#test/startedOrder'

const ADDRESS = mapStoredCustomerAddressToAddress(WATTLE_STREET, 'AU', 'en')
const TIME = '2030-05-03T18:15:00+10:00'
/**
 * Its number differs from 1001, the store of the order that startOrderIn begins, so an assertion
 * can tell an edit from the order itself.
 */
const FERNLEIGH: StoreRecord = {
  storeNo: 1002,
  media: { name: 'Fernleigh', displayAddress: '1 Banksia Avenue' },
  geo: { latitude: -33.88, longitude: 151.21 },
  timeZone: 'Australia/Sydney',
}

/**
 * Collects the package's hooks in one object, used both inside the sheet by AnyScene and outside
 * it by renderAddressHook.
 */
function usePackage() {
  return {
    scenes: useModalNavigation(),
    steps: useNavigation(),
    writes: useSourceDispatch(),
    customer: useCustomer(),
    held: useChangeOrderDetailsComponent(),
  }
}

/**
 * Set by the scene drawn last, so it is only meaningful once a scene with AnyScene has been
 * rendered.
 */
let inSheet: ReturnType<typeof usePackage>

function AnyScene() {
  const seen = usePackage()
  // No dependency list on purpose: the effect runs after each render of AnyScene, so inSheet never
  // lags behind what is on screen.
  useEffect(() => {
    inSheet = seen
  })
  // The current scene comes first, as in 'Delivery < TimedOrder', which lets a test check the
  // whole history by its text.
  return <Text>{seen.scenes.sceneHistory.join(' < ')}</Text>
}

function showInScene(scene: ModalSheetScene, content: React.ComponentType) {
  // Keeps the scene's other settings and replaces only the content. A test may call it again for a
  // scene that already has AnyScene.
  jest.replaceProperty(SHEET_SCENES, scene, { ...SHEET_SCENES[scene], content })
}

beforeEach(() =>
  (Object.keys(SHEET_SCENES) as ModalSheetScene[]).forEach((scene) => showInScene(scene, AnyScene)),
)
// Also puts back the properties swapped by replaceProperty, so the real scenes return after each
// test.
afterEach(() => jest.restoreAllMocks())

describe('the sheet', () => {
  test('keeps a history in which no scene is listed twice, and goes back through it', async () => {
    await renderSheet('Delivery', { prevScenes: ['ServiceMethodSelection'] })
    act(() => inSheet.steps.navigateToTimedOrder())
    act(() => inSheet.steps.navigateToDelivery())
    // From 'Delivery < ServiceMethodSelection', TimedOrder goes in front; returning to Delivery
    // moves it to the front instead of adding it a second time.
    expect(screen.getByText('Delivery < TimedOrder < ServiceMethodSelection')).toBeVisible()

    fireEvent.press(screen.getByRole('button', { name: 'back' }))
    fireEvent.press(screen.getByRole('button', { name: 'back' }))
    expect(await screen.findByText('Start Your Order')).toBeVisible()
    // Two steps back leave only ServiceMethodSelection, which has neither a back nor a close
    // button.
    expect(screen.queryByRole('button', { name: /back|close/ })).toBeNull()
  })

  // The last column is the scene still open afterwards: undefined means that the step closed the
  // sheet, 'Delivery' that it stayed where it was.
  test.each([
    ['navigateToMenu', 'menuTabNavigator', undefined],
    ['navigateToHome', 'home', undefined],
    ['navigateToFallbackDeliverySearch', 'delivery_fallback', undefined],
    ['navigateToFallbackPickupSearch', 'pickup_fallback', 'Delivery'],
    ['navigateToLegacyPickupSearch', 'pickup_manual', 'Delivery'],
    ['navigateToAutoCompletePickupSearch', 'pickup_autocomplete', 'Delivery'],
  ] as const)('%s opens the route %s and leaves the scene %s', async (step, route, scene) => {
    const { sheet } = await renderSheet('Delivery', { otherRoutes: [route] })
    act(() => inSheet.steps[step]())

    expect(navigationRef.getCurrentRoute()?.name).toBe(route)
    expect(sheet.current.currentScene).toBe(scene)
  })

  test('comes back as it was hidden, and a link closes it for good', async () => {
    const { sheet } = await renderSheet('TimedOrder', { prevScenes: ['Delivery'] })
    // Taken before any change, so the last assertion can also show that these four functions keep
    // their identity throughout.
    const { open, close, hide, show } = sheet.current
    const onClose = jest.fn()
    sheet.current.setOverrideOnCloseAction(onClose)

    act(hide)
    expect(screen.queryByText('TimedOrder < Delivery')).toBeNull()
    act(show)
    await screen.findByText('TimedOrder < Delivery')

    act(hide)
    act(() => phone.openLink('vantaros://home'))
    // Two hides and one closing link make a single call, so hiding does not count as closing.
    expect(onClose).toHaveBeenCalledTimes(1)
    expect(sheet.current).toMatchObject({ isOpen: false, currentScene: undefined, open, close, hide, show })
  })

  test("a scene's own title and back action last as long as the scene", async () => {
    const onBack = jest.fn()
    showInScene('TimedOrder', function StoreChoice() {
      const { setPageTitle, setOverrideOnBackAction } = useModalSheet()
      useEffect(() => {
        setPageTitle('Change Store')
        // Both setters are dependencies, so the effect would run again if either changed identity.
        setOverrideOnBackAction(onBack)
      }, [setPageTitle, setOverrideOnBackAction])
      return <AnyScene />
    })
    const { sheet } = await renderSheet('Delivery')

    act(() => inSheet.steps.navigateToTimedOrder())
    fireEvent.press(screen.getByRole('button', { name: 'back' }))
    // The title is still the scene's own after the press, which shows that onBack replaced the
    // usual step back.
    expect(screen.getByText('Change Store')).toBeVisible()
    expect(onBack).toHaveBeenCalledTimes(1)

    act(() => inSheet.steps.navigateToPickupStoreSearchFeature())
    expect(await screen.findByText('Pick Up')).toBeVisible()
    // The next scene must start with its own title and back action, or a press there would still
    // run the callback of a scene that is gone.
    expect(sheet.current.back).not.toBe(onBack)
  })

  test('each scene asks for the location permission once, and finds the position wherever it is granted', async () => {
    function Locator() {
      // Draws nothing until a location is known, so counting 'Located' counts the components that
      // found one.
      return useCurrentLocationService({ currentLocationEnabled: true }).location && <Text>Located</Text>
    }
    showInScene('TimedOrder', () => [<Locator key={1} />, <Locator key={2} />])
    // Delivery needs AnyScene beside the Locator because the test later navigates through inSheet.
    showInScene('Delivery', () => [<Locator key={1} />, <AnyScene key={2} />])
    const route = () => navigationRef.getCurrentRoute()?.name
    phone.locationPermission = 'undetermined'
    const { sheet } = await renderSheet('Delivery', {
      flags: { 'location-services': true },
      otherRoutes: ['requestLocation'],
    })
    await waitFor(() => expect(route()).toBe('requestLocation'))

    // Hiding comes first, then the return from the permission screen, so the sheet comes back with
    // the permission still undecided; that is when a second request could appear.
    act(sheet.current.hide)
    act(navigationRef.goBack)
    jest.useFakeTimers()
    act(sheet.current.show)
    // One round shows the sheet; in the next, a prompt would be due.
    for (let round = 0; round < 3; round++) await act(() => jest.advanceTimersByTimeAsync(1000))
    // Restored before the assertions, so that a failing one does not leave fake timers to the next
    // test; restoreAllMocks would not undo them.
    jest.useRealTimers()
    expect(sheet.current.isOpen).toBe(true)
    expect(route()).toBe('subject')

    phone.locationPermission = 'granted'
    act(() => inSheet.steps.navigateToTimedOrder())
    // Both Locators of the new scene find the position, not just the first one to ask.
    await waitFor(() => expect(screen.getAllByText('Located')).toHaveLength(2))
  })
})

describe('changing order details', () => {
  // Opens the summary over a running order and starts an edit with pickup at the order's own
  // store, so each test begins with something held.
  async function editRunningOrder() {
    const app = await renderSheet('ChangeOrderDetails', { beforeOpening: ({ store }) => startOrderIn(store) })
    act(() =>
      inSheet.held.setTempStateChangeOrderDetails({
        selectedServiceMethod: 'Pickup',
        Pickup: { selectedStore: inSheet.customer.selectedStore },
      }),
    )
    return app
  }

  test('edits are held apart from the order, and each ends back on the summary', async () => {
    const { store } = await editRunningOrder()
    // Compared again at the end to show that the edits left the app's state untouched.
    const before = store.getState()
    const { writes } = inSheet

    act(() => inSheet.steps.navigateToTimedOrder())
    act(() => {
      writes.resetAutoCompleteScenario()
      writes.setStore(FERNLEIGH)
      void writes.startOrder({ slotTime: TIME, timeSlotStatus: 'Available' })
    })
    // While a scene above the summary is open, the customer's values come from the edit. Store and
    // time were written in one batch, and both must survive.
    expect(inSheet.customer).toMatchObject({ selectedStoreNo: 1002, selectedOrderTime: TIME })

    act(() => inSheet.customer.addDeliveryAddress(ADDRESS))
    // Adding an address switches the edit to delivery, for which no store has been chosen yet.
    expect(inSheet.customer).toMatchObject({ serviceMethod: 'Delivery', selectedStore: undefined })

    act(() => writes.setServiceMethod('Pickup'))
    act(() => void writes.startOrder())
    act(() => inSheet.steps.navigateToMenu())
    // During an edit, the step to the menu leads back to the summary, whereas in the earlier table
    // it closes the sheet and opens the menu.
    expect(inSheet.scenes.sceneHistory).toEqual(['ChangeOrderDetails'])
    expect(inSheet.held).toMatchObject({
      selectedStore: FERNLEIGH,
      selectedOrderTime: undefined,
      selectedDeliveryAddress: ADDRESS,
    })
    // On the summary itself the customer shows the order again, store 1001, although 1002 is still
    // held.
    expect(inSheet.customer.selectedStoreNo).toBe(1001)
    expect(store.getState()).toEqual(before)

    act(() => writes.setOrderTime(TIME))
    // With the summary in front, the same write function that fed the edit now changes the order.
    expect(store.getState().currentOrderDetailsReducer.basketHeaderData?.time).toBe(TIME)
  })

  test('abandoned selections are gone at the next opening', async () => {
    const { sheet } = await editRunningOrder()
    fireEvent.press(screen.getByRole('button', { name: 'close' }))
    act(() => sheet.current.open('ChangeOrderDetails'))
    await screen.findByText('ChangeOrderDetails')

    expect(inSheet.held).toMatchObject({ tempStateChangeOrderDetails: undefined, serviceMethod: undefined })
  })
})

describe("on the app's screens", () => {
  test('steps open routes and writes reach the order, whatever the sheet is doing', async () => {
    const { result, store } = await renderAddressHook(() => ({ ...usePackage(), sheet: useModalSheet() }), {
      otherRoutes: ['timedOrder'],
    })
    // ChangeOrderDetails lies beneath Delivery, the arrangement in which a write made inside the
    // sheet would be held back as an edit.
    act(() => result.current.sheet.open('Delivery', ['ChangeOrderDetails']))
    await screen.findByText('Delivery < ChangeOrderDetails')

    act(() => result.current.writes.setStore(FERNLEIGH))
    // The hooks run on a screen of the app here, so they ignore the sheet's history and the store
    // goes straight into the order.
    expect(result.current.scenes.isProcessingChangeOrderDetails).toBe(false)
    expect(store.getState().currentOrderDetailsReducer.basketHeaderData?.storeNo).toBe(1002)

    act(() => result.current.steps.navigateToTimedOrder())
    // Matching an array also checks its length: timedOrder has to be the only route left.
    await waitFor(() => expect(navigationRef.getRootState()?.routes).toMatchObject([{ name: 'timedOrder' }]))
  })

  test('an unrelated change of state draws nothing again', async () => {
    const { result, store } = await renderAddressHook(() => ({ ...usePackage(), sheet: useModalSheet() }))
    const before = result.current
    act(() => void store.dispatch(rootActions.increaseDeliverySearchToolTipDisplayCount()))
    // The hook returns a new object on each render, so getting the same one back proves that no
    // render took place.
    expect(result.current).toBe(before)
  })
})
