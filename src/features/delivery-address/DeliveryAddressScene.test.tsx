import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { renderInApp } from '#test/renderInApp'
import { AddressSearchResultsScene } from './AddressSearchResultsScene'
import { DeliveryAddressScene } from './DeliveryAddressScene'

async function openForm(market: string) {
  const app = await renderInApp(<DeliveryAddressScene />, { market, otherRoutes: ['addressSearchResults'] })
  await screen.findAllByTestId(/\.input\.|\.field$/)
  return app
}

function type(code: string, text: string) {
  const field = screen.getByTestId(new RegExp(`\\.input\\.${code}$|^${code}\\.field$`))
  fireEvent(field, 'focus')
  fireEvent.changeText(field, text)
}

test('a late suggestion never replaces a newer one, and a street that was only typed is not searched', async () => {
  const { sandbox } = await openForm('BE')
  const slowAnswer = sandbox.hold('deliveryStreets', { times: 1 })
  type('streetName', 'La')
  type('streetName', 'Lan')
  await waitFor(() => expect(sandbox.requests('deliveryStreets')).toHaveLength(1))

  type('streetName', 'Til')
  await screen.findByText('Rue des Tilleuls (Brussel 1000)')
  await act(async () => slowAnswer.release())
  expect(screen.queryByText(/Lantaarnstraat/)).toBeNull()

  type('streetNo', '4')
  expect(screen.queryByText(/Tilleuls/)).toBeNull()
  fireEvent(screen.getByDisplayValue('4'), 'submitEditing')
  expect(navigationRef.getCurrentRoute()?.name).toBe('subject')
})

test('a French street can be typed only within a chosen city', async () => {
  await openForm('FR')
  const street = screen.getByTestId('delivery-address.input.streetName')
  expect(street).toBeDisabled()

  type('postCode', '750')
  fireEvent.press(await screen.findByText('75011 Paris'))
  type('streetName', 'Bas')
  fireEvent.press(await screen.findByText('Avenue du Basilic'))
  type('postCode', '75011 Pari')

  expect(street).toBeDisabled()
  expect(street).toHaveDisplayValue('')
  await screen.findByText('75011 Paris')
})

test('a Singapore postcode can be malformed, unknown or fail, and a failed one can be sent again', async () => {
  const { sandbox } = await openForm('SG')

  type('postCode', '23880')
  expect(screen.getByText(/six digits/)).toBeVisible()
  type('postCode', '999999')
  await screen.findByText('No delivery address found')

  sandbox.fail('deliverySearch', { error: 'Down' })
  type('postCode', '238801')
  await screen.findByText(/couldn't look up/)
  sandbox.restore()
  fireEvent(screen.getByDisplayValue('238801'), 'submitEditing')
  await screen.findByText('8 Lantern Walk, Singapore 238801')
})

test('a change of address type starts the Malaysian form over', async () => {
  await openForm('MY')
  const pickType = (value: string) => fireEvent(screen.getByTestId('address-type'), 'valueChange', value)
  pickType('nonLanded')
  type('floorNo', '3')
  fireEvent(screen.getByTestId('street-type'), 'valueChange', '')

  pickType('landed')
  type('streetNo', '3')
  type('street', 'Ampang')
  type('suburb', 'Kuala Lumpur')
  fireEvent.press(screen.getByTestId('touchdelivery-address.startOrder'))

  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
      address: { unitNo: '', streetName: 'jln Ampang' },
    }),
  )
})

test('a failed search is not passed off as an address that does not exist', async () => {
  await renderInApp(<AddressSearchResultsScene />, {
    route: { name: 'addressSearchResults', params: { address: { streetName: 'Wattle', postCode: '' } } },
    prepare: ({ sandbox }) => sandbox.fail('deliverySearch', { error: 'Down' }),
  })

  expect(screen.queryByText(/couldn't find/)).toBeNull()
  await screen.findByText(/Something went wrong/)
})
