import uniq from 'lodash/uniq'
import type { Basket } from '#/ordering/basket/basketRecords'
import { findLeftOutLines } from '#/ordering/basket/findLeftOutLines'
import { isVoucherError } from '#/ordering/basket/isVoucherError'
import { alerts } from '#/platform/alerts'
import { translator } from '#/services/language/translator'
import type { ValidationAnswer } from '#/state/types'

/** What the store cannot make is missing from the answer, which then replaces the customer's basket. */
export function announceLeftOutProducts(sent: Basket, { validateBasket: answer }: ValidationAnswer): void {
  const names = findLeftOutLines(sent.lines, answer.basket.lines).map(({ media }) => media.name)
  if (names.length === 0) return

  // The voucher field shows why a voucher was refused.
  const reasons = answer.validationErrors
    .filter((error) => !isVoucherError(error))
    .map(({ message }) => message)
  // A reason can be about something else, such as the minimum order.
  const unexplained = names.filter((name) => !reasons.some((reason) => reason.includes(name)))
  const texts = uniq([...unexplained, ...reasons])
  const title = translator.t('basket:left-out-title', 'Left out of your order')
  alerts.show(title, texts.join('\n'), [{ text: translator.t('footer:OK') }])
}
