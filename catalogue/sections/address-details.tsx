/*
 * Shows the parts of the address feature that surround choosing a delivery address: extra details,
 * the search sheet and small building blocks. Pressing the first button writes a sample address
 * into the app's customer state, and the info line and details sheet below then work from that
 * state. The other examples stand alone.
 */
import noop from 'lodash/noop'
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { AddressInfoComponent } from '#/packages/address-feature/components/AddressInfoComponent'
import { Card } from '#/packages/address-feature/components/Card'
import { InfoComponent } from '#/packages/address-feature/components/InfoComponent'
import { ListGroups } from '#/packages/address-feature/components/ListGroups'
import { useCustomer } from '#/packages/address-feature/contexts/AddressCustomerContext'
import { useSourceDispatch } from '#/packages/address-feature/contexts/AddressDispatchContext'
import { useModalSheet } from '#/packages/address-feature/contexts/ModalSheetContext'
import type { Address } from '#/packages/address-feature/core/address'
import { DeliveryAddressAdditionalDetailsSheet } from '#/packages/address-feature/delivery-search/additional-details/DeliveryAddressAdditionalDetailsSheet'
import { buildLoadingGroup } from '#/packages/address-feature/delivery-search/preview/addressListGroups'
import { Button, Notification, useTheme } from '#/packages/ubo-ux'
import { AppFrame } from '../AppFrame'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * The street and suburb appear twice, once as display text and once as attributes, so a change to
 * one needs the same change in the other.
 */
const WATTLE_STREET: Address = {
  countryCode: 'AU',
  displayAddress: { title: '12 Wattle Street', subtitle: 'Harbourside NSW 2000' },
  geoLocation: { latitude: -33.871, longitude: 151.205 },
  deliveryStoreNo: 1001,
  attributes: [
    { name: 'streetNumber', value: '12' },
    { name: 'streetName', value: 'Wattle Street' },
    { name: 'suburb', value: 'Harbourside' },
    { name: 'state', value: 'NSW' },
    { name: 'postcode', value: '2000' },
  ],
}

/**
 * The button and the info line meet only through the customer context: `deliver` adds the address
 * there, and `selectedDeliveryAddress` is read back from it.
 */
function AdditionalDetails() {
  const { addDeliveryAddress, selectedDeliveryAddress } = useCustomer()
  const { setServiceMethod } = useSourceDispatch()
  // Starts as true, so the warning stays hidden until the sheet reports that details are lacking.
  const [isComplete, setIsComplete] = useState(true)

  function deliver() {
    setServiceMethod('Delivery')
    addDeliveryAddress(WATTLE_STREET)
  }

  return (
    <Example title="Additional details (with DeliveryAddressSearch-Feature and -ShowAdditionalFieldsCheckout)">
      <Button
        trackingId="catalogue"
        type="secondary"
        size="medium"
        label="Deliver to Wattle Street"
        onPress={deliver}
      />
      <AddressInfoComponent address={selectedDeliveryAddress} />
      <DeliveryAddressAdditionalDetailsSheet onAdditionalDetailsChange={setIsComplete} />
      {!isComplete && <Notification type="warning" label="The order could not be placed yet." />}
    </Example>
  )
}

/**
 * Renders only the button. The sheet opens through the modal context, so it is drawn outside this
 * example, and the flag named in the title is not set here.
 */
function SearchInSheet() {
  const { open } = useModalSheet()
  return (
    <Example title="Delivery search in the sheet (with a provider flag)">
      <Button
        trackingId="catalogue"
        type="secondary"
        size="medium"
        label="Open the search"
        onPress={() => open('Delivery')}
      />
    </Example>
  )
}

/**
 * These pieces take fixed props and `noop` handlers, so pressing them changes nothing here.
 */
function Pieces() {
  const { colors } = useTheme()
  return (
    <Example title="Card, list and info">
      <Card title="Card" onBack={noop} onClose={noop}>
        <ListGroups testID="loading" items={[buildLoadingGroup('Loading')]} onSelect={noop} />
      </Card>
      <InfoComponent
        testID="circled"
        iconProps={{ name: 'store', circleIcon: true, color: colors.fill.brandAlt }}
        title="Circled icon"
        subtitle="With a line below"
      />
      <InfoComponent
        testID="plain"
        iconProps={{ name: 'schedule' }}
        title="Plain icon"
        subtitle="With a line below"
      />
    </Example>
  )
}

export const section: Section = {
  title: 'Address details',
  fillsScreen: true,
  // The hooks sit in child components because context is visible only below its provider, and
  // `AppFrame` is rendered here. As `fillsScreen` skips the catalogue's own scroll view, this one
  // brings its own, with the same gap and padding.
  Content: () => (
    <AppFrame>
      <ScrollView contentContainerStyle={{ gap: 24, padding: 16 }}>
        <AdditionalDetails />
        <SearchInSheet />
        <Pieces />
      </ScrollView>
    </AppFrame>
  ),
}
