/*
 * Asks for the rest of an address before it is confirmed, and for a Japanese address also offers
 * the chomes of its postcode. The fields and the button work through one hook and the chome list
 * through another. A picked chome is not applied here but passed up through `onChomeSelect`, and
 * the parent then supplies the changed address.
 */
import { View } from 'react-native'
import { Button, createUseStyles, Notification } from '#/packages/ubo-ux'
import { AddressInfoComponent } from '../../components/AddressInfoComponent'
import { PreConfirmAddressFieldsContainer } from '../../fields/PreConfirmAddressFieldsContainer'
import { useDetectPlatform } from '../../host/useDetectPlatform'
import { ScrollArea } from '../ScrollArea'
import { ChomeOptionList } from './ChomeOptionList'
import { type ChomeOption, hasChomes, useDeliveryAddressChome } from './useDeliveryAddressChome'
import { type PreConfirmProps, usePreConfirmAddressComponent } from './usePreConfirmAddressComponent'

type Props = PreConfirmProps & {
  testID: string
  postCode?: string
  /**
   * Without it, pressing a chome does nothing.
   */
  onChomeSelect?: (option: ChomeOption) => void
}

/**
 * Beyond this height the content scrolls inside the area. On other platforms the style is `false`,
 * which React Native ignores.
 */
const WEB_MAX_HEIGHT = 500

export function PreConfirmAddressCard({ testID, postCode, onChomeSelect, ...search }: Props) {
  const card = usePreConfirmAddressComponent(search)
  const offersChomes = hasChomes(search.deliveryAddress)
  // Hooks can't be called conditionally, so this one also runs where no chomes are offered.
  // Leaving out the postcode is what keeps it from sending a request there.
  const chomes = useDeliveryAddressChome({ postCode: offersChomes ? postCode : undefined })
  const { platform } = useDetectPlatform()
  const styles = useStyles()

  // The button waits for `card.isLoading`, not for the loading of the chomes, so the customer can
  // type the rest of the address and confirm it while the list is still on its way.
  return (
    <ScrollArea style={platform === 'web' && styles.onWeb}>
      <AddressInfoComponent address={card.deliveryAddress} testID={`${testID}.info`} />
      <View style={styles.form}>
        <PreConfirmAddressFieldsContainer
          deliveryAddress={card.deliveryAddress}
          onAddressFieldsChange={card.onAddressFieldsChange}
        />
        <Button
          trackingId="store-confirm-address"
          testID={`${testID}.button`}
          type="primary"
          size="medium"
          label={card.preConfirmAddressButtonLabel}
          disabled={card.isLoading || !card.confirmButtonEnabled}
          onPress={card.onConfirmDeliveryAddress}
        />
        {!card.shouldHideElementsDueToError && (
          <Notification
            type="info"
            trackingId="preconfirm-notify-info"
            label={card.preConfirmInfoPlaceholderLabel}
          />
        )}
      </View>
      {offersChomes && (
        <ChomeOptionList
          {...chomes}
          testID={`${testID}.delivery-address-chome-component`}
          onSelectChome={(option) => onChomeSelect?.(option)}
        />
      )}
    </ScrollArea>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  onWeb: { maxHeight: WEB_MAX_HEIGHT },
  form: { gap: size[300], padding: size[400], paddingTop: size[100] },
}))
