import { useTranslation } from 'react-i18next'
import { Text, useWindowDimensions, View, type StyleProp, type TextStyle } from 'react-native'
import { createUseStyles, Tooltip } from '#/packages/ubo-ux'
import { RecentOrderLocationListItem } from './RecentOrderLocationListItem'
import type { QuickStartOrder } from './useQuickStartOrder'

const TOOLTIP_SHARE_OF_WINDOW = 0.7

type Props = { quickStart: QuickStartOrder; titleStyle: StyleProp<TextStyle> }

export function QuickStartBlock({ quickStart, titleStyle }: Props) {
  const { t } = useTranslation('home')
  const styles = useStyles()
  const { width } = useWindowDimensions()
  const { lastDeliveryAddress, lastPickupAddress, quickStartTooltip } = quickStart

  return (
    <View testID="home-page-quick-start-container" style={styles.block}>
      <Text role="heading" style={titleStyle}>
        {t('HomepageQuickStartTitle')}
      </Text>
      <Tooltip
        type="tail"
        trackingId="home_quickstart-view-tooltip"
        content={t('HomepageQuickStartToolTipMessage')}
        width={width * TOOLTIP_SHARE_OF_WINDOW}
        visible={quickStartTooltip.showHomePageQuickStartTooltip}
        onClose={() => quickStartTooltip.setShowHomePageQuickStartTooltip(false)}
      >
        <View style={styles.rows}>
          {lastDeliveryAddress !== '' && (
            <RecentOrderLocationListItem
              testID="home-page-quick-start-delivery"
              label={t('HomepageDeliveryTo')}
              text={lastDeliveryAddress}
              media="electric-moped-custom"
              backgroundColor="brandAlt"
              onPress={quickStart.quickStartDelivery}
            />
          )}
          {lastPickupAddress !== '' && (
            <RecentOrderLocationListItem
              testID="home-page-quick-start-pickup"
              label={t('HomepagePickUpFrom')}
              text={lastPickupAddress}
              media="store"
              backgroundColor="brand"
              onPress={quickStart.quickStartPickup}
            />
          )}
        </View>
      </Tooltip>
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  block: { gap: size[300], marginBottom: size[200] },
  rows: { gap: size[300] },
}))
