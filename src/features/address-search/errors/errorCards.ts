/*
 * Maps an error code to the texts, icon and button type of its card. The branches are tried from
 * top to bottom and the first match wins, with a generic card at the end for codes that match
 * none. Two codes are matched by their beginning, the others in full.
 */
import type { TFunction } from 'i18next'
import type { SvgIconName } from '#/components/icons/svgIcons'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import {
  ERROR_INVALID_GOOGLE_ADDRESS_COMPONENT,
  ERROR_NO_CLOSEST_GEO_CODED_LOCATION,
  ERROR_NO_RESULTS_DELIVERY,
  ERROR_NO_RESULTS_PICKUP,
  ERROR_OUT_OF_DELIVERY_AREA,
  ERROR_SERVER_ERROR_PICKUP,
  ERROR_UNSAFE_AREA,
} from '#/packages/address-feature/core/searchErrorTexts'
import type { AddressSearchButtonType } from './AddressSearchButton'

export const ERROR_USER_ADDRESS_MANUAL_CORRECTION_FAILED = 'UserAddressManualCorrectionFailed'

type ErrorCard = { title: string; subtitle: string; icon: SvgIconName; button?: AddressSearchButtonType }

/** The card for a code in any letter case. `t` is of the "delivery-address" namespace. */
export function errorCardFor(errorCode: string, serviceMethod: ServiceMethod, t: TFunction): ErrorCard {
  const code = errorCode.toLowerCase()
  const is = (other: string) => code === other.toLowerCase()
  const startsWith = (other: string) => code.startsWith(other.toLowerCase())
  // Undefined outside delivery, which leaves the cards that use it without a button.
  const defaultButton = serviceMethod === 'Delivery' ? 'ManualDelivery' : undefined

  // The missing part follows the first colon: "invalidgoogleaddresscomponent:street number:more"
  // gives "street number", and a code without a colon gives an empty text. It is cut from the
  // lower-cased code, so the sentence shows it in small letters. Escaping is off because native
  // text would show HTML entities literally.
  if (startsWith(ERROR_INVALID_GOOGLE_ADDRESS_COMPONENT))
    return {
      title: t('AddressSearchMissingComponentString', 'Address is incomplete'),
      subtitle: t(
        'AddressSearchMissingComponentStringSubtitle',
        'It looks like the address selected is not a complete address. Please try another address that includes {{missingComponent}}.',
        { missingComponent: code.split(':')[1] ?? '', interpolation: { escapeValue: false } },
      ),
      icon: 'noLocationIcon',
      button: defaultButton,
    }
  if (startsWith(ERROR_NO_CLOSEST_GEO_CODED_LOCATION))
    return {
      title: t('DeliveryAddressSearchNotMatchRadiusTitle', 'No Address Found'),
      subtitle: t(
        'DeliveryAddressSearchNotMatchRadiusTitleSubtitle',
        'It looks the location selected is not a valid address. Please try another address by moving the pin.',
      ),
      icon: 'noLocationIcon',
      button: defaultButton,
    }
  // The way out is pickup, whatever the service method.
  if (is(ERROR_OUT_OF_DELIVERY_AREA) || is(ERROR_UNSAFE_AREA))
    return {
      title: t('AddressSearchOutOfDeliveryArea'),
      subtitle: t('AddressSearchOutOfDeliveryAreaSubtitle'),
      icon: 'outsideDeliveryAreaIcon',
      button: 'ManualPickup',
    }
  // Both codes share their texts but not their button. The delivery code offers manual entry even
  // if `serviceMethod` says otherwise; the pickup code does so only when it is "Delivery".
  if (is(ERROR_NO_RESULTS_DELIVERY) || is(ERROR_NO_RESULTS_PICKUP))
    return {
      title: t('AddressSearchExcessString'),
      subtitle: t('AddressSearchExcessStringSubtitle'),
      icon: 'backspaceIcon',
      button: is(ERROR_NO_RESULTS_DELIVERY) ? 'ManualDelivery' : defaultButton,
    }
  if (is(ERROR_USER_ADDRESS_MANUAL_CORRECTION_FAILED))
    return {
      title: t('AddressSearchUserManualCorrectionError', 'Street number not recognized'),
      subtitle: t(
        'AddressSearchUserManualCorrectionErrorSubtitle',
        'Try searching again, or switch to manual search to continue.',
      ),
      icon: 'noLocationIcon',
      button: 'ManualDelivery',
    }
  // Server errors end here together with unknown codes. Only the pickup server error offers a
  // retry, so a caller that can show it should pass a handler for that button.
  return {
    title: t('AddressSearchGenericError'),
    subtitle: t('AddressSearchGenericErrorSubtitle'),
    icon: 'noLocationIcon',
    button: is(ERROR_SERVER_ERROR_PICKUP) ? 'Retry' : 'ManualDelivery',
  }
}
