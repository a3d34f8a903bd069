import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSpecialOffer } from '#/features/offers/useSpecialOffer'
import { useNavigateToBasket } from '#/features/product/useNavigateToBasket'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { useAppSelector } from '#/state/hooks'
import { getCategoriesWithProductBrief, type TopLevelCategory } from '#/state/selectors/menuSelectors'
import { selectOffers } from '#/state/selectors/offerSelectors'
import { spacing } from '#/theme/standardTheme'
import { getCategoryIndex } from '../getCategoryIndex'
import { CategoryTile } from './CategoryTile'
import { OrderAgainButton } from './OrderAgainButton'
import { SpecialOfferManager } from './SpecialOfferManager'
import { TopMenuButton } from './TopMenuButton'

type Props = { categories: TopLevelCategory[] }

export function TopLevelMenuContainer({ categories }: Props) {
  const { t } = useTranslation('menu')
  const navigation = useNavigation()
  const navigateToBasket = useNavigateToBasket()
  const { reportInteraction } = useReportInteract()
  const tabs = useAppSelector(getCategoriesWithProductBrief)
  const specialOffer = useSpecialOffer(useAppSelector(selectOffers))

  useEffect(() => trackFeatureEvent('menu-loaded'), [])

  function enterVoucher() {
    void reportInteraction('enter_voucher')
    navigateToBasket(true)
  }

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <TopMenuButton testID="top-menu-add-voucher" text={t('Tap to Enter Voucher')} onPress={enterVoucher} />
      <OrderAgainButton />
      {specialOffer && <SpecialOfferManager offer={specialOffer} />}
      <View testID="menu-pages-list" role="group" aria-label="menu pages list" style={styles.tiles}>
        {categories.map((category, position) => (
          <CategoryTile
            key={`${category.categoryName} - ${position}`}
            category={category}
            onPress={() =>
              navigation.navigate('productMenu', { index: getCategoryIndex(tabs, category.code) })
            }
          />
        ))}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { gap: spacing.medium, padding: spacing.large },
  tiles: { gap: spacing.medium },
})
