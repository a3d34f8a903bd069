import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import type { OrderingTimeSlots } from '#/packages/address-feature/core/orderRecords'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { joinStoreTexts, STATUS_COLORS } from '#/packages/address-feature/order-time/storeStatusTexts'
import { createUseStyles, ListItem } from '#/packages/ubo-ux'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useStoreDetails } from './useStoreDetails'

type Props = {
  serviceMethod: ServiceMethod
  store: StoreRecord | undefined
  openingHours: OrderingTimeSlots | undefined
  onChange: () => void
}

export function StoreCard({ serviceMethod, store, openingHours, onChange }: Props) {
  const { t } = useTranslation('timed-order')
  const { locale } = useLanguage()
  const styles = useStyles()
  const details = useStoreDetails(serviceMethod, store, openingHours, t, locale)
  const isDelivery = serviceMethod === 'Delivery'
  const canChange = useFeatureBool('ShowAlternativeDeliveryStores') && isDelivery

  return (
    <View style={styles.card}>
      <ListItem
        trackingId="order_time-select-alternative_store"
        loading={!store}
        label={details.storeInformation}
        media={isDelivery ? 'electric-moped-custom' : 'store'}
        mediaColor={isDelivery ? 'brandAlt' : 'brand'}
        mediaFilled
        text={isDelivery ? undefined : details.storeAddress}
        supportText={joinStoreTexts(details)}
        supportTextColor={details.storeStatusMessage && STATUS_COLORS[details.storeStatusMessage.theme]}
        accessibilityRole="group"
        control={canChange ? 'action' : undefined}
        actionLabel={t('AlternativeStoreChange', { defaultValue: 'Change' })}
        onPress={canChange ? onChange : undefined}
      />
    </View>
  )
}

const useStyles = createUseStyles(({ borders, colors, shadows }) => ({
  card: { ...shadows.sm, borderRadius: borders.radius.lg, backgroundColor: colors.surface.primary },
}))
