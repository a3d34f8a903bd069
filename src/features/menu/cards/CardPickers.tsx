/*
 * Draws the drop-downs on a menu card for size, crust, options and quantity, leaving out those
 * that offer no choice. The component holds no state: the selected values come from choice, and
 * each change goes back through the matching setter.
 */
import range from 'lodash/range'
import uniqBy from 'lodash/uniqBy'
import { useTranslation } from 'react-i18next'
import { findByCode } from '#/ordering/product/findByCode'
import { useFeatureBool } from '#/services/flags/useFeature'
import { getSlotChoices } from '../getOptionChanges'
import { CardPicker } from './CardPicker'
import type { CardChoice } from './useCardChoice'

const MAX_QUANTITY = 10
/**
 * The end of range is exclusive, hence the + 1 to get 1 to 10. Picker values are strings, so the
 * quantity is turned back into a number on change.
 */
const QUANTITIES = range(1, MAX_QUANTITY + 1).map((count) => ({ label: String(count), value: String(count) }))

const toItem = ({ name, code }: { name: string; code: string }) => ({ label: name, value: code })

export function CardPickers({ choice, setSize, setBase, setOption, setQuantity }: CardChoice) {
  const { t } = useTranslation('menu')
  const hasQuantityPicker = useFeatureBool('ShowQuantityPickerOnMenuCard')
  const { name, code, sizes = [], basesBySize = {}, options } = choice.product

  // Counts the distinct crusts over all sizes, not just the chosen one. If small has only thin and
  // large has thin and deep, that makes two, and the picker stays for small too, with a single
  // item.
  const hasCrustChoice = uniqBy(Object.values(basesBySize).flat(), 'code').length > 1
  // A choice whose code is not among the product's options is the one that leaves the slot empty,
  // and is labelled 'No sauce'.
  const optionItems = getSlotChoices(choice.product).map((option) => ({
    label: findByCode(options, option)?.name ?? t('No sauce'),
    value: option,
  }))
  // One picker is drawn for each held option, so two slots with the same sauce stay separate; that
  // is why the key is the position and not the code. With nothing to choose from, no slot is
  // shown.
  const slots = optionItems.length > 0 ? choice.options : []

  return (
    <>
      {sizes.length > 1 && (
        <CardPicker
          testID={`${name}.menuCard.size`}
          accessibilityLabel={t('CardSizeLabel', 'Size of {{name}}', { name })}
          items={sizes.map(toItem)}
          selectedValue={choice.size}
          onValueChange={setSize}
        />
      )}
      {hasCrustChoice && (
        <CardPicker
          testID={`${name}.menuCard.base`}
          accessibilityLabel={t('CardCrustLabel', 'Crust of {{name}}', { name })}
          items={(basesBySize[choice.size] ?? []).map(toItem)}
          selectedValue={choice.base}
          onValueChange={setBase}
        />
      )}
      {slots.map((held, slot) => (
        <CardPicker
          key={slot}
          testID={`${name}.menuCard.option.${code}-option-${slot}`}
          accessibilityLabel={t('CardOptionLabel', 'Option {{number}} of {{name}}', {
            name,
            number: slot + 1,
          })}
          items={optionItems}
          selectedValue={held}
          onValueChange={(option) => setOption(slot, option)}
        />
      ))}
      {hasQuantityPicker && (
        <CardPicker
          testID={`${name}.menuCard.quantity`}
          accessibilityLabel={t('CardQuantityLabel', 'Quantity of {{name}}', { name })}
          items={QUANTITIES}
          selectedValue={String(choice.quantity)}
          onValueChange={(count) => setQuantity(Number(count))}
        />
      )}
    </>
  )
}
