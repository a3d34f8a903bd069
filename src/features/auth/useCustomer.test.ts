import { act } from '@testing-library/react-native'
import { renderHookInApp } from '#test/renderHookInApp'
import { signedInAs } from '#test/renderSignedIn'
import { useCustomer } from './useCustomer'

const CHANGES = { name: 'Mia Lindqvist' }

test('saves a signed-in customer’s changes', async () => {
  const { result, sandbox } = await renderHookInApp(useCustomer, { prepare: signedInAs() })

  await act(() =>
    expect(result().update(CHANGES)).resolves.toMatchObject({ customer: { id: 'customer-mia' } }),
  )
  expect(sandbox.requests('customerCreateQuery')).toMatchObject([{ variables: { input: CHANGES } }])
})

test('passes on the backend’s refusal of a guest', async () => {
  const { result } = await renderHookInApp(useCustomer)

  await act(() => expect(result().update(CHANGES)).rejects.toThrow())
})
