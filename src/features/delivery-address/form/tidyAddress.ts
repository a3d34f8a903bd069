import mapValues from 'lodash/mapValues'
import { tidyPostcode, tidyText } from '#/packages/address-feature/core/addressText'
import type { ManualDeliveryAddress } from './addressForm'

/** A field's text as the backend knows it. Many people write "1012 AB". */
export const tidyField = (code: string, text: string) =>
  code === 'postCode' ? tidyPostcode(text) : tidyText(text)

export const tidyAddress = (typed: ManualDeliveryAddress): ManualDeliveryAddress =>
  mapValues(typed, (text, code) => text && tidyField(code, text))
