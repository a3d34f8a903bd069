/*
 * Draws an address form whose street is picked from suggestions, with plain fields for the house
 * and unit numbers below it. Typing in the street field changes the shown text and clears what was
 * picked before; picking a suggestion fills street, postcode and suburb in one change.
 */
import { View } from 'react-native'
import type { LayoutProps } from '../form/addressForm'
import { AutoSuggestDeliveryAddress } from '../form/AutoSuggestDeliveryAddress'
import { DeliveryAddressContainer } from '../form/DeliveryAddressContainer'
import { formatStreetNameBE } from '../form/displayFormats'
import { beInputsConfig, getAddressConfig, isValidBEAddress } from '../form/inputsConfigs'
import { styles } from '../form/styles'
import { useSuggestingForm } from '../form/useSuggestingForm'

const input = getAddressConfig(beInputsConfig)

/** The chosen street brings its postcode and suburb along. */
export function DeliveryAddressBELayout(props: LayoutProps) {
  // The first argument of change is the text to show, the second what the address takes. Typing
  // sends null for all three parts, or the postcode of an earlier street could stay beside a new
  // one.
  const { change, suggestingField, plainFields } = useSuggestingForm(props, isValidBEAddress)

  return (
    <View style={styles.addressContainer}>
      <AutoSuggestDeliveryAddress
        {...suggestingField(input('streetName'))}
        type="street"
        suggestionFormatter={formatStreetNameBE}
        onChangeText={() => (text) =>
          change({ streetName: text }, { streetName: null, postCode: null, suburb: null })
        }
        onSelectItem={(_code, { name, postCode, suburb }, text) =>
          change({ streetName: text }, { streetName: name, postCode, suburb })
        }
      />
      <DeliveryAddressContainer {...plainFields} inputsConfig={[input('streetNo'), input('unitNo')]} />
    </View>
  )
}
