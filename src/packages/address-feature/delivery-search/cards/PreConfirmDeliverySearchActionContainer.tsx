/*
 * Shows the pre-confirm card when its hook allows it and there is an address, and turns a picked
 * chome into a changed address. The pick is reported first, then merged into the current address
 * and sent to the search as 'SelectedAddressFromChome'. What the chome says nothing about, such as
 * the country, stays as it was.
 */
import { View } from 'react-native'
import { createUseStyles } from '#/packages/ubo-ux'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { Card } from '../../components/Card'
import { type Address, getAttributeValue } from '../../core/address'
import { AddressAttributeNames } from '../../core/addressAttributeNames'
import { splitSpelledOutStreet } from '../../core/japaneseStreet'
import { updateDeliveryAddressAttributes } from '../../fields/addressEdits'
import { PreConfirmAddressCard } from './PreConfirmAddressCard'
import type { ChomeOption } from './useDeliveryAddressChome'
import type { PreConfirmProps } from './usePreConfirmAddressComponent'
import { usePreConfirmDeliverySearchActionContainer } from './usePreConfirmDeliverySearchActionContainer'

/** A block and a house that were typed before, and refused, are not in this chome. */
function attributesInChome({ attributes }: Address, { street = '' }: ChomeOption) {
  const { chiku, chome } = splitSpelledOutStreet(street)
  // An option without a chiku keeps the one that the address has; `||` makes an empty text count
  // as none. The chome has no such fallback, because the old one would contradict the pick.
  return updateDeliveryAddressAttributes(attributes, [
    {
      attributeName: AddressAttributeNames.Chiku,
      value: chiku || getAttributeValue(attributes, AddressAttributeNames.Chiku),
    },
    { attributeName: AddressAttributeNames.Chome, value: chome },
    { attributeName: AddressAttributeNames.BlockNumber },
    { attributeName: AddressAttributeNames.HouseNumber },
  ])
}

/**
 * What follows `...address` replaces the old values, so the spread must come first. The location,
 * the title and the store are taken from the option together, so that they agree with the new
 * chome. The store number is kept as text, 1234 as "1234", beside the other additional properties.
 */
function inChome(address: Address, option: ChomeOption): Address {
  const { storeNo, geoLocation, displayAddress } = option
  return {
    ...address,
    attributes: attributesInChome(address, option),
    geoLocation,
    displayAddress: { title: displayAddress, subtitle: '' },
    additionalProperties: { ...address.additionalProperties, storeNo: String(storeNo) },
  }
}

export function PreConfirmDeliverySearchActionContainer(props: PreConfirmProps) {
  const { displayConfirmAddressContainer, deliveryAddress } =
    usePreConfirmDeliverySearchActionContainer(props)
  const { reportSelectedAutoCompleteAddress } = useReportAutoCompleteDelivery()
  const styles = useStyles()
  // Besides hiding the card, this lets `selectChome` rely on an address: the constant can't become
  // undefined after the check.
  if (!displayConfirmAddressContainer || !deliveryAddress) return null

  const selectChome = (option: ChomeOption) => {
    reportSelectedAutoCompleteAddress(option)
    props.deliveryAddressChange('SelectedAddressFromChome', inChome(deliveryAddress, option))
  }

  return (
    <View style={styles.area}>
      <Card>
        <PreConfirmAddressCard
          {...props}
          testID="delivery-search-action-pre-confirm"
          postCode={getAttributeValue(deliveryAddress.attributes, AddressAttributeNames.Postcode)}
          onChomeSelect={selectChome}
        />
      </Card>
    </View>
  )
}

/**
 * The area may shrink in a low scene, which leaves the scroll area in the card to take up the lack
 * of room.
 */
const useStyles = createUseStyles(({ size }) => ({ area: { flexShrink: 1, padding: size[300] } }))
