/*
 * Renders the provider inside the app harness with a signed-in customer and reads back each
 * address on offer together with its store number. The cases follow one list through its life: a
 * look-up that fails at launch and is repeated, a later failure that must not empty the list, and
 * a sign-out that removes addresses while the search is down. Failures are switched on in the
 * sandbox and recognised by the error event that they leave there.
 */
import { act, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { signedInAs } from '#test/renderSignedIn'
import { BatchAddressProvider } from './BatchAddressProvider'
import { useDeliveryAddress } from './useDeliveryAddress'

const inAccount = (street: string, suburb: string, postCode: string) => ({
  address: { streetNo: '3', street, suburb, postCode },
  displayAddress: street,
})

type Prepare = NonNullable<NonNullable<Parameters<typeof renderInApp>[1]>['prepare']>

/**
 * Four account addresses, of which only two are expected to find a store: the Farflung one and the
 * one with nothing but a street must drop out of the offer.
 */
const ADDRESSES = [
  inAccount('Wattle Street', 'Harbourside', '2000'),
  inAccount('Dusty Creek Road', 'Farflung', '2880'),
  inAccount('Banksia Avenue', 'Fernleigh', '2010'),
  { address: { street: 'Lost Lane' }, displayAddress: 'Lost Lane' },
]
/** Used on this device, it reads like the account's. */
const WATTLE: StoredCustomerAddress = {
  customerAddress: { streetNo: '3', streetName: 'Wattle Street', suburb: 'Harbourside', postCode: '2000' },
  displayAddress: 'Wattle Street',
}

function Offered() {
  return useDeliveryAddress()
    .filter(({ hidden }) => !hidden)
    .map(({ displayAddress, storeNo }) => (
      <Text key={displayAddress}>{`${displayAddress} from ${storeNo}`}</Text>
    ))
}

/**
 * Each line is one template string, so its children are a single string and flattening gives plain
 * texts to compare.
 */
const offered = () => screen.queryAllByText(/ from /).flatMap((line) => line.children)

const VALIDATED = ['Wattle Street from 1001', 'Banksia Avenue from 1002']

async function renderOffered(prepareMore?: Prepare) {
  return renderInApp(
    <BatchAddressProvider>
      <Offered />
    </BatchAddressProvider>,
    {
      // The order matters: signing in comes first, then the account's addresses are replaced, and
      // the test's own preparation runs last so that it can build on both.
      async prepare({ store, sandbox }) {
        await signedInAs()({ store, sandbox })
        sandbox.state.data.customers[0]!.addresses = ADDRESSES
        await prepareMore?.({ store, sandbox })
      },
    },
  )
}

/**
 * A recent address is added beside the account's. With WATTLE the expected list is still the same
 * two lines, since an address known from both places is offered once.
 */
async function renderValidated(recent?: StoredCustomerAddress) {
  const app = await renderOffered(({ store }) => {
    if (recent) store.dispatch(rootActions.addCustomerAddress(recent))
  })
  await waitFor(() => expect(offered()).toEqual(VALIDATED))
  return app
}

test.each<[string, (app: Parameters<Prepare>[0]) => void]>([
  ['the connection is there', ({ store }) => void store.dispatch(rootActions.setHasInternetConnected(true))],
  ['the customer comes back', () => phone.setAppState('active')],
])('a validation that failed at launch is made again when %s', async (_, comeBack) => {
  const app = await renderOffered(({ store, sandbox }) => {
    store.dispatch(rootActions.setHasInternetConnected(false))
    sandbox.fail('deliverySearch', { error: 'Out of service' })
  })
  // Waiting for the reported error proves that the first look-up has failed. Restoring the service
  // earlier could let that first request succeed, and the retry would go untested.
  await waitFor(() =>
    expect(JSON.stringify(app.sandbox.events())).toContain('Error in useBatchAddressSearch'),
  )

  app.sandbox.restore()
  act(() => comeBack(app))
  await waitFor(() => expect(offered()).toEqual(VALIDATED))
})

test('a failed validation is reported and keeps the last list', async () => {
  const { store, sandbox } = await renderValidated()
  sandbox.fail('deliverySearch', { error: 'Out of service' })
  // Adding an address changes the stored list, which starts a second look-up, and this one fails.
  act(
    () =>
      void store.dispatch(
        rootActions.addCustomerAddress({ ...WATTLE, displayAddress: 'Work', storeNo: 1001 }),
      ),
  )

  await waitFor(() => expect(JSON.stringify(sandbox.events())).toContain('Error in useBatchAddressSearch'))
  expect(offered()).toHaveLength(2)
})

test("signing out takes the account's addresses off offer, even when the rest cannot be validated", async () => {
  const { store, sandbox } = await renderValidated(WATTLE)
  sandbox.fail('deliverySearch', { error: 'Out of service' })
  await act(async () => void store.dispatch(rootActions.logout.success({})))

  await waitFor(() => expect(JSON.stringify(sandbox.events())).toContain('Error in useBatchAddressSearch'))
  // Wattle Street was also used on this device, so it stays, with the store number from the
  // earlier answer. Banksia Avenue came from the account alone and goes.
  expect(offered()).toEqual(['Wattle Street from 1001'])
})
