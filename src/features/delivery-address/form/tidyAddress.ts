import mapValues from 'lodash/mapValues'
import { toPlainNumber } from '#/packages/address-feature/core/addressText'
import type { ManualDeliveryAddress } from './addressForm'

/** A field's text as the backend knows it. Keyboards leave blanks at its end, and many people write "1012 AB". */
export const tidyField = (code: string, text: string) =>
  code === 'postCode' ? toPlainNumber(text).replace(/[\s〒]/g, '') : text.trim()

export const tidyAddress = (typed: ManualDeliveryAddress): ManualDeliveryAddress =>
  mapValues(typed, (text, code) => text && tidyField(code, text))
