/*
 * Shows the address form as different markets lay it out, each starting from a few filled values.
 * Each `MarketForm` overrides the customer's country for its own subtree, so several markets can
 * stand on one page. The form reports back through `onAddressFieldsChange`, and the line below it
 * tells whether the address can be confirmed.
 */
import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import {
  AddressCustomerContext,
  useCustomer,
} from '#/packages/address-feature/contexts/AddressCustomerContext'
import type { Address } from '#/packages/address-feature/core/address'
import type { AddressFieldsUpdate } from '#/packages/address-feature/fields/addressAttributeField'
import { AddressFieldsContainer } from '#/packages/address-feature/fields/AddressFieldsContainer'
import { LegacyAddressFields } from '#/packages/address-feature/fields/LegacyAddressFields'
import { PreConfirmAddressFieldsContainer } from '#/packages/address-feature/fields/PreConfirmAddressFieldsContainer'
import type { AddressFormProps } from '#/packages/address-feature/fields/useAddressFieldsContainer'
import { AppFrame } from '../AppFrame'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * `values` maps attribute names to starting values, and `Form` replaces the standard container for
 * markets with another flow.
 */
type Props = {
  title: string
  market: string
  values: Record<string, string>
  Form?: (props: AddressFormProps) => ReactNode
}

function MarketForm({ title, market, values, Form = AddressFieldsContainer }: Props) {
  // Called above the inner provider, so it reads the app's real customer. Only the country is
  // replaced: for `JP` everything else stays as the app has it.
  const customer = { ...useCustomer(), currentCountryCode: market }
  // Undefined until the form first reports, which reads as incomplete.
  const [update, setUpdate] = useState<AddressFieldsUpdate>()
  // Turns `{ unitNumber: '3' }` into `[{ name: 'unitNumber', value: '3' }]`, the list form that an
  // address carries.
  const address: Address = {
    countryCode: market,
    displayAddress: { title: '' },
    attributes: Object.entries(values).map(([name, value]) => ({ name, value })),
  }

  return (
    <Example title={title}>
      <AddressCustomerContext value={{ useCustomer: () => customer }}>
        <Form deliveryAddress={address} viewMode="Map" onAddressFieldsChange={setUpdate} />
      </AddressCustomerContext>
      <Text>{update?.allValid ? 'Ready to confirm' : 'Incomplete'}</Text>
    </Example>
  )
}

/**
 * The names of the starting values differ by market, such as `houseNumber` for Singapore and
 * `number` for Taiwan. Japan appears twice, because its two flows use different form components.
 */
function Content() {
  return (
    <AppFrame>
      <ScrollView contentContainerStyle={styles.page}>
        <MarketForm title="Australia" market="AU" values={{ unitNumber: '3' }} />
        <MarketForm title="France" market="FR" values={{ streetName: 'Rue des Lanternes' }} />
        <MarketForm title="Singapore" market="SG" values={{ houseNumber: '8', postcode: '238801' }} />
        <MarketForm title="Taiwan" market="TW" values={{ number: '5', city: '台北市' }} />
        <MarketForm
          title="Malaysia"
          market="MY"
          values={{ streetNumber: '12', streetName: 'Jalan Pelita' }}
        />
        <MarketForm
          title="Japan, after a postcode"
          market="JP"
          values={{ chome: '1-' }}
          Form={PreConfirmAddressFieldsContainer}
        />
        <MarketForm
          title="Japan, legacy fields"
          market="JP"
          values={{ postcode: '100-0001' }}
          Form={LegacyAddressFields}
        />
      </ScrollView>
    </AppFrame>
  )
}

export const section: Section = { title: 'Address fields', Content, fillsScreen: true }

const styles = StyleSheet.create({ page: { gap: 24, padding: 16 } })
