/*
 * Gathers the app's shared components on one scrolling page, in the states that are worth
 * comparing: disabled, loading, failed, collapsed and so on. Most examples are fixed props, while
 * the inputs hold local state so that they respond. Everything sits inside `AppFrame`, since these
 * components come from the app and not from the design kit alone.
 */
import noop from 'lodash/noop'
import range from 'lodash/range'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AddressList } from '#/components/address-list/AddressList'
import { getBreadcrumbTitlesMyOrder } from '#/components/breadcrumb/checkoutTitles'
import { PaymentBreadcrumb } from '#/components/breadcrumb/PaymentBreadcrumb'
import { ActionButton } from '#/components/buttons/ActionButton'
import { ClearButton } from '#/components/buttons/ClearButton'
import { DetailButton } from '#/components/buttons/DetailButton'
import { LinkButton } from '#/components/buttons/LinkButton'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { GenericCard } from '#/components/cards/GenericCard'
import { GenericCardTitle } from '#/components/cards/GenericCardTitle'
import { SettingItemCard } from '#/components/cards/SettingItemCard'
import { svgIcons } from '#/components/icons/svgIcons'
import { Checkbox } from '#/components/inputs/Checkbox'
import { QuantityChanger } from '#/components/inputs/QuantityChanger'
import { SearchBar } from '#/components/inputs/SearchBar'
import { ValidatingTextInput } from '#/components/inputs/ValidatingTextInput'
import { CountryToggle } from '#/components/market/CountryToggle'
import { Spinner } from '#/components/notices/Spinner'
import { StatusMessage } from '#/components/notices/StatusMessage'
import { SelectedStoreMessageStyle, StatusMessageAlertStyle } from '#/components/notices/statusMessageStyles'
import { ToolTipNotification } from '#/components/notices/ToolTipNotification'
import { DropdownPicker } from '#/components/pickers/DropdownPicker'
import { IOSPicker } from '#/components/pickers/IOSPicker'
import { Picker } from '#/components/pickers/Picker'
import { ProductPricingDetails } from '#/components/prices/ProductPricingDetails'
import { BottomPanel, standardBottomPanelHeight } from '#/components/screen/BottomPanel'
import { Screen } from '#/components/screen/Screen'
import { StandardText } from '#/components/text/StandardText'
import { StrikeThrough } from '#/components/text/StrikeThrough'
import { SuperScript } from '#/components/text/SuperScript'
import { VoucherInput } from '#/components/voucher-input/VoucherInput'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { colours } from '#/theme/colours'
import { AppFrame } from '../AppFrame'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * `range` leaves out its end, so this runs from 1 to 20, matching the limits of the
 * `QuantityChanger` below. The count 3 becomes the label `Quantity 3` with the value `'3'`.
 */
const QUANTITIES = range(1, 21).map((count) => ({ label: `Quantity ${count}`, value: String(count) }))
/**
 * Passed straight to `VoucherInput`, so its error state shows without any voucher being entered.
 */
const VOUCHER_ERRORS = [{ code: '1011', message: 'This voucher is for pickup orders' }]
/**
 * The order matters: `AddressList` below gets header indexes 0 and 1, which put `Home` under the
 * saved heading and start the nearby one at `Harbourside`. The rows also cover a caret, a number
 * and no suffix at all.
 */
const ADDRESSES: AddressLine[] = [
  { uid: 1, icon: 'favourite', name: 'Home', address: '12 Wattle Street', suffix: 'caret' },
  { uid: 1, icon: 'storeDetailsPickUp', name: 'Harbourside', address: '4 Lantern Lane', suffix: 2.46 },
  { uid: 0, icon: 'newAddressIcon', name: 'New address' },
]

/**
 * The same `ActionButton` appears as normal, disabled, failed and loading. No handlers are passed,
 * so this example is for looks and not for behaviour.
 */
function Buttons() {
  return (
    <Example title="Buttons">
      <ActionButton text="Add to order" />
      <ActionButton text="Disabled" disabled />
      <ActionButton text="Add to order" error errorText="Choose a dip first" />
      <ActionButton text="Adding" loading />
      <DetailButton
        title="Delivery"
        icon={<svgIcons.delivery fill="white" />}
        backgroundColor={colours.delivery}
        color="white"
      />
      <LinkButton title="About our pricing" icon={<svgIcons.infoIconSolid />} />
    </Example>
  )
}

/**
 * The sample text mixes a `<sup>` tag with the bare signs ® and †, so both ways of marking a
 * superscript are on view. `CountryToggle` gets a text for Australia and one for elsewhere, and
 * which shows depends on the market. One card starts collapsed, the other leaves that to its
 * default.
 */
function TextsAndCards() {
  return (
    <Example title="Texts and cards">
      <GenericCard>
        <GenericCardTitle title="Margherita" />
        <SuperScript text="Buffalo mozzarella<sup>1</sup> and Vantaro's® sauce†" />
        <StrikeThrough text={<StandardText text="$18.00" />} />
        <ProductPricingDetails price="$14.00" kj={3120} />
        <CountryToggle
          AU={<StandardText text="Australia only" />}
          default={<StandardText text="Elsewhere" />}
        />
      </GenericCard>
      <SettingItemCard title="Feature flags" />
      <CollapsableTitledCard primaryTitle="Size" secondaryTitle="Medium" startCollapsed />
      <CollapsableTitledCard primaryTitle="Voucher" onInformationToggle={noop}>
        <VoucherInput validationErrors={VOUCHER_ERRORS} />
      </CollapsableTitledCard>
    </Example>
  )
}

/**
 * The quantity changer and all the pickers share `count`, so changing any of them moves the
 * others. That makes a picker that fails to follow its `selectedValue` easy to spot.
 */
function Inputs() {
  const [search, setSearch] = useState('Harbour')
  const [count, setCount] = useState(1)
  const [isChecked, setIsChecked] = useState(true)
  const picker = {
    items: QUANTITIES,
    selectedValue: String(count),
    // Pickers deal in strings while the state is a number. Choosing `'7'` stores 7, and
    // `String(count)` turns it back into `'7'`, which must equal an item's value for that item to
    // be selected.
    onValueChange: (value: string) => setCount(Number(value)),
    accessibilityLabel: 'Slices',
  }

  // The postcode starts as `20`, which is two characters long and so fails the check for four. The
  // two checkboxes behave like a radio pair: each sets the state outright where a toggle would
  // flip it, so exactly one is selected at a time.
  return (
    <Example title="Inputs">
      <SearchBar placeholder="Search" value={search} onChangeText={setSearch} />
      <ValidatingTextInput placeholder="Street" required />
      <ValidatingTextInput placeholder="Postcode" defaultValue="20" validate={(text) => text.length === 4} />
      <View style={styles.row}>
        <QuantityChanger quantity={count} minQuantity={1} maxQuantity={20} onQuantityChange={setCount} />
        <Checkbox selected={isChecked} onSelect={() => setIsChecked(true)} />
        <Checkbox selected={!isChecked} onSelect={() => setIsChecked(false)} />
        <ClearButton />
        <Spinner />
      </View>
      <Picker {...picker} />
      <DropdownPicker {...picker} testID="dropdown" />
      <DropdownPicker {...picker} hasError />
      <IOSPicker {...picker} />
    </Example>
  )
}

/**
 * The bottom panel is a sibling of `Screen`, so it does not scroll with the examples. The address
 * list has its own scrolling turned off, because the screen around it already scrolls.
 */
function Content() {
  return (
    <AppFrame>
      <Screen scroll padding={16} backgroundColor={colours.backgroundColor}>
        <View style={styles.examples}>
          <Buttons />
          <TextsAndCards />
          <Inputs />
          <Example title="Notices">
            <PaymentBreadcrumb
              entities={getBreadcrumbTitlesMyOrder(14, 1)}
              flowDepth={1}
              textNamespace={['checkout', 'basket']}
            />
            <View>
              <StatusMessage message="Another voucher saves you more" icon="infoIcon" />
              <StatusMessage
                message="The store has closed"
                icon="errorIcon"
                style={StatusMessageAlertStyle}
              />
              <StatusMessage
                message="Your selected store"
                icon="selectedStoreIcon"
                style={SelectedStoreMessageStyle}
              />
            </View>
            <View style={styles.toolTipRoom}>
              <ToolTipNotification
                heading="Find your address"
                message="Start with the house number."
                buttonLabel="Got it"
              />
            </View>
          </Example>
          <Example title="Addresses">
            <AddressList
              addresses={ADDRESSES}
              onPress={noop}
              scrollEnabled={false}
              savedHeaderIndex={0}
              savedAddressHeader="Saved"
              otherHeaderIndex={1}
              otherAddressHeader="Nearby"
            />
          </Example>
        </View>
      </Screen>
      <BottomPanel>
        <ActionButton text="Bottom panel" containerStyle={styles.panelButton} />
      </BottomPanel>
    </AppFrame>
  )
}

/**
 * `Screen` does the scrolling, so `fillsScreen` keeps the catalogue from wrapping the page in a
 * second scroll view.
 */
export const section: Section = { title: 'App components', Content, fillsScreen: true }

/**
 * The bottom margin equals the panel's height, so the last example can be scrolled clear of the
 * panel. It uses the panel's exported constant, so the two stay in step. `toolTipRoom` sets aside
 * a fixed height for the tooltip.
 */
const styles = StyleSheet.create({
  examples: { gap: 24, marginBottom: standardBottomPanelHeight },
  row: { alignItems: 'center', flexDirection: 'row', gap: 16 },
  toolTipRoom: { height: 170 },
  panelButton: { marginHorizontal: 16 },
})
