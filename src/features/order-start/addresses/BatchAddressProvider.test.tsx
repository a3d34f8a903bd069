import { act, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { rootActions } from '#/state/rootActions'
import { renderInApp } from '#test/renderInApp'
import { signedInAs } from '#test/renderSignedIn'
import { BatchAddressProvider } from './BatchAddressProvider'
import { useDeliveryAddress } from './useDeliveryAddress'

const saved = (streetName: string, suburb: string, postCode: string): StoredCustomerAddress => ({
  customerAddress: { streetNo: '3', streetName, suburb, postCode },
  displayAddress: streetName,
  storeNo: 1,
  saved: true,
})

const WATTLE = saved('Wattle Street', 'Harbourside', '2000')
const UNDELIVERABLE = saved('Dusty Creek Road', 'Farflung', '2880')
const BANKSIA = saved('Banksia Avenue', 'Fernleigh', '2010')

function Offered() {
  return useDeliveryAddress()
    .filter(({ hidden }) => !hidden)
    .map(({ displayAddress, storeNo }) => (
      <Text key={displayAddress}>{`${displayAddress} from ${storeNo}`}</Text>
    ))
}

const offered = () => screen.queryAllByText(/ from /).flatMap((line) => line.children)

async function renderValidated(recent?: StoredCustomerAddress) {
  const app = await renderInApp(
    <BatchAddressProvider>
      <Offered />
    </BatchAddressProvider>,
    {
      async prepare({ store, sandbox }) {
        await signedInAs()({ store, sandbox })
        if (recent) store.dispatch(rootActions.addCustomerAddress(recent))
        store.dispatch(rootActions.addCustomerStoredAddresses([WATTLE, UNDELIVERABLE, BANKSIA]))
      },
    },
  )
  await waitFor(() => expect(offered()).toEqual(['Wattle Street from 1001', 'Banksia Avenue from 1002']))
  return app
}

test('a failed validation is reported and keeps the last list', async () => {
  const { store, sandbox } = await renderValidated()
  sandbox.fail('deliverySearch', { error: 'Out of service' })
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
  const { store, sandbox } = await renderValidated({ ...WATTLE, saved: false })
  sandbox.fail('deliverySearch', { error: 'Out of service' })
  await act(async () => void store.dispatch(rootActions.logout.success({})))

  await waitFor(() => expect(JSON.stringify(sandbox.events())).toContain('Error in useBatchAddressSearch'))
  expect(offered()).toEqual(['Wattle Street from 1001'])
})
