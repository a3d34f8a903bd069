import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderAddressHook } from '#test/addressPackage'
import { addressWith } from '#test/addressWith'
import { renderInApp } from '#test/renderInApp'
import type { Address } from '../core/address'
import type { AddressFieldsUpdate } from './addressAttributeField'
import { AddressFieldsContainer } from './AddressFieldsContainer'
import { PreConfirmAddressFieldsContainer } from './PreConfirmAddressFieldsContainer'
import type { AddressFormProps } from './useAddressFieldsContainer'
import { useConfirmAddressComponent } from './useConfirmAddressComponent'

async function renderForm(
  address: Address,
  props?: Partial<AddressFormProps>,
  Form = AddressFieldsContainer,
) {
  const updates: AddressFieldsUpdate[] = []
  const form = (deliveryAddress: Address) => (
    <Form
      deliveryAddress={deliveryAddress}
      viewMode="List"
      onAddressFieldsChange={(update) => updates.push(update)}
      {...props}
    />
  )
  const { rerender } = await renderInApp(form(address), { market: address.countryCode })

  function reported() {
    const { allValid, addressFields = [] } = updates.at(-1) ?? {}
    const filled = addressFields.filter(({ value }) => value)
    return { allValid, ...Object.fromEntries(filled.map((field) => [field.attributeName, field.value])) }
  }
  return { reported, show: (next: Address) => rerender(form(next)) }
}

const type = async (placeholder: RegExp, text: string) =>
  fireEvent.changeText(await screen.findByPlaceholderText(placeholder), text)

async function choose(option: RegExp) {
  fireEvent.press(await screen.findByRole('combobox'))
  fireEvent.press(await screen.findByRole('button', { name: option }))
}

test('a field shows its error only once edited, and another address starts the form afresh', async () => {
  const { reported, show } = await renderForm(addressWith('FR', { streetName: 'Rue des Lanternes' }))
  await screen.findByPlaceholderText('House no.*')
  expect(reported()).toEqual({ allValid: false })
  expect(screen.queryByText(/required/i)).toBeNull()

  await type(/House/, ' ')
  expect(screen.getByText(/required/i)).toBeOnTheScreen()
  await type(/House/, '12')
  expect(reported()).toEqual({ allValid: true, houseNumber: '12' })

  show(addressWith('FR', { streetName: 'Avenue du Basilic' }))
  expect(screen.queryByDisplayValue('12')).toBeNull()
  expect(reported()).toEqual({ allValid: false })
})

test.each([
  ['SG', /Floor/, '3 ', { floorNumber: '3' }],
  ['DE', /House/, '7 a ', { houseNumber: '7a' }],
  ['JP', /House/, '１２号 ', { houseNumber: '12' }],
  ['AU', /Unit/, 'Rear 7 a ', { unitNumber: 'Rear 7 a' }],
  ['FR', /Building/, 'L’Orme ', { buildingName: "L'Orme" }],
])('in %s, %s keeps "%s" on screen and reports %j', async (market, placeholder, text, values) => {
  const { reported } = await renderForm(addressWith(market, { houseNumber: '' }))
  await type(placeholder, text)

  expect(screen.getByPlaceholderText(placeholder)).toHaveDisplayValue(text)
  expect(screen.queryByText(/numbers only/)).toBeNull()
  expect(reported()).toMatchObject(values)
})

test('across a change of address type, what is reported is what is shown', async () => {
  const { reported } = await renderForm(addressWith('MY', { buildingName: 'Menara Lama' }))
  await choose(/^Non-landed/)
  await type(/Building/, 'Menara Baru')
  await type(/Floor/, '7')

  await choose(/^Landed/)
  expect(screen.getByDisplayValue('Menara Baru')).toBeOnTheScreen()
  expect(reported()).toEqual({ allValid: true, buildingName: 'Menara Baru' })

  await type(/Building/, '')
  await choose(/^Non-landed/)
  expect(screen.queryByDisplayValue(/Menara|7/)).toBeNull()
  expect(reported()).toEqual({ allValid: false })
})

test('a form without fields is valid once its drop-down is answered', async () => {
  const { reported } = await renderForm(addressWith('MY', {}), { hideOptionalFields: true })
  await screen.findByRole('combobox')
  expect(reported()).toEqual({ allValid: false })

  await choose(/^Landed/)
  expect(reported()).toEqual({ allValid: true })
})

test('a Taiwanese address that names its district is not asked for its kind of region', async () => {
  const { reported } = await renderForm(addressWith('TW', { district: '中正區' }))
  await screen.findByPlaceholderText('Floor')
  expect(screen.queryByRole('combobox')).toBeNull()
  expect(reported()).toEqual({ allValid: true })
})

test.each([
  [{ number: '5號', floorNumber: '3樓', suit: '12室' }, true],
  [{ number: 'No. 5', floorNumber: '3 floor', suit: '12 room' }, true],
  [{ number: '5號', floorNumber: '樓' }, false],
  [{ number: '5號', floorNumber: '3?樓' }, false],
])('the stored Taiwanese values %j are valid: %s', async (values, allValid) => {
  const { reported } = await renderForm(addressWith('TW', { district: '中正區', ...values }), {
    viewMode: 'Map',
  })
  await screen.findByDisplayValue(values.floorNumber)
  expect(reported()).toEqual({ allValid, ...values })
})

test('the postcode-first form starts from the known numbers and waits for an edit', async () => {
  const address = addressWith('JP', { chome: '3-', houseNumber: '7' })
  const { reported } = await renderForm(address, {}, PreConfirmAddressFieldsContainer)
  await screen.findByDisplayValue('3-7')
  expect(reported()).toEqual({ allValid: false })

  await type(/Chome/, '３丁目１番７号 ')
  expect(reported()).toEqual({ allValid: true, streetInformation: '3-1-7' })
})

test('confirming sends the edited address and disables the button', async () => {
  const deliveryAddress = addressWith('AU', { streetNumber: '12', streetName: 'Wattle Street' })
  const deliveryAddressChange = jest.fn()
  const props = {
    deliveryAddress,
    deliveryAddressChange,
    navigationAction: jest.fn(),
    viewMode: 'List',
  } as const
  const { result } = await renderAddressHook(() => useConfirmAddressComponent(props))

  const unit = { attributeName: 'unitNumber', value: '3', isValid: true } as const
  act(() => result.current.onAddressFieldsChange({ allValid: true, addressFields: [unit] }))
  expect(result.current.confirmButtonEnabled).toBe(true)
  act(() => result.current.onConfirmDeliveryAddress())

  expect(result.current).toMatchObject({ confirmButtonEnabled: false, isLoading: true })
  expect(deliveryAddressChange).toHaveBeenCalledWith(
    'ConfirmingAddressDetails',
    expect.objectContaining({ displayAddress: { title: '3/12 Wattle Street', subtitle: '' } }),
  )
})
