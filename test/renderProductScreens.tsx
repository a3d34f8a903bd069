/*
 * Mounts the product screens behind an order that has already started, and gives a test the means
 * to drive them. The mount runs before the clock is faked; after that, `run` and `press` each act
 * and then advance the time. What ends up in the basket is read from the store, not from the
 * screen.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { CacheableConnectedProductScene } from '#/features/product/CacheableConnectedProductScene'
import { HalfNavigator } from '#/navigation/navigators/HalfNavigator'
import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import { navigationRef } from '#/services/routing/navigationRef'
import { stackRouter } from '#/services/routing/stackRouter'
import { renderInStartedOrder } from './startedOrder'

const { Navigator, Screen } = createNativeStackNavigator()
const EmptyScene = () => null
const CONTROL_ROLES: unknown[] = ['button', 'radio', 'checkbox']

export function ProductScreens() {
  return (
    <Navigator UNSTABLE_router={stackRouter()}>
      <Screen name="menu" component={EmptyScene} />
      <Screen name="product" component={CacheableConnectedProductScene} />
      <Screen name="editProduct" component={CacheableConnectedProductScene} />
      <Screen name="halfAndHalf" component={HalfNavigator} />
      <Screen name="myOrder" component={EmptyScene} />
      <Screen name="quickCart" component={EmptyScene} />
    </Navigator>
  )
}

// Registered in whichever test file imports this module, so a faked clock ends with its test.
afterEach(() => jest.useRealTimers())

/** A started order with the product screens above an empty menu. From here on, time passes only by `wait`. */
export async function renderProductScreens(options?: Parameters<typeof renderInStartedOrder>[1]) {
  const app = await renderInStartedOrder(<ProductScreens />, options)
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('menu'))
  jest.useFakeTimers()

  const wait = (ms = 300) => act(() => jest.advanceTimersByTimeAsync(ms))
  async function run(action: () => unknown) {
    // A promise from the action is not awaited: its work gets only as far as the 300 ms of `wait`
    // carry it.
    act(() => void action())
    await wait()
  }
  /** Presses the first control of that name, or a choice inside a folded card. */
  async function press(name: string | RegExp) {
    // An element that is no control can carry the same label, so the role decides. No match gives
    // undefined, not an error.
    const shown = screen.queryAllByLabelText(name).find(({ props }) => CONTROL_ROLES.includes(props.role))
    // The fallback accepts any role, but throws unless exactly one element matches.
    fireEvent.press(shown ?? screen.getByLabelText(name, { includeHiddenElements: true }))
    await wait()
  }
  const lines = () => flattenBasketLines(app.store.getState().basketReducer.basket.lines)

  return { ...app, wait, run, press, lines }
}
