/*
 * Draws a market's form from its table of inputs, row by row. Each input gets its own check for
 * its own text, while every change goes up as a one-field patch along with the check for the whole
 * address. The container keeps no state: the texts come from typed, and the parent applies the
 * patch.
 */
import castArray from 'lodash/castArray'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import {
  ROW_TEST_ID,
  TESTID_PREFIX,
  type AddressFieldCode,
  type AddressInputConfig,
  type LayoutProps,
  type ManualDeliveryAddress,
} from './addressForm'
import { DeliveryAddressInput } from './DeliveryAddressInput'
import { styles } from './styles'

type Props = Pick<LayoutProps, 'typed' | 'onChangeAddress'> & {
  /** Top to bottom; the inputs of a nested list share a row. */
  inputsConfig: (AddressInputConfig | AddressInputConfig[])[]
  isValidAddress: (address: ManualDeliveryAddress) => boolean
  onSubmitEditing?: () => void
  onFocus?: (code: AddressFieldCode) => void
  testID?: string
  rowTestID?: string
}

/** Turns a market's table into plain inputs, and judges the whole address at every keystroke. */
export function DeliveryAddressContainer(props: Props) {
  const { typed, inputsConfig, onChangeAddress, isValidAddress, onSubmitEditing, onFocus } = props
  const { testID = TESTID_PREFIX, rowTestID = ROW_TEST_ID } = props
  const { t } = useTranslation('delivery-address')

  // Hands over the check itself and not its result, because typed may be out of date when several
  // fields change at once.
  const changeField = (code: AddressFieldCode) => (text: string) =>
    onChangeAddress({ [code]: text }, isValidAddress)

  // A lone input becomes a row of one, so [[unitNo, streetNo], [streetName]] and [[unitNo,
  // streetNo], streetName] draw the same. The first code of a row is its key, so no two rows may
  // start with the same field.
  return inputsConfig
    .map((entry) => castArray(entry))
    .map((row) => (
      <View key={row[0]?.code} testID={rowTestID} style={styles.row}>
        {row.map((input) => (
          <DeliveryAddressInput
            key={input.code}
            {...input}
            testID={testID}
            placeholder={t(input.placeholder)}
            value={typed[input.code]}
            validationFunction={input.validate}
            onChangeText={changeField}
            onSubmitEditing={onSubmitEditing}
            onFocus={() => onFocus?.(input.code)}
          />
        ))}
      </View>
    ))
}
