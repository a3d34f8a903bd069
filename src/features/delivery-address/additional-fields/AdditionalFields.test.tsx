/*
 * Checks the extra address fields of several markets together with the hook that stores the
 * result. A small step is rendered over a search address that is already in the store. The tests
 * then type or pick a type, watch whether Continue is enabled and read the address that the order
 * ends up with.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Button } from 'react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { renderInApp } from '#test/renderInApp'
import { AdditionalFields } from './AdditionalFields'
import { useSelectedAddress } from './useSelectedAddress'

/**
 * Joins the hook to the fields as a real step would: reports flow into the hook, and its verdict
 * enables the button.
 */
function ConfirmStep() {
  const { address, isAddressValid, onInit, onChange, onSelectAddress } = useSelectedAddress()
  return (
    <>
      <AdditionalFields
        testID="fields"
        address={address?.addressComponents}
        onInit={onInit}
        onChange={onChange}
      />
      <Button title="Continue" disabled={!isAddressValid} onPress={onSelectAddress} />
    </>
  )
}

async function confirmIn(market: string, found: Record<string, string>) {
  // Turns { unitNo: '12' } into [{ type: 'unitNo', value: '12' }], the form in which the fields
  // look for their first values.
  const addressComponents = Object.entries(found).map(([type, value]) => ({ type, value }))
  const { store } = await renderInApp(<ConfirmStep />, {
    market,
    otherRoutes: ['timedOrder'],
    // Has to happen before the first render, because a field takes its found value only when it
    // mounts.
    prepare: (app) => app.store.dispatch(rootActions.addSearchAddress({ addressComponents })),
  })
  const button = await screen.findByRole('button', { name: /continue/i })

  async function confirm() {
    // The async act lets the work that the press starts finish before the store is read.
    await act(async () => fireEvent.press(button))
    return selectSelectedDeliveryAddress(store.getState())?.customerAddress
  }
  return { button, confirm }
}

const type = (field: string, text: string) => fireEvent.changeText(screen.getByPlaceholderText(field), text)
const pickType = (value: string) => fireEvent(screen.getByLabelText('Address Type'), 'valueChange', value)

test('a found unit number reaches the order, and the order time takes the place of the step', async () => {
  const { button, confirm } = await confirmIn('AU', { unitNo: '12', streetName: 'Wattle Street' })

  // Ten characters are refused as a unit number, while '12 ' passes and is stored without its
  // space.
  type('Unit Number', '1234567890')
  expect(button).toBeDisabled()
  type('Unit Number', '12 ')

  expect(await confirm()).toMatchObject({ unitNo: '12', streetName: 'Wattle Street' })
  // One route is left in the stack, so going back from the order time cannot return to this step.
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['timedOrder'])
})

test('in the Netherlands a found house is not asked for its number again', async () => {
  const { confirm } = await confirmIn('NL', { streetNo: '1289 - 1291', streetName: 'Lantaarngracht' })
  // The asterisk belongs to the placeholder, as the field is required. It is hidden here, yet its
  // value must still reach the order.
  expect(screen.queryByPlaceholderText('Street Number*')).toBeNull()

  expect(await confirm()).toMatchObject({ streetNo: '1289 - 1291' })
})

test('in Japan a found building is locked and kept, and a room takes full-width digits', async () => {
  const { button, confirm } = await confirmIn('JP', { buildingName: '灯ビル' })
  expect(screen.getByDisplayValue('灯ビル')).toBeDisabled()

  // A letter is refused in a room number, but full-width digits are accepted and stored as typed,
  // joined to the building name with a space.
  type('Room Number', '12A')
  expect(button).toBeDisabled()
  type('Room Number', '１２')

  expect(await confirm()).toMatchObject({ buildingName: '灯ビル １２' })
})

test('in Singapore only a flat needs a floor and a unit, and the building survives a change of type', async () => {
  const { button, confirm } = await confirmIn('SG', { streetName: 'Lantern Walk' })
  // No address type has been picked yet, so there are no fields and nothing that could be valid.
  expect(button).toBeDisabled()

  pickType('nonLanded')
  type('Building Name', 'Tower')
  // A floor without a unit leaves a flat incomplete. After the switch to landed, this 5 must be
  // gone from the order while the building name stays.
  type('Floor Number', '5')
  expect(button).toBeDisabled()
  pickType('landed')

  expect(await confirm()).toMatchObject({ buildingName: 'Tower', floorNo: '', unitNo: '' })
})

test('in Malaysia a found street is hidden but kept, and a flat needs its building', async () => {
  const { button, confirm } = await confirmIn('MY', { streetNo: '3', streetName: 'Jalan Pelita' })
  expect(screen.queryByPlaceholderText('Street Name*')).toBeNull()
  // Nothing has been typed: the found number and street report themselves after mounting, which is
  // enough for a landed address.
  await waitFor(() => expect(button).toBeEnabled())

  pickType('nonLanded')
  expect(button).toBeDisabled()
  // The asterisk in the placeholder shows that the building has become required with the change to
  // nonLanded.
  type('Building Name*', 'Menara Api')

  expect(await confirm()).toMatchObject({ streetName: 'Jalan Pelita', buildingName: 'Menara Api' })
})
