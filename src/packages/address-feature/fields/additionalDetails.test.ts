import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { rootActions } from '#/state/rootActions'
import { renderAddressHook, renderSheet } from '#test/addressPackage'
import { packageAddress, wattleStreet } from '#test/packageAddresses'
import type { Address } from '../core/address'
import { mapAddressToStoredCustomerAddress } from '../core/addressConverters'
import { useDeliveryAddressAdditionalDetails } from './useDeliveryAddressAdditionalDetails'

const SEARCH = {
  'DeliveryAddressSearch-Feature': true,
  'DeliveryAddressSearch-ShowAdditionalFieldsCheckout': true,
}
const AUTOCOMPLETE = {
  AutoCompleteDeliveryAddress: true,
  AutoCompleteDeliveryAddressFieldsDisplayCheckout: true,
}

test.each([
  ['AU', 'Delivery', SEARCH, 'WCAv2'],
  ['AU', 'Delivery', AUTOCOMPLETE, 'WCAv2'],
  ['AU', 'Delivery', { ...AUTOCOMPLETE, AutoCompleteDeliveryAddressFieldsHidden: true }, undefined],
  ['AU', 'Pickup', SEARCH, undefined],
  ['JP', 'Delivery', {}, 'WCAv1'],
  ['JP', 'Delivery', { AutoCompleteDeliveryAddress: true }, undefined],
] as const)('in %s, %s with %j asks for the fields %s', async (market, serviceMethod, flags, version) => {
  const { result } = await renderAddressHook(useDeliveryAddressAdditionalDetails, {
    market,
    flags,
    prepare: ({ store }) => store.dispatch(rootActions.selectServiceMethod({ serviceMethod })),
  })

  await waitFor(() => expect(result.current.isEnabled).toBe(version !== undefined))
  if (version) expect(result.current.addressFieldsVersion).toBe(version)
  else expect(result.current.isValid).toBe(true)
})

describe('the scene', () => {
  async function openFor(address: Address, flags: Record<string, boolean>) {
    const { store, sheet } = await renderSheet('AdditionalDetails', {
      market: address.countryCode,
      flags,
      prepare: (app) => {
        app.store.dispatch(rootActions.selectServiceMethod({ serviceMethod: 'Delivery' }))
        app.store.dispatch(rootActions.addCustomerAddress(mapAddressToStoredCustomerAddress(address)))
      },
    })
    const confirm = await screen.findByRole('button', { name: 'Confirm' })
    return { confirm, sheet, written: () => store.getState().customerReducer.searchAddress }
  }

  const type = async (placeholder: RegExp, text: string) =>
    fireEvent.changeText(await screen.findByPlaceholderText(placeholder), text)

  test("takes the market's own details once they are valid, and closes", async () => {
    const { confirm, sheet, written } = await openFor(wattleStreet(), SEARCH)
    await type(/Unit/, 'far too long a unit')
    expect(confirm).toBeDisabled()

    await type(/Unit/, '3')
    await act(async () => fireEvent.press(confirm))
    expect(written()).toMatchObject({ customerAddress: { unitNo: '3', streetNo: '12' } })
    expect(sheet.current.isOpen).toBe(false)
  })

  test('asks a classic Japanese address only for what it lacks, with the legacy fields', async () => {
    const toTheChome = { postcode: '100-0001', todofuken: '東京都', chiku: '灯町', chome: '2-' }
    const { confirm, written } = await openFor(packageAddress('JP', toTheChome), {})
    await type(/Building/, '灯ビル')
    expect(screen.queryByPlaceholderText(/Post/)).toBeNull()
    expect(confirm).toBeDisabled()

    await type(/House/, '3-4')
    await act(async () => fireEvent.press(confirm))
    expect(written()).toMatchObject({
      customerAddress: { streetName: '灯町2-', streetNo: '3-4', buildingName: '灯ビル' },
    })
  })
})
