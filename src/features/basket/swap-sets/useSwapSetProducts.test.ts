/*
 * Runs the hook in the app's test sandbox and holds it to two rules. An answer overtaken by a
 * later question is dropped, and a failure ends the loading without calling `onResult`.
 */
import { act, waitFor } from '@testing-library/react-native'
import { renderHookInApp } from '#test/renderHookInApp'
import { useSwapSetProducts } from './useSwapSetProducts'

const SIDE_SLOT = 2
const DRINK_SLOT = 3

async function renderSwapSets() {
  const onResult = jest.fn()
  const { result, sandbox } = await renderHookInApp(() => useSwapSetProducts(onResult))
  const ask = (slot: number) => act(() => result().fetchSwapSetProducts(1001, 'Pickup', 'MEAL', slot))
  return { result, sandbox, onResult, ask }
}

test('of two quick questions only the later is answered, so that one menu opens', async () => {
  const { result, onResult, ask } = await renderSwapSets()
  // Nothing is awaited between the two questions, so slot 2 has lost its turn before its answer is
  // looked at.
  ask(SIDE_SLOT)
  ask(DRINK_SLOT)
  expect(result().loading).toBe(true)

  await waitFor(() => expect(result().products?.[0]?.code).toBe('DRINK.COLA'))
  // Comparing the whole list of calls also catches an extra call for slot 2.
  expect(onResult.mock.calls).toEqual([[result().products, DRINK_SLOT]])
})

test('a failure calls nobody back', async () => {
  const { result, sandbox, onResult, ask } = await renderSwapSets()
  sandbox.fail('swapSetProducts', { error: 'Vouchers are down' })
  ask(SIDE_SLOT)

  await waitFor(() =>
    expect(result()).toMatchObject({ loading: false, errors: [{ message: 'Vouchers are down' }] }),
  )
  expect(onResult).not.toHaveBeenCalled()
})
