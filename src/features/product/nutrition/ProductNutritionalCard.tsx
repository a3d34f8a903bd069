/*
 * Shows a collapsed card with nutrient lines, allergens and a button that opens an information
 * page. The country decides whether the item is looked up at all; nutrients and allergens then
 * appear independently, each only when there is data. The button is there in every market.
 */
import { useTranslation } from 'react-i18next'
import { ActionButton } from '#/components/buttons/ActionButton'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { StandardText } from '#/components/text/StandardText'
import { getNutritionAndAllergens } from '#/ordering/product/crusts'
import type { CustomisedItem } from '#/ordering/product/customisedItem'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { navigate } from '#/services/routing/navigationRef'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { ProductAllergensLine } from './ProductAllergensLine'
import { ProductNutritionalLine } from './ProductNutritionalLine'

/**
 * In these countries the card holds no figures or allergens, only the button.
 */
const MARKETS_WITHOUT_DETAIL = ['AU', 'NZ', 'JP']

/**
 * The order here is the order on screen. Each unit is the fallback for a missing translation, and
 * the constant types let every key index the nutritionals directly.
 */
const NUTRIENT_UNITS = [
  ['energyKJ', 'kJ'],
  ['energyKcal', 'kCal'],
  ['carbohydrate', 'g'],
  ['sugars', 'g'],
  ['fat', 'g'],
  ['fatSaturated', 'g'],
  ['fibre', 'g'],
  ['protein', 'g'],
  ['sodium', 'mg'],
  ['weight', 'g'],
  ['salt', 'g'],
] as const

export function ProductNutritionalCard({ item }: { item?: CustomisedItem }) {
  const { t } = useTranslation('menu')
  const styles = useStyles()
  const hasDetail = !MARKETS_WITHOUT_DETAIL.includes(useCountryConfig().COUNTRY)
  // Leaving the item out is what switches the details off, so both sections below need no market
  // check of their own.
  const { nutritionals, allergens } = getNutritionAndAllergens(hasDetail ? item : undefined)
  const title = t('Nutritional & Allergens')

  // The address is itself a translation, so it can differ by language. The page reuses the card's
  // title.
  const openInformationPage = () =>
    navigate('productWebView', {
      url: t('nutritional information url'),
      errorName: 'FailToOpenWebView.Nutritional',
      title,
      showInlineHeader: true,
    })

  return (
    <CollapsableTitledCard
      testID="nutritional-and-allergens.card"
      primaryTitle={title}
      startCollapsed
      containerStyle={styles.body}
    >
      {nutritionals && (
        <>
          <StandardText text={t('NutritionalInformationDescription', '')} />
          <StandardText text={t('NutritionalValuePer100g')} weight="bold" />
          {NUTRIENT_UNITS.map(([key, unit]) => (
            <ProductNutritionalLine key={key} keyName={key} value={nutritionals[key]} defaultUnit={unit} />
          ))}
        </>
      )}
      {allergens && <ProductAllergensLine allergens={allergens} />}
      <ActionButton
        testID="nutritional-and-allergens.button"
        text={t('View Nutritional Info & Allergens')}
        textFontWeight="bold"
        onPress={openInformationPage}
        containerStyle={styles.button}
      />
    </CollapsableTitledCard>
  )
}

const useStyles = createUseThemedStyles(({ spacing }) => ({
  body: { gap: spacing.small, paddingHorizontal: spacing.extraLarge },
  button: { marginVertical: spacing.small },
}))
