/*
 * Drives the address form inside the app, market by market, and checks which address reaches the
 * results route. The helpers open a form, type into a field by its code, press the search button
 * and read the params of the current route. Several tests also steer a sandboxed backend: they add
 * streets to its data, hold an answer back or make a request fail. The last test renders the
 * results scene itself.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { renderInApp } from '#test/renderInApp'
import { AddressSearchResultsScene } from './AddressSearchResultsScene'
import { DeliveryAddressScene } from './DeliveryAddressScene'

async function openForm(market: string) {
  const app = await renderInApp(<DeliveryAddressScene />, {
    market,
    otherRoutes: ['addressSearchResults', 'chomeSelect'],
  })
  // Field IDs have two shapes, one with .input. in the middle and one ending in .field. Accepting
  // either lets this wait work for each market's layout.
  await screen.findAllByTestId(/\.input\.|\.field$/)
  return app
}

function type(code: string, text: string) {
  // The code postCode finds both delivery-address.input.postCode and postCode.field. The end
  // anchor keeps street from also matching streetName.
  const field = screen.getByTestId(new RegExp(`\\.input\\.${code}$|^${code}\\.field$`))
  // Focus goes first, as on a phone, since changing the text alone would not tell the form which
  // field is in use.
  fireEvent(field, 'focus')
  fireEvent.changeText(field, text)
}

const findAddress = () => fireEvent.press(screen.getByTestId('touchdelivery-address.startOrder'))
/**
 * Reads the route afresh on each call, so waitFor can poll it until the navigation has happened.
 */
const searched = () => navigationRef.getCurrentRoute()?.params

// Each row holds a market, the raw texts by field code and the address that must be searched. The
// codes need not match the address: Malaysia types into street but searches streetName, where
// 'Jalan Pelita ' becomes 'jln Pelita'.
test.each([
  [
    'AU',
    { unitNo: '3 ', streetNo: '12 ', streetName: 'O’Wattle ', suburb: ' Harbourside ', postCode: '2000 ' },
    { unitNo: '3', streetNo: '12', streetName: "O'Wattle", suburb: 'Harbourside', postCode: '2000' },
  ],
  [
    'DE',
    { postCode: '10115 ', streetName: 'Laternenweg ', streetNo: '7 a ' },
    { postCode: '10115', streetName: 'Laternenweg', streetNo: '7 a' },
  ],
  ['NL', { postCode: '1012 AB', streetNo: '14 ' }, { postCode: '1012AB', streetNo: '14' }],
  [
    'MY',
    { streetNo: '3 ', street: 'Jalan Pelita ', suburb: 'Kuala Lumpur ', postCode: '50 450 ' },
    { streetNo: '3', streetName: 'jln Pelita', suburb: 'Kuala Lumpur', postCode: '50450' },
  ],
])('in %s, what a phone fills in at once is tidied before it is searched', async (market, texts, address) => {
  await openForm(market)
  // One act puts all the changes before the next render, as autofill does. A form that built each
  // update on its last render would keep only the last field.
  act(() => Object.entries(texts).forEach(([code, text]) => type(code, text)))

  for (const text of Object.values(texts)) {
    // The texts stay on screen with their spaces and count as valid, since tidying touches only
    // the address that is searched.
    expect(screen.getByDisplayValue(text)).toHaveProp('aria-invalid', false)
  }
  findAddress()
  await waitFor(() => expect(searched()).toMatchObject({ address }))
})

// A postal mark, full-width digits with a trailing space, and a long vowel mark in place of the
// dash must all come out as 100-0001.
test.each(['〒100-0001', '１００－０００１ ', '100ー0001'])('a Japanese postcode can be %s', async (text) => {
  await openForm('JP')
  type('postCode', text)
  fireEvent(screen.getByDisplayValue(text), 'submitEditing')
  await waitFor(() => expect(searched()).toMatchObject({ address: { postCode: '100-0001' } }))
})

test('a Belgian street that is typed to its end is taken if there is no other, and is red until then', async () => {
  const { sandbox } = await openForm('BE')
  type('streetNo', '4')
  const field = () => screen.getByTestId('delivery-address.input.streetName')

  const { streets } = sandbox.state.data
  const street = streets.find(({ street }) => street === 'Lantaarnstraat')
  // A second Lantaarnstraat in another suburb makes the bare name ambiguous. The other new street
  // brings an accent and an apostrophe to match against.
  streets.push({ ...street!, suburb: 'Ixelles', postCode: '1050' }, { ...street!, street: "Rue de l'Érable" })
  type('streetName', 'Lantaarnstraat')
  fireEvent.press(await screen.findByText('Lantaarnstraat (Ixelles 1050)'))
  // The full label still names a single street despite the trailing space, so the field stays
  // valid and keeps the text as typed.
  type('streetName', 'Lantaarnstraat (Ixelles 1050) ')
  expect(field()).toHaveDisplayValue('Lantaarnstraat (Ixelles 1050) ')
  expect(field()).toHaveProp('aria-invalid', false)
  // The bare name now fits two streets, so it is an error until one of them is picked.
  type('streetName', 'Lantaarnstraat')
  await screen.findByText('Lantaarnstraat (Ixelles 1050)')
  expect(field()).toHaveProp('aria-invalid', true)

  // Lower case, a missing accent and a curly apostrophe still lead to the one street that fits,
  // without a tap on a suggestion.
  type('streetName', 'rue de l’erable ')
  await waitFor(() => expect(field()).toHaveProp('aria-invalid', false))
  expect(field()).toHaveDisplayValue('rue de l’erable ')
  // The request has a straight apostrophe and no trailing space, while the field goes on showing
  // what was typed.
  expect(sandbox.requests('deliveryStreets').map(({ variables }) => variables?.street)).toContain(
    "rue de l'erable",
  )
  // The search takes the street as the backend spells it, capital and accent included, not as it
  // was typed.
  findAddress()
  await waitFor(() =>
    expect(searched()).toMatchObject({ address: { streetName: "Rue de l'Érable", postCode: '1000' } }),
  )
})

test('a late suggestion never replaces a newer one, and a street that was only typed is not searched', async () => {
  const { sandbox } = await openForm('BE')
  // Holds back one answer only, so the request for the next text is answered while the first is
  // still open.
  const slowAnswer = sandbox.hold('deliveryStreets', { times: 1 })
  type('streetName', 'La')
  type('streetName', 'Lan')
  // The first request must be under way before the text changes again, or there would be no late
  // answer to test.
  await waitFor(() => expect(sandbox.requests('deliveryStreets')).toHaveLength(1))

  type('streetName', 'Til')
  await screen.findByText('Rue des Tilleuls (Brussel 1000)')
  await act(async () => slowAnswer.release())
  // The released answer belongs to an older text, so its streets must not appear although they
  // arrive last.
  expect(screen.queryByText(/Lantaarnstraat/)).toBeNull()

  type('streetNo', '4')
  expect(screen.queryByText(/Tilleuls/)).toBeNull()
  fireEvent(screen.getByDisplayValue('4'), 'submitEditing')
  // The form is still the current route: 'Til' was typed but no suggestion was picked, so there is
  // no street to search for.
  expect(navigationRef.getCurrentRoute()?.name).toBe('subject')
})

test('a French street can be typed only within a chosen city', async () => {
  await openForm('FR')
  const street = screen.getByTestId('delivery-address.input.streetName')
  expect(street).toBeDisabled()

  type('postCode', 'Paris')
  fireEvent.press(await screen.findByText('75011 Paris'))
  type('streetName', 'Bas')
  fireEvent.press(await screen.findByText('Avenue du Basilic'))
  // Dropping one letter from the chosen city undoes the choice, which must empty the street and
  // lock it again.
  type('postCode', '75011 Pari')

  expect(street).toBeDisabled()
  expect(street).toHaveDisplayValue('')
  await screen.findByText('75011 Paris')
})

test('a suggestion is searched for as the backend writes it, however the customer types it', async () => {
  const { sandbox } = await openForm('FR')
  const { streets } = sandbox.state.data
  const place = { suburb: 'L’Haÿ-les-Roses', postCode: '94240', street: 'Rue de l’Église' }
  // A copy of a French street already in the data supplies the remaining properties, and place
  // overrides the three under test.
  streets.push({ ...streets.find(({ market }) => market === 'FR')!, ...place })
  type('streetNo', '4')
  type('postCode', '94240')
  fireEvent.press(await screen.findByText('94240 L’Haÿ-les-Roses'))
  type('streetName', 'Rue de l')
  fireEvent.press(await screen.findByText('Rue de l’Église'))
  // The straight apostrophe and the trailing space differ from the picked suggestion, yet the text
  // must still count as that street.
  type('streetName', "Rue de l'Église ")

  findAddress()
  const { suburb, postCode, street: streetName } = place
  await waitFor(() => expect(searched()).toMatchObject({ address: { suburb, postCode, streetName } }))
})

test('a Singapore postcode can be malformed, unknown or fail, and a failed one can be sent again', async () => {
  const { sandbox } = await openForm('SG')

  // Five digits are malformed, which the form says at once. The six digits of 999999 are well
  // formed but belong to no address, which takes a search to find out.
  type('postCode', '23880')
  expect(screen.getByText(/six digits/)).toBeVisible()
  type('postCode', '999999')
  await screen.findByText('No delivery address found')

  sandbox.fail('deliverySearch', { error: 'Down' })
  type('postCode', '238801 ')
  await screen.findByText(/couldn't look up/)
  sandbox.restore()
  // The text has not changed since the failure, so submitting it again must be enough to send a
  // new request.
  fireEvent(screen.getByDisplayValue('238801 '), 'submitEditing')
  await screen.findByText('8 Lantern Walk, Singapore 238801')
  expect(sandbox.requests('deliverySearch').at(-1)?.variables).toEqual({ postCode: '238801' })
})

test('a change of address type starts the Malaysian form over', async () => {
  await openForm('MY')
  const pickType = (value: string) => fireEvent(screen.getByTestId('address-type'), 'valueChange', value)
  pickType('nonLanded')
  type('floorNo', '3')
  // Clears the street type while the form is on nonLanded. The 'jln Ampang' expected at the end
  // shows that this choice does not outlive the change of type.
  fireEvent(screen.getByTestId('street-type'), 'valueChange', '')

  pickType('landed')
  type('streetNo', '3')
  type('street', 'Ampang')
  type('suburb', 'Kuala Lumpur')
  findAddress()

  // The empty unitNo shows that the floor typed for the earlier type has left nothing behind.
  await waitFor(() => expect(searched()).toMatchObject({ address: { unitNo: '', streetName: 'jln Ampang' } }))
})

test('a failed search is not passed off as an address that does not exist', async () => {
  await renderInApp(<AddressSearchResultsScene />, {
    route: { name: 'addressSearchResults', params: { address: { streetName: 'Wattle', postCode: '' } } },
    prepare: ({ sandbox }) => sandbox.fail('deliverySearch', { error: 'Down' }),
  })

  // Checked before the failure arrives, so the screen must not claim that nothing was found while
  // the search is still open.
  expect(screen.queryByText(/couldn't find/)).toBeNull()
  await screen.findByText(/Something went wrong/)
})
