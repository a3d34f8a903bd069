/*
 * Tests that request variables lose personal details but keep their shape when they are prepared
 * for telemetry. The samples are typed as real backend inputs, so a renamed field shows up when
 * types are checked. Each row pairs variables with the whole expected result, which guards the
 * values that must stay as well as those that must be covered.
 */
import type {
  BasketHeaderInput,
  DeliverySuburbsQueryVariables,
  KivEventInput,
  StoresAlternativeDistancesQueryVariables,
  UpsertCustomer,
} from '#/graphql/generated/types'
import { reportableVariables } from './reportableVariables'

const COVERED = '(private)'

/**
 * An attribute's value is covered while its name stays, so a report still tells which part was
 * sent. The empty unitNo stays empty, and the provider's name stays because it sits outside the
 * records whose name is private.
 */
const newModel: BasketHeaderInput = {
  storeNo: 1001,
  serviceMethod: 'Delivery',
  globalAddress: {
    deliveryInstructions: 'Gate code 4711',
    geoLocation: { latitude: -33.871, longitude: 151.205 },
    countryCode: 'AU',
    attributes: [
      { name: 'streetName', value: 'Wattle Street' },
      { name: 'unitNo', value: '' },
    ],
    provider: { name: 'Google', externalIdentifier: 'ChIJ12WattleStreet' },
  },
}
const oldModel: BasketHeaderInput = {
  storeNo: 1001,
  serviceMethod: 'Delivery',
  deliveryAddress: {
    displayAddress: '12 Wattle Street',
    latitude: -33.871,
    deliveryInstructions: 'Gate code 4711',
    address: { streetNo: '12', street: 'Wattle Street', suburb: null },
  },
}
/**
 * The field phone is private itself, so the whole object becomes one "(private)" and its number
 * and display are never visited.
 */
const orderEvent: Partial<KivEventInput> = {
  customer: { name: 'Ada', phone: { number: '0400 000 000', display: '0400 000 000' } },
  delivery: {
    instructions: 'Gate code 4711',
    location: { display: '12 Wattle Street', type: 'PostalAddress' },
  },
}
/**
 * The store number stays, while streetNumber and postalCode are covered through the address
 * package's field names.
 */
const distances: StoresAlternativeDistancesQueryVariables = {
  input: { storeNo: 1001, customerAddress: { streetNumber: '12', postalCode: '2000' } },
}
/**
 * A name at the top level of the variables is the suburb being looked for, so it is covered.
 */
const suburbSearch: DeliverySuburbsQueryVariables = { name: 'Harb' }
/**
 * Two fields called name meet here: the one directly in the input is the customer's and is
 * covered, while "Home" lies deeper, in an address, and stays.
 */
const account: UpsertCustomer = {
  name: 'Ada',
  email: 'ada@example.com',
  phoneNumber: '0400 000 000',
  addresses: [{ name: 'Home' }],
}

// In the search for many addresses, streetName0 and postCode12 are matched as streetName and
// postCode once their trailing digits are cut; the null unitNo0 stays, as empty values do.
test.each<[string, object, object]>([
  [
    'an address of the new model',
    { input: { header: newModel } },
    {
      input: {
        header: {
          storeNo: 1001,
          serviceMethod: 'Delivery',
          globalAddress: {
            deliveryInstructions: COVERED,
            geoLocation: { latitude: COVERED, longitude: COVERED },
            countryCode: 'AU',
            attributes: [
              { name: 'streetName', value: COVERED },
              { name: 'unitNo', value: '' },
            ],
            provider: { name: 'Google', externalIdentifier: COVERED },
          },
        },
      },
    },
  ],
  [
    'an address of the old model',
    { input: { header: oldModel } },
    {
      input: {
        header: {
          storeNo: 1001,
          serviceMethod: 'Delivery',
          deliveryAddress: {
            displayAddress: COVERED,
            latitude: COVERED,
            deliveryInstructions: COVERED,
            address: { streetNo: COVERED, street: COVERED, suburb: null },
          },
        },
      },
    },
  ],
  [
    'an order event',
    { input: orderEvent },
    {
      input: {
        customer: { name: COVERED, phone: COVERED },
        delivery: { instructions: COVERED, location: { display: COVERED, type: 'PostalAddress' } },
      },
    },
  ],
  [
    'the way to another store',
    distances,
    { input: { storeNo: 1001, customerAddress: { streetNumber: COVERED, postalCode: COVERED } } },
  ],
  [
    'a search for many addresses',
    { streetName0: 'Wattle Street', unitNo0: null, postCode12: '2000', culture: 'en-AU' },
    { streetName0: COVERED, unitNo0: null, postCode12: COVERED, culture: 'en-AU' },
  ],
  ['whose vouchers are asked for', { customerId: 'customer-ada' }, { customerId: COVERED }],
  ['a search for a suburb', suburbSearch, { name: COVERED }],
  [
    'a change of the account',
    { input: account },
    { input: { name: COVERED, email: COVERED, phoneNumber: COVERED, addresses: [{ name: 'Home' }] } },
  ],
])('%s keeps its shape, and says nothing of the customer or their home', (_, variables, reported) => {
  expect(reportableVariables(variables)).toEqual(reported)
})
