import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Spinner } from '#/components/notices/Spinner'
import { Screen } from '#/components/screen/Screen'
import { flattenLegendMedia } from '#/ordering/menu/flattenLegendMedia'
import { TopBarPage } from '#/packages/ubo-ux'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { openUrl } from '#/services/outside-links/openUrl'
import { useAppSelector } from '#/state/hooks'
import { selectHeaderAtChosenTime } from '#/state/selectors/orderSelectors'
import { addColorHexAlpha, colours } from '#/theme/colours'
import { useHardUpsell } from './place-order/useHardUpsell'
import { UpsellGrid } from './upsell-grid/UpsellGrid'

/** The last offer of add-ons before payment. */
export function HardUpsell() {
  const { t } = useTranslation('basket')
  const navigation = useNavigation()
  const { WEB_UBO_URL } = useCountryConfig()
  const { items, isPricing, addAndContinue, skip } = useHardUpsell()
  const { storeNo = 0, serviceMethod = 'Pickup', time } = useAppSelector(selectHeaderAtChosenTime) ?? {}
  const menuItems = useAppSelector((state) => state.menuReducer.menuItems)
  const showProductInformation = useFeatureBool('InlineUpsellProductInformation')
  const [openedAt] = useState(() => new Date().toISOString())

  return (
    <Screen
      screenName="hard-upsell"
      screenClass="hard-upsell-scene"
      backgroundColor={colours.white}
      headerComponent={
        <TopBarPage
          trackingId="hard_upsell-view-header"
          testID="header"
          pageTitle={t('HardUpsellTitle', 'Would you like any add ons?')}
          onBack={() => navigation.goBack()}
        />
      }
    >
      <UpsellGrid
        t={t}
        items={items}
        orderContext={{ storeNo, serviceMethod, requestTime: time ?? openedAt }}
        marketContext={{ imageBaseURL: WEB_UBO_URL, legends: flattenLegendMedia(menuItems) }}
        showProductInformation={showProductInformation}
        onContinue={(chosen) => void addAndContinue(chosen)}
        onSkip={skip}
        onPressInfo={() => void openUrl(t('InlineUpsellProductInformationURL').replace(/\s/g, ''))}
      />
      {isPricing && <Spinner size="large" style={[StyleSheet.absoluteFill, styles.pricing]} />}
    </Screen>
  )
}

const styles = StyleSheet.create({ pricing: { backgroundColor: addColorHexAlpha(colours.white, 0.6) } })
