import { useTranslation } from 'react-i18next'
import { suffixedId } from '#/components/testIds'
import type { BasketPortion } from '#/ordering/basket/basketRecords'
import { getSauceFromLineItem } from '#/ordering/basket/lineTexts'
import { BasketLineSurcharges } from './BasketLineSurcharges'
import { getToppings, duplicateToppings } from './lineChanges'
import { notAllOtherSurcharges, surchargesExcept } from './lineSurcharges'
import { SubItem } from './SubItem'
import { NonPortionToppings, PortionToppings } from './Toppings'

type Props = { lineData: BasketPortion; portion?: boolean; testID?: string }

/** The sauce, options, toppings and surcharges of a product, or of one half of a pizza. */
export function Customisations({ lineData, portion, testID }: Props) {
  const { t } = useTranslation('basket')
  const { productCode, options } = lineData
  const sauce = getSauceFromLineItem(lineData)
  const toppings = getToppings(lineData)
  const otherSurcharges = surchargesExcept(lineData, notAllOtherSurcharges)
  const Toppings = portion ? PortionToppings : NonPortionToppings

  return (
    <>
      {sauce ? <SubItem testID={`${productCode}.sauce`} label={t('sauce')} text={sauce} /> : null}
      {duplicateToppings(options).map(({ label, name }, index) => (
        <SubItem key={index} label={t(label)} text={name} />
      ))}
      {toppings.length > 0 && <Toppings toppings={toppings} lineData={lineData} />}
      {otherSurcharges.length > 0 && (
        <BasketLineSurcharges
          testID={suffixedId(testID, '.surcharges')}
          surcharges={otherSurcharges}
          productCode={productCode}
        />
      )}
    </>
  )
}
