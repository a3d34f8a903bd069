/*
 * Looks up the chomes of an address's postcode and offers them as a list to tap. The postcode goes
 * from the address's attributes into useChomeLines, and the lines that come back decide alone what
 * the card shows: undefined means loading, an empty array means an error, and a filled one gives
 * the rows. A tapped row is passed whole to the results screen as a route parameter.
 */
import { useNavigation } from '@react-navigation/native'
import noop from 'lodash/noop'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { AddressList } from '#/components/address-list/AddressList'
import { GenericCard } from '#/components/cards/GenericCard'
import { GenericCardTitle } from '#/components/cards/GenericCardTitle'
import { SearchResultsContainer } from '#/features/delivery-address/results/SearchResultsContainer'
import type { ChomeLine } from '#/features/delivery-address/routeParams'
import { selectDelivery } from '#/features/delivery-address/selectDelivery'
import { getAttributeValue, type Address } from '#/packages/address-feature/core/address'
import { AddressAttributeNames } from '#/packages/address-feature/core/addressAttributeNames'
import { useLoadEffect } from '#/packages/address-feature/core/useLoadEffect'
import { useDeliveryAddressSearchChome } from '#/packages/address-feature/delivery-search/cards/useDeliveryAddressSearchChome'
import { Divider } from '#/packages/ubo-ux'
import { useAppDispatch } from '#/state/hooks'

const TEST_ID = 'chome-list-container'

/**
 * A missing address gives undefined, without a look at its attributes.
 */
const extractPostalCode = (address?: Address) =>
  address && getAttributeValue(address.attributes, AddressAttributeNames.Postcode)

/** Nothing until the first answer, and no rows when the lookup failed. */
function useChomeLines(postCode: string | undefined): ChomeLine[] | undefined {
  const { getAddressByPostCode } = useDeliveryAddressSearchChome()
  const [lines, setLines] = useState<ChomeLine[]>()

  // Each address is split in two: its display text becomes the name of the row, and everything
  // else travels along in additionalData. The uid is the position in the answer, so three
  // addresses get 0, 1 and 2, and it tells rows apart only within one list. An answer without
  // addresses is treated as an empty list, which the card shows as an error.
  useLoadEffect(
    postCode,
    (code) => (code ? getAddressByPostCode(code) : undefined),
    ({ addresses = [] }) =>
      setLines(
        addresses.map(({ displayAddress: name, ...additionalData }, uid) => ({
          name,
          uid,
          suffix: 'caret',
          additionalData,
        })),
      ),
    noop,
  )

  return lines
}

/** The districts of a Japanese postcode, as another way on than typing the address. */
export function ChomeListContainer({ deliveryAddress }: { deliveryAddress?: Address }) {
  const { t } = useTranslation('delivery-address')
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const postCode = extractPostalCode(deliveryAddress)
  const lines = useChomeLines(postCode)

  // Delivery is selected before the screen changes, so the dispatch comes ahead of the navigation.
  function onAddressPress(chome: ChomeLine) {
    dispatch(selectDelivery())
    navigation.navigate('addressSearchResults', { chome })
  }

  return (
    <>
      <Divider label={t('orSelectYourChome', 'Or Select Your Chome')} />
      <GenericCard testID={`${TEST_ID}.card`}>
        <GenericCardTitle testID={`${TEST_ID}.title`} title={t('PostCodeChomeListTitle')} />
        <SearchResultsContainer
          data={lines ?? []}
          loading={!lines}
          hasError={lines?.length === 0}
          rawAddress={{ postCode }}
        >
          <AddressList
            testID={`${TEST_ID}.address-list`}
            addresses={lines ?? []}
            scrollEnabled={false}
            swapNameAndAddress
            onPress={onAddressPress}
          />
        </SearchResultsContainer>
      </GenericCard>
    </>
  )
}
