/*
 * Shows where the last order went, as a delivery or a pickup card. The delivery card has its
 * address in the record, while the pickup card has only a store number and must load the store for
 * its name. With no usable record, nothing is drawn.
 */
import { useEffect, useEffectEvent } from 'react'
import { View } from 'react-native'
import { createUseStyles, useTheme } from '#/packages/ubo-ux'
import { InfoComponent } from '../components/InfoComponent'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage, useStoreSelect, useTranslation } from '../contexts/AddressFeatureContext'
import type { DisplayAddress } from '../core/address'
import { joinPresent } from '../core/addressText'
import type { LastOrderDetails } from '../core/orderRecords'
import { getFormattedStoreName } from '../formatting/orderTexts'

const TEST_ID = 'confirm-order-details'

/**
 * The method and its place must both be there: a delivery without a display address, or a pickup
 * without a store number, gives no card.
 */
function cardFor({ lastServiceMethod, deliveryAddress, storeNo }: LastOrderDetails) {
  if (lastServiceMethod === 'Delivery' && deliveryAddress?.displayAddress) {
    return <DeliveryConfirmOrderDetails displayAddress={deliveryAddress.displayAddress} />
  }
  return lastServiceMethod === 'Pickup' && storeNo ? <PickupConfirmOrderDetails storeNo={storeNo} /> : null
}

export function ConfirmOrderDetails() {
  const styles = useStyles()
  // Called as a function and not rendered as a component, so that a missing card shows up as null
  // here and the padded box is left out. The empty object stands for a customer without a last
  // order.
  const card = cardFor(useCustomer().lastOrderDetails ?? {})
  if (!card) return null

  return (
    <View testID="confirm-order-details-content" style={styles.card}>
      {card}
    </View>
  )
}

function DeliveryConfirmOrderDetails({ displayAddress }: { displayAddress: DisplayAddress }) {
  const { t } = useTranslation('delivery-address')
  const { colors } = useTheme()

  return (
    <InfoComponent
      testID={TEST_ID}
      iconProps={{ name: 'electric-moped-custom', color: colors.fill.brandAlt, circleIcon: true }}
      title={t('DeliveryTitle-ConfirmOrderDetails', { defaultValue: 'Delivery ASAP to' })}
      subtitle={joinPresent(' ', displayAddress.title, displayAddress.subtitle).trim()}
    />
  )
}

function PickupConfirmOrderDetails({ storeNo }: { storeNo: number }) {
  const { t } = useTranslation(['timed-order', 'store-search'])
  const { colors } = useTheme()
  const { language } = useLanguage()
  const { getStore, store, isLoading } = useStoreSelect()

  // The effect event calls the latest `getStore` without making it a dependency. The store is
  // loaded again only for another number or language, not because the function was created anew.
  // `void` keeps the effect from returning the call's result, which React would take for a
  // cleanup.
  const loadStore = useEffectEvent(getStore)
  useEffect(() => void loadStore(storeNo, undefined, undefined, language), [storeNo, language])

  // Covers the first render as well, when nothing is loading yet and no store is there. A store
  // without a name stays hidden, as the name is all the card has to show.
  if (isLoading || !store?.media?.name) return null

  return (
    <InfoComponent
      testID={TEST_ID}
      iconProps={{ name: 'store', color: colors.fill.brand, circleIcon: true, filled: true }}
      title={t('store-search:PickupTitle-ConfirmOrderDetails', { defaultValue: 'Pick Up ASAP from' })}
      subtitle={getFormattedStoreName(t, store.media.name)}
    />
  )
}

const useStyles = createUseStyles(({ size }) => ({
  card: { paddingHorizontal: size[400], paddingTop: size[600], paddingBottom: size[200] },
}))
