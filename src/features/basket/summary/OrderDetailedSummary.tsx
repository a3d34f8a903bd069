/*
 * Shows how the basket's total comes about: original price, less discounts, plus upgrades and
 * surcharges. The basket, its error and the store's surcharges come from the state, and
 * `priceBreakdown` turns them into the parts. The total is worked out separately by
 * `calculateTotalText`, so it has its row even when there is no breakdown.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { calculateTotalText } from '#/ordering/basket/summaryTexts'
import { useLanguage } from '#/services/language/LanguageContext'
import { useAppSelector } from '#/state/hooks'
import { getBasket, selectBasketError } from '#/state/selectors/basketSelectors'
import { selectStoreSurcharges } from '#/state/selectors/storeSelectors'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { useFormatPrice } from '../useFormatPrice'
import { AmountRow } from './AmountRow'
import { BasketMinimumOrderValue } from './BasketMinimumOrderValue'
import { priceBreakdown } from './priceBreakdown'
import { Surcharges } from './Surcharges'
import { useSummaryStyles } from './useSummaryStyles'

/** The price area that shows the total as a sum. */
export function OrderDetailedSummary() {
  const { t } = useTranslation('basket')
  const { locale } = useLanguage()
  const styles = useOrderDetailedSummaryStyles()
  const basketData = useAppSelector(getBasket)
  const basketError = useAppSelector(selectBasketError)
  const storeSurcharges = useAppSelector(selectStoreSurcharges)
  // After a basket error the parts are left out. They are also undefined while the basket has no
  // price, or when no discount, upgrade or surcharge needs explaining.
  const breakdown = basketError ? undefined : priceBreakdown(basketData, storeSurcharges)

  return (
    <>
      <View testID="order-detailed-summary-id" style={styles.box}>
        {breakdown && <Breakdown {...breakdown} />}
        <BasketSummaryLine
          type="orderTotal"
          lineLabel={t('OrderTotal')}
          lineValue={calculateTotalText({ basketData, basketError }, t, locale)}
        />
      </View>
      <View style={styles.minimum}>
        <BasketMinimumOrderValue basketData={basketData} />
      </View>
    </>
  )
}

/**
 * The props follow the return type of `priceBreakdown`, so a part that is added or renamed there
 * shows up here as a type error.
 */
function Breakdown({
  originalPrice,
  isReduced,
  discount,
  upgrades,
  surchargeRows,
}: NonNullable<ReturnType<typeof priceBreakdown>>) {
  const { t } = useTranslation('basket')
  const styles = useOrderDetailedSummaryStyles()
  const formatPrice = useFormatPrice()

  // The signs let the rows be read as a sum: 20 - 5 + 2 + 3 makes a total of 20. Parts of 0 are
  // left out by comparing with 0, because a bare `originalPrice &&` would hand React Native the
  // number 0 to render outside a text.
  return (
    <>
      {originalPrice !== 0 && (
        <BasketSummaryLine
          type="originalPrice"
          lineLabel={t('OriginalPrice')}
          lineValue={formatPrice(originalPrice)}
          isValueStrikethrough={isReduced}
        />
      )}
      {discount !== 0 && (
        <BasketSummaryLine
          type="voucherDiscount"
          lineLabel={t('VoucherDiscounts')}
          lineValue={`-${formatPrice(discount)}`}
        />
      )}
      {upgrades !== 0 && (
        <BasketSummaryLine type="other" lineLabel={t('Upgrades')} lineValue={`+${formatPrice(upgrades)}`} />
      )}
      <Surcharges items={surchargeRows} isOrderDetailedSummary />
      <View style={styles.separator} />
    </>
  )
}

/**
 * Each name is also a key of `useSummaryStyles` and the end of the amount's test ID, so a new type
 * needs a style of the same name.
 */
type BasketSummaryLineType = 'originalPrice' | 'voucherDiscount' | 'orderTotal' | 'other'

type LineProps = {
  type: BasketSummaryLineType
  lineLabel: string
  /**
   * Null makes `AmountRow` show its spinner.
   */
  lineValue: string | null
  isValueStrikethrough?: boolean
}

/**
 * The labels share one test ID, and only the amounts can be told apart by type. When the value is
 * not struck through, the style is false or undefined, which React Native ignores.
 */
function BasketSummaryLine({ type, lineLabel, lineValue, isValueStrikethrough }: LineProps) {
  const styles = useSummaryStyles()

  return (
    <AmountRow
      label={lineLabel}
      amount={lineValue}
      textStyle={styles[type]}
      amountStyle={isValueStrikethrough && styles.struck}
      testIDs={{ label: 'total.market', amount: `total.amount.${type}` }}
    />
  )
}

const useOrderDetailedSummaryStyles = createUseThemedStyles(({ colours, spacing }) => ({
  box: {
    backgroundColor: colours.backgroundColor,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    marginHorizontal: spacing.medium,
    marginTop: spacing.medium,
    padding: spacing.medium,
  },
  separator: {
    backgroundColor: colours.actionDisabled,
    height: 2,
    marginVertical: spacing.small,
    opacity: 0.1,
  },
  minimum: { marginHorizontal: spacing.medium, paddingHorizontal: spacing.medium },
}))
