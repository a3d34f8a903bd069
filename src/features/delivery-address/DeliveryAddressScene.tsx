/*
 * Holds the manual address form and hands it to the layout for the customer's country. One state
 * keeps the texts as typed, the tidied address and its validity together, so they change in the
 * same render. Layouts merge an edit through onChangeAddress or start over through onReset. The
 * button and the keyboard's submit key both end in onActionClick, which passes a valid address to
 * the results route.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { CountryToggle } from '#/components/market/CountryToggle'
import { Screen } from '#/components/screen/Screen'
import { useArrival } from '#/features/order-start/start/useArrival'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppDispatch } from '#/state/hooks'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { clampFontScale } from '#/theme/useThemeParams'
import { TESTID_PREFIX, type LayoutProps, type ManualDeliveryAddress } from './form/addressForm'
import { tidyAddress } from './form/tidyAddress'
import { DeliveryAddressBELayout } from './layouts/DeliveryAddressBELayout'
import { DeliveryAddressFRLayout } from './layouts/DeliveryAddressFRLayout'
import { DeliveryAddressJPLayout } from './layouts/DeliveryAddressJPLayout'
import { DeliveryAddressMyLayout } from './layouts/DeliveryAddressMyLayout'
import { DeliveryAddressSGLayout } from './layouts/DeliveryAddressSGLayout'
import {
  DeliveryAddressANZLayout,
  DeliveryAddressDELayout,
  DeliveryAddressNLLayout,
} from './layouts/plainLayouts'
import { selectDelivery } from './selectDelivery'

/**
 * Serves as the first value of both the texts and the address. Updates spread it into new objects,
 * so this shared constant is not changed.
 */
const BLANK_ADDRESS: ManualDeliveryAddress = {
  unitNo: '',
  streetNo: '',
  streetName: '',
  suburb: '',
  postCode: '',
  state: '',
}

/** Their layouts search by postcode, with a button of their own. */
const POSTCODE_FIRST_MARKETS = ['JP', 'SG']

export function DeliveryAddressScene() {
  return (
    <Screen screenName={TESTID_PREFIX} screenClass={`${TESTID_PREFIX}-scene`} scroll>
      <AddressSceneContainer />
    </Screen>
  )
}

function AddressSceneContainer() {
  const { t } = useTranslation(TESTID_PREFIX)
  const styles = useStyles()
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { COUNTRY } = useCountryConfig()
  const { reportFallBackAddressSearchAddressSearched } = useReportAutoCompleteDelivery()
  // A blank form starts out invalid, so nothing can be searched until a layout has reported
  // something valid.
  const [form, setForm] = useState({ typed: BLANK_ADDRESS, address: BLANK_ADDRESS, isValid: false })
  const { address } = form

  useArrival(() => dispatch(selectDelivery()))

  function onActionClick() {
    // The button only looks disabled and can still be pressed, and the keyboard's submit key comes
    // here too, so this check is what stops an incomplete address.
    if (!form.isValid) return
    Keyboard.dismiss()
    reportFallBackAddressSearchAddressSearched(address)
    navigation.navigate('addressSearchResults', { address })
  }

  const layout: LayoutProps = {
    typed: form.typed,
    address,
    // The third argument defaults to the tidied edit: a Dutch postCode typed as '1012 AB' stays so
    // in typed and becomes '1012AB' in address. A layout passes its own change when the address to
    // search differs from the text, as with a suggestion spelled the backend's way.
    onChangeAddress: (typed, isValid, change = tidyAddress(typed)) =>
      setForm((held) => {
        // Built on the held state and not on the last render, so several edits in one go, as from
        // autofill, all survive. Validity is judged on the merged address, since one field cannot
        // tell whether the rest is complete.
        const changed = { ...held.address, ...change }
        return { typed: { ...held.typed, ...typed }, address: changed, isValid: isValid(changed) }
      }),
    // Replaces the texts and the address instead of merging, so no earlier edit stays behind. Here
    // isValid is the result itself, where onChangeAddress takes a function.
    onReset: (typed, isValid) => setForm({ typed, address: tidyAddress(typed), isValid }),
    onSubmitEditing: onActionClick,
  }

  return (
    <>
      <CountryToggle
        NL={<DeliveryAddressNLLayout {...layout} />}
        DE={<DeliveryAddressDELayout {...layout} />}
        JP={<DeliveryAddressJPLayout {...layout} />}
        SG={<DeliveryAddressSGLayout {...layout} />}
        BE={<DeliveryAddressBELayout {...layout} />}
        FR={<DeliveryAddressFRLayout {...layout} />}
        MY={<DeliveryAddressMyLayout {...layout} />}
        default={<DeliveryAddressANZLayout {...layout} />}
      />
      {!POSTCODE_FIRST_MARKETS.includes(COUNTRY) && (
        <ActionButton
          testID={`${TESTID_PREFIX}.startOrder`}
          text={t('Find Address')}
          textFontWeight="bold"
          onPress={onActionClick}
          containerStyle={[styles.button, !form.isValid && styles.inertButton]}
        />
      )}
    </>
  )
}

const useStyles = createUseThemedStyles(({ colours }, _props, { fontScale }) => ({
  button: { height: 50 * clampFontScale(fontScale), margin: 10 },
  inertButton: { backgroundColor: colours.disabled },
}))
