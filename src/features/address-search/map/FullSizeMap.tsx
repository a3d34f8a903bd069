import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { MapView } from '#/platform/map/sdk'
import type { MapViewProps } from '#/platform/map/types'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { defaultMapRegionByCountry } from './defaultMapRegionByCountry'

/** A map of the market that lies behind all else in its parent, down to the edge of the screen. */
export function FullSizeMap(
  props: Pick<MapViewProps, 'ref' | 'testID' | 'onReady' | 'onPress' | 'children'>,
) {
  const { t } = useTranslation('delivery-address')
  const { COUNTRY } = useCountryConfig()
  const { bottom } = useSafeAreaInsets()

  return (
    <MapView
      {...props}
      aria-label={t('DeliveryMapLabel', 'Map')}
      initialRegion={defaultMapRegionByCountry[COUNTRY]}
      style={[StyleSheet.absoluteFill, { bottom: -bottom }]}
    />
  )
}
