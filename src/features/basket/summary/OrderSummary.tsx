/*
 * Stacks the classic price area from top to bottom, taking the basket and its error as props and
 * only the store's surcharges from the state. The error affects the total and the savings through
 * their text functions. The other rows show what the basket holds, whether there is an error or
 * not.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { Basket } from '#/ordering/basket/basketRecords'
import { calculateSavingsText, calculateTotalText } from '#/ordering/basket/summaryTexts'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useAppSelector } from '#/state/hooks'
import { selectStoreSurcharges } from '#/state/selectors/storeSelectors'
import type { Failure } from '#/state/types'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { AmountRow } from './AmountRow'
import { BasketMinimumOrderValue } from './BasketMinimumOrderValue'
import { OrderAdjustments, OrderSubtotal, OrderTaxes } from './itemisedRows'
import { toSurchargeRows } from './priceBreakdown'
import { Surcharges } from './Surcharges'
import { useSummaryStyles } from './useSummaryStyles'

type Props = { basketData: Basket; basketError?: Failure }

/** The classic price area: surcharges, taxes and adjustments, the total and the savings. */
export function OrderSummary(props: Props) {
  // The defaults cover lists that are undefined, so the length check and the rows below always get
  // an array.
  const { surcharges, priceExcludingTaxes, taxes = [], adjustments = [] } = props.basketData
  const styles = useStyles()
  const storeSurcharges = useAppSelector(selectStoreSurcharges)
  const showsTaxes = useFeatureBool('ShowOrderTaxes')

  // Subtotal and taxes appear together or not at all: they need the flag, a price without taxes
  // other than 0, and at least one tax. The ternary ends in null because a chain of `&&` could
  // leave a bare 0 to render. Adjustments do not depend on the flag.
  return (
    <View style={styles.area}>
      <Surcharges items={toSurchargeRows(surcharges, storeSurcharges)} />
      {showsTaxes && priceExcludingTaxes && taxes.length > 0 ? (
        <>
          <OrderSubtotal amount={priceExcludingTaxes} testId="basket.container.subtotal" />
          <OrderTaxes taxes={taxes} testId="basket.container.taxes" />
        </>
      ) : null}
      <OrderAdjustments adjustments={adjustments} testId="basket.container.adjustments" />
      <TotalContainer {...props} />
      <BasketMinimumOrderValue basketData={props.basketData} />
      <SavingsContainer {...props} />
    </View>
  )
}

/**
 * Has its row in every state of the basket; while the text is null, the spinner stands in for it.
 */
function TotalContainer(props: Props) {
  const { t } = useTranslation('basket')
  const { locale } = useLanguage()
  const styles = useSummaryStyles()

  return (
    <AmountRow
      label={t('total')}
      amount={calculateTotalText(props, t, locale)}
      textStyle={styles.bold}
      testIDs={{ label: 'total.market', amount: 'total.amount' }}
    />
  )
}

/**
 * Without savings the row has to go entirely, since `AmountRow` would show a spinner for an empty
 * amount, as if one were still to come.
 */
function SavingsContainer(props: Props) {
  const { t } = useTranslation('basket')
  const { locale } = useLanguage()
  const styles = useSummaryStyles()
  const savings = calculateSavingsText(props, t, locale)
  if (!savings) return null

  return (
    <AmountRow
      label={t('you-saved')}
      amount={savings}
      textStyle={styles.savings}
      testIDs={{ label: 'savings.market', amount: 'savings.amount' }}
    />
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  area: {
    borderTopColor: colours.sectionBorder,
    borderTopWidth: 0.5,
    paddingHorizontal: spacing.extraLarge,
    paddingTop: spacing.large,
  },
}))
