/*
 * Draws an address form in which a picked city settles the postcode and suburb, and only then a
 * street can be picked. The house number between the two is a plain field. Picked values go up
 * through change and come back in the address prop, which opens the street field.
 */
import { View } from 'react-native'
import type { LayoutProps } from '../form/addressForm'
import { AutoSuggestDeliveryAddress } from '../form/AutoSuggestDeliveryAddress'
import { DeliveryAddressContainer } from '../form/DeliveryAddressContainer'
import { formatStreetNameFR, formatSuburbFR } from '../form/displayFormats'
import { frInputsConfig, getAddressConfig, isValidFRAddress } from '../form/inputsConfigs'
import { styles } from '../form/styles'
import { useSuggestingForm } from '../form/useSuggestingForm'

const input = getAddressConfig(frInputsConfig)

/** First a city, then one of its streets. */
export function DeliveryAddressFRLayout(props: LayoutProps) {
  const { change, suggestingField, plainFields } = useSuggestingForm(props, isValidFRAddress)
  // This looks at the picked address, not at the typed text, so half a city name leaves the street
  // field disabled.
  const hasCity = Boolean(props.address.postCode && props.address.suburb)

  // New text in the city field also empties the shown street and clears the picked one, because a
  // street belongs to the city it was picked in. Street text leaves the city alone.
  return (
    <View style={styles.addressContainer}>
      <AutoSuggestDeliveryAddress
        {...suggestingField(input('postCode'))}
        type="suburb"
        suggestionFormatter={formatSuburbFR}
        onChangeText={() => (text) =>
          change({ postCode: text, streetName: '' }, { postCode: null, suburb: null, streetName: null })
        }
        onSelectItem={(_code, { postCode, name }, text) =>
          change({ postCode: text }, { postCode, suburb: name })
        }
      />
      <DeliveryAddressContainer {...plainFields} inputsConfig={[input('streetNo')]} />
      <AutoSuggestDeliveryAddress
        {...suggestingField(input('streetName'))}
        type="street"
        disabled={!hasCity}
        suggestionFormatter={formatStreetNameFR}
        onChangeText={() => (text) => change({ streetName: text }, { streetName: null })}
        onSelectItem={(_code, { name }, text) => change({ streetName: text }, { streetName: name })}
      />
    </View>
  )
}
