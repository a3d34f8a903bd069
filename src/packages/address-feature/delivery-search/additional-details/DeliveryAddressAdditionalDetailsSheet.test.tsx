/*
 * Renders the summary row for a French delivery order, and checks its text and the completeness
 * that it reports. The address is converted to its stored form and dispatched to the store, so the
 * row reads it from there and not from a prop.
 */
import { screen, waitFor } from '@testing-library/react-native'
import { rootActions } from '#/state/rootActions'
import { packageAddress } from '#test/packageAddresses'
import { renderInApp } from '#test/renderInApp'
import { mapAddressToStoredCustomerAddress } from '../../core/addressConverters'
import { DeliveryAddressAdditionalDetailsSheet } from './DeliveryAddressAdditionalDetailsSheet'

// The patterns end in `$`, so the last case also proves that no reminder follows the building name
// once the house number is there.
test.each([
  [{}, /Enter rest of address$/, false],
  [{ buildingName: 'Les Tilleuls' }, /Les Tilleuls.*Please fill in all required fields$/, false],
  [{ buildingName: 'Les Tilleuls', houseNumber: '12' }, /Les Tilleuls$/, true],
])('with the details %j the row reads %s', async (details, text, isComplete) => {
  const address = packageAddress('FR', {
    streetName: 'Rue des Lanternes',
    locality: 'Paris',
    postcode: '75011',
    ...details,
  })
  const onChange = jest.fn()
  await renderInApp(<DeliveryAddressAdditionalDetailsSheet onAdditionalDetailsChange={onChange} />, {
    market: 'FR',
    flags: {
      'DeliveryAddressSearch-Feature': true,
      'DeliveryAddressSearch-ShowAdditionalFieldsCheckout': true,
    },
    prepare: ({ store }) => {
      store.dispatch(rootActions.selectServiceMethod({ serviceMethod: 'Delivery' }))
      store.dispatch(rootActions.addCustomerAddress(mapAddressToStoredCustomerAddress(address)))
    },
  })

  expect(await screen.findByRole('button')).toHaveTextContent(text)
  // The row reports after each draw, so an earlier draw may have reported another value. Only the
  // last call is compared.
  await waitFor(() => expect(onChange).toHaveBeenLastCalledWith(isComplete))
})
