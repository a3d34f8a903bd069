/*
 * Turns an error code into what a panel needs: texts, icon, buttons and the place where it is
 * shown. getErrorPanelForError looks the code up in PANELS and runs the builder it finds, or
 * genericFailure when there is none. The builders spread inputPanel or placePanel first and then
 * add or replace fields, so the order within each object matters. Texts are translated when a
 * builder runs, with the translator from the context.
 */
import type { TFunction } from 'i18next'
import { AddressAttributeValidationErrorCode, AddressSearchErrorCodes } from '../../core/addressErrorCodes'
import { DeliveryAddressErrorCodes } from '../deliverySearchErrorCodes'
import { type DeliverySearchIcon, DeliverySearchIcons } from '../deliverySearchIcons'
import type { DeliverySearchActionButton } from '../deliverySearchTypes'
import type { DeliverySearchError } from '../useDeliverySearchError'
import { type FallbackContext, getFallbackSearchButton } from './fallbackSearch'

/** Under the search box, or in the action area at the bottom. */
export type ErrorPlace = 'DeliveryAddressSearch' | 'ConfirmAddress'

/**
 * ComponentDisplayError decides which of the two places shows the panel. The builders below fill
 * adjustPinMessage and closeButton just for the map view, so a reader must cope with their
 * absence.
 */
export type DeliverySearchErrorDisplay = {
  title: string
  message: string
  icon: DeliverySearchIcon
  iconStyle: { width: string; height: string }
  adjustPinMessage?: string
  leftButton?: DeliverySearchActionButton
  rightButton?: DeliverySearchActionButton
  closeButton?: { onPress: () => void }
  ComponentDisplayError: ErrorPlace
  mediaDisplayErrorProps: typeof ERROR_MEDIA
}

type PanelContext = FallbackContext & { isWeb: boolean; error: DeliverySearchError }
type PanelBuilder = (context: PanelContext) => DeliverySearchErrorDisplay

/** @public */
export const adjustPinMessageWeb =
  'To adjust the location press and hold the pin, then drag it to your delivery location.'
/** @public */
export const adjustPinMessageApp = 'Touch location on map to change delivery location'

const ERROR_MEDIA = { mediaIcon: 'location-off', mediaFilled: false, mediaColor: 'brandAlt' } as const
/**
 * Defaults shared by all panels. A builder can replace them after the spread, as outOfArea does
 * with its icon size of 50 by 50.
 */
const ANY_PANEL = { iconStyle: { width: '30', height: '30' }, mediaDisplayErrorProps: ERROR_MEDIA }

/** @public */
export function getPickupButton({ t, navigationAction }: FallbackContext): DeliverySearchActionButton {
  return {
    buttonStyle: 'AlternativeAction',
    text: t('AddressSearchButtonPickup'),
    onPress: () => navigationAction('NavigatePickupSearch'),
  }
}

/** @public */
export function getCloseButton({ viewMode, navigationAction }: FallbackContext) {
  // The list view gets no close button, which the panel shows as an undefined closeButton.
  return viewMode === 'Map' ? { onPress: () => navigationAction('CloseConfirmAction') } : undefined
}

function getAdjustPinMessage({ t, viewMode, isWeb }: PanelContext): string | undefined {
  // Outside the map view there is no pin to adjust, so the hint is left out.
  if (viewMode !== 'Map') return undefined
  return isWeb ? t('AdjustPinMessageWeb', adjustPinMessageWeb) : t('AdjustPinMessageApp', adjustPinMessageApp)
}

/**
 * Turns the attribute names in the reason into a readable list. A reason of street||city is split
 * at the bars, each name is looked up as fieldLabel-street and fieldLabel-city with the bare name
 * as fallback, and the labels are joined by the translated word for or. Without bars the split is
 * at &&, so a single name simply gives its own label. The join adds no spaces, so any around the
 * conjunction must come from its translation.
 */
function describeMissingAttributes(t: TFunction, reason: string | undefined): string {
  if (!reason) return ''
  const [separator, conjunction] = reason.includes('||') ? ['||', t('AttributeMissingOr')] : ['&&', t('And')]
  return reason
    .split(separator)
    .map((name) => t(`fieldLabel-${name}`, name))
    .join(conjunction)
    .trim()
}

/** Something is wrong with what was typed. */
const inputPanel = (context: PanelContext) =>
  ({
    ...ANY_PANEL,
    icon: DeliverySearchIcons.BackspaceIcon,
    rightButton: getFallbackSearchButton(context),
    ComponentDisplayError: 'DeliveryAddressSearch',
  }) as const

/** Something is wrong with the place that was chosen. */
const placePanel = (context: PanelContext) =>
  ({
    ...ANY_PANEL,
    icon: DeliverySearchIcons.NoLocationIcon,
    adjustPinMessage: getAdjustPinMessage(context),
    closeButton: getCloseButton(context),
    ComponentDisplayError: 'ConfirmAddress',
  }) as const

/**
 * Replaces the icon and its size from placePanel and offers pickup as its one action button, since
 * another way of searching would not bring the place into the area.
 */
const outOfArea: PanelBuilder = (context) => ({
  ...placePanel(context),
  title: context.t('AddressSearchOutOfDeliveryArea'),
  message: context.t('AddressSearchOutOfDeliveryAreaSubtitle'),
  icon: DeliverySearchIcons.OutsideDeliveryAreaIcon,
  iconStyle: { width: '50', height: '50' },
  rightButton: getPickupButton(context),
})

/**
 * Serves codes without an entry in PANELS, such as ErrorFetchingDeliveryAddress, and offers both
 * pickup and the fallback search.
 */
const genericFailure: PanelBuilder = (context) => ({
  ...placePanel(context),
  title: context.t('AddressSearchGenericError'),
  message: context.t('AddressSearchGenericErrorSubtitle'),
  leftButton: getPickupButton(context),
  rightButton: getFallbackSearchButton(context),
})

/**
 * Codes from several sets share this table, keyed by their string values. Partial makes a lookup
 * possibly undefined, which obliges the caller to supply a fallback for unknown codes.
 */
const PANELS: Partial<Record<string, PanelBuilder>> = {
  [AddressSearchErrorCodes.InvalidPostalCodeFormat]: (context) => ({
    ...inputPanel(context),
    title: context.t('InvalidPostalCodeErrorTitle', 'Incorrect format'),
    message: context.t('InvalidPostalCodeError', 'Postal code format of 000-0000 or 0000000 is required.'),
  }),
  [AddressSearchErrorCodes.NoPredictionsFound]: (context) => ({
    ...inputPanel(context),
    title: context.t('AddressSearchExcessString'),
    message: context.t('AddressSearchExcessStringSubtitle'),
  }),
  // The text asks the customer to move the pin, whereas the entry for NoAddressFound below just
  // suggests another location. Both offer the same two buttons.
  [DeliveryAddressErrorCodes.NoAddressFoundForLocation]: (context) => ({
    ...placePanel(context),
    title: context.t('DeliveryAddressSearchNotMatchRadiusTitle', 'No Address Found'),
    message: context.t(
      'DeliveryAddressSearchNotMatchRadiusTitleSubtitle',
      'It looks the location selected is not a valid address. Please try another address by moving the pin.',
    ),
    leftButton: getFallbackSearchButton(context),
    rightButton: getPickupButton(context),
  }),
  [DeliveryAddressErrorCodes.NoAddressFound]: (context) => ({
    ...placePanel(context),
    title: context.t('DeliveryAddressSearchNoResultsTitle', 'No Address Found'),
    message: context.t('DeliveryAddressSearchNoResultsSubTitle', 'Please try another location.'),
    leftButton: getFallbackSearchButton(context),
    rightButton: getPickupButton(context),
  }),
  [DeliveryAddressErrorCodes.ManualStreetNumberNotFound]: (context) => ({
    ...placePanel(context),
    title: context.t('AddressSearchUserManualCorrectionError', 'Street number not recognized'),
    message: context.t(
      'AddressSearchUserManualCorrectionErrorSubtitle',
      'Try searching again, or switch to manual search to continue.',
    ),
    rightButton: getFallbackSearchButton(context),
  }),
  // The reason of the error names the missing attributes and fills the missingComponent
  // placeholder. The last field must stay after the spread: it replaces the place set by
  // placePanel, so that in the list view the panel appears under the search box.
  [AddressAttributeValidationErrorCode.MissingRequiredAddressAttribute]: (context) => ({
    ...placePanel(context),
    title: context.t('AddressSearchMissingComponentString', 'Address is incomplete'),
    message: context.t(
      'AddressSearchMissingComponentStringSubtitle',
      'It looks like the address selected is not a complete address. Please try another address that includes {{missingComponent}}.',
      { missingComponent: describeMissingAttributes(context.t, context.error.reason) },
    ),
    rightButton: getFallbackSearchButton(context),
    ComponentDisplayError: context.viewMode === 'Map' ? 'ConfirmAddress' : 'DeliveryAddressSearch',
  }),
  [DeliveryAddressErrorCodes.OutOfDeliveryArea]: outOfArea,
  [DeliveryAddressErrorCodes.UnsafeArea]: outOfArea,
}

/**
 * The error is added to the context because a builder may need its reason, as the one for missing
 * attributes does. The platform matters just for the wording of the pin hint: windows and macos
 * get the same text as web, and other platforms get the app text.
 */
export function getErrorPanelForError(
  error: DeliverySearchError,
  platform: string,
  context: FallbackContext,
): DeliverySearchErrorDisplay {
  const build = PANELS[error.errorCode] ?? genericFailure
  return build({ ...context, error, isWeb: ['web', 'windows', 'macos'].includes(platform) })
}
