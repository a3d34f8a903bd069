/*
 * Builds the subtotal, tax and adjustment rows of the classic price area, all through `AmountRow`
 * and with test IDs derived from the caller's prefix.
 */
import { useTranslation } from 'react-i18next'
import type { Basket } from '#/ordering/basket/basketRecords'
import { useFormatPrice } from '../useFormatPrice'
import { AmountRow } from './AmountRow'
import { useSummaryStyles } from './useSummaryStyles'

type NamedAmounts = NonNullable<Basket['taxes']>

/**
 * For a row `a.order-tax.VAT`, the label gets `a.order-tax.VAT.label` and the amount
 * `a.order-tax.VAT.price`.
 */
const rowIds = (row: string) => ({ row, label: `${row}.label`, amount: `${row}.price` })

export function OrderSubtotal({ amount, testId }: { amount: number; testId: string }) {
  const { t } = useTranslation('basket')
  const styles = useSummaryStyles()
  const formatPrice = useFormatPrice()

  return (
    <AmountRow
      label={t('Subtotal')}
      amount={formatPrice(amount)}
      textStyle={styles.bold}
      testIDs={rowIds(`${testId}.order-subtotal`)}
    />
  )
}

export function OrderTaxes({ taxes, testId }: { taxes: NamedAmounts; testId: string }) {
  return <Rows entries={taxes} idPrefix={`${testId}.order-tax.`} />
}

export function OrderAdjustments({ adjustments, testId }: { adjustments: NamedAmounts; testId: string }) {
  return <Rows entries={adjustments} idPrefix={`${testId}.order-adjustment.`} />
}

/**
 * The code is the key, so it must be unique within a list. Whitespace is removed for the test ID
 * only: "City Tax" ends in `CityTax`. An empty list renders nothing.
 */
function Rows({ entries, idPrefix }: { entries: NamedAmounts; idPrefix: string }) {
  const styles = useSummaryStyles()
  const formatPrice = useFormatPrice()

  return entries.map(({ code, name, amount }) => (
    <AmountRow
      key={code}
      label={name}
      amount={formatPrice(amount)}
      textStyle={styles.plain}
      testIDs={rowIds(idPrefix + code.replace(/\s/g, ''))}
    />
  ))
}
