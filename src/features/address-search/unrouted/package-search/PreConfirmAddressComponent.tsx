/*
 * Draws a card, collapsed at first, with the address known so far, the fields for its first
 * details, a note, a possible error and the button to go on. Two hooks work from the same search
 * props: one drives the title, the fields, the note and the button, the other picks the error for
 * this place. Changed fields go to the first hook, which in turn enables the button.
 */
import { Text } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import type { ConfirmActionProps } from '#/packages/address-feature/delivery-search/cards/useConfirmDeliverySearchActionContainer'
import { usePreConfirmAddressComponent } from '#/packages/address-feature/delivery-search/cards/usePreConfirmAddressComponent'
import { useDeliveryAddressSearchErrorsContainer } from '#/packages/address-feature/delivery-search/errors/useDeliveryAddressSearchErrorsContainer'
import { PreConfirmAddressFieldsContainer } from '#/packages/address-feature/fields/PreConfirmAddressFieldsContainer'
import { ListItem } from '#/packages/ubo-ux'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { AddressInfoComponent } from './AddressInfoComponent'

/** Asks for the first details of an address of which only the postcode or the street is known. */
export function PreConfirmAddressComponent({ testID, ...search }: ConfirmActionProps & { testID: string }) {
  const card = usePreConfirmAddressComponent(search)
  // The error hook is used directly, and not through DeliveryAddressErrorContainer, because the
  // error is drawn here as a list item inside the card, without its action buttons. The place is
  // named after the spread, so it wins over a currentComponent among the search props.
  const { errorToDisplay: panel } = useDeliveryAddressSearchErrorsContainer({
    ...search,
    currentComponent: 'ConfirmAddress',
  })
  const styles = useStyles()

  // The note and the error item follow separate conditions: the note goes by the flag of the card
  // hook, the item by whether the error hook returned something. The button is drawn in either
  // case, and only its disabled and loading states change.
  return (
    <CollapsableTitledCard
      testID={testID}
      primaryTitle={card.preConfirmAddressTitle}
      startCollapsed
      style={styles.card}
      containerStyle={styles.body}
    >
      <AddressInfoComponent testID={`${testID}.info`} address={search.deliveryAddress} />
      <PreConfirmAddressFieldsContainer
        deliveryAddress={search.deliveryAddress}
        onAddressFieldsChange={card.onAddressFieldsChange}
      />
      {!card.shouldHideElementsDueToError && (
        <Text testID={`${testID}.infoPlaceholder`} style={styles.note}>
          {card.preConfirmInfoPlaceholderLabel}
        </Text>
      )}
      {panel && (
        <ListItem
          trackingId="address-view-error"
          testID={`${testID}.address-error`}
          accessibilityRole="alert"
          media={panel.mediaDisplayErrorProps.mediaIcon}
          mediaFilled={panel.mediaDisplayErrorProps.mediaFilled}
          mediaColor={panel.mediaDisplayErrorProps.mediaColor}
          label={panel.title}
          text={panel.message}
          active={false}
        />
      )}
      <ActionButton
        testID={`${testID}.button`}
        text={card.preConfirmAddressButtonLabel}
        loading={card.isLoading}
        disabled={!card.confirmButtonEnabled}
        onPress={card.onConfirmDeliveryAddress}
      />
    </CollapsableTitledCard>
  )
}

/**
 * The outer margins are set to zero because DeliverySearchActionPreConfirmContainer already spaces
 * its cards by gap and padding.
 */
const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  card: { marginHorizontal: 0, marginVertical: 0 },
  body: { gap: spacing.large, paddingHorizontal: spacing.extraLarge },
  note: { ...textStyle(fontSizes.description).text, color: colours.darkGrey },
}))
