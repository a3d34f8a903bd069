/*
 * Offers ways from a filled basket back to the menu. A feature flag and the country choose between
 * a single button that opens the whole menu and a two-column grid of buttons that each open one
 * category. The single button reports the press and leaves through leaveBasket, while the grid
 * navigates directly with the category's index.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { categoryIcons } from '#/components/icons/categoryIcons'
import { StandardText } from '#/components/text/StandardText'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { navigate } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { getCategoriesWithProductBrief } from '#/state/selectors/menuSelectors'
import { colours } from '#/theme/colours'
import { leaveBasket } from '../leaveBasket'
import { useBasketContainerStyles } from './useBasketContainerStyles'

/**
 * Serves only as a membership test. The buttons appear in the order of the categories from the
 * store, not in the order given here.
 */
const MAIN_CATEGORIES = ['Menu.Pizza', 'Menu.Side', 'Menu.Drinks', 'Menu.Dessert']

/** The way back to the menu: one button, or in Australia one for each main category. */
export function AddMoreItems({ modalClosed }: { modalClosed?: () => void }) {
  const { t } = useTranslation('basket')
  const styles = useBasketContainerStyles()
  const { COUNTRY } = useCountryConfig()
  const { reportAddMoreItemsClick } = useReportProduct()
  // The flag alone is not enough: outside AU the single button stays even when the flag is on.
  const hasCategoryButtons = useFeatureBool('ShowAddMoreItemButtonsInMyOrder') && COUNTRY === 'AU'

  function openMenu() {
    // The report is not awaited, so a slow one does not hold up the navigation.
    void reportAddMoreItemsClick()
    leaveBasket(modalClosed, () => navigate('storeMenu'))
  }

  return (
    <View style={styles.footer}>
      {hasCategoryButtons ? (
        <BasketAddMoreItemsButtons />
      ) : (
        <ActionButton
          testID="add.more.items"
          text={t('add-more-items')}
          onPress={openMenu}
          containerStyle={styles.quietButton}
          textStyle={styles.quietButtonText}
        />
      )}
    </View>
  )
}

function BasketAddMoreItemsButtons() {
  const styles = useBasketContainerStyles()
  const categories = useAppSelector(getCategoriesWithProductBrief)

  return (
    <View style={styles.categories}>
      {categories.map(({ code, name }, index) => {
        // Unwanted categories are skipped inside the map rather than filtered out beforehand,
        // because productMenu is given the position in the full list. If the list were pizza, some
        // other category, then sides, the sides button would pass 2; filtering first would turn
        // that into 1 and point at another category. A category without an icon is skipped too,
        // even if it is a main one.
        const Icon = categoryIcons[code]
        if (!Icon || !MAIN_CATEGORIES.includes(code)) return null

        const text = `Add ${name}`
        return (
          <View key={code} style={styles.categoryCell}>
            <ActionButton
              testID={`add.more.${code}`}
              text={text}
              onPress={() => navigate('productMenu', { index })}
              containerStyle={[styles.quietButton, styles.categoryButton]}
            >
              <Icon fill={colours.activeColor} width={24} height={24} />
              <StandardText
                text={text}
                fontSize={14}
                weight="semibold"
                maxLines={1}
                style={styles.quietButtonText}
              />
            </ActionButton>
          </View>
        )
      })}
    </View>
  )
}
