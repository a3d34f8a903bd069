import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { shallowEqual } from 'react-redux'
import { isSameVoucher } from '#/ordering/basket/isSameVoucher'
import { isVoucherError } from '#/ordering/basket/isVoucherError'

type Validation = {
  validationErrors?: readonly { code: string; message?: string | null }[] | null
  isAddingCoupons?: boolean
  /** The vouchers in the basket. */
  vouchers?: readonly { code: string }[]
  /** Codes that were applied and have had no answer. */
  pendingCodes?: readonly string[]
  /** The last request failed, and with it the pending codes. */
  hasFailed?: boolean
}

export type VoucherEntryOptions = Validation & {
  onApply?: (code: string) => unknown
  /** Called when the customer takes a failed code out of the field. Until then it is still asked for. */
  onWithdraw?: (code: string) => unknown
  onClear?: () => unknown
}

type Entry = { code: string; messages: string[]; isErrorFree: boolean; hasFailed: boolean }

const EMPTY_ENTRY: Entry = { code: '', messages: [], isErrorFree: true, hasFailed: false }

/** @public */
export const isVoucherTextFormatValid = (code?: string) => /^[A-Za-z0-9]{0,12}$/.test(code ?? '')

const includesCode = (codes: readonly string[] = [], code: string) =>
  codes.some((other) => isSameVoucher(other, code))

function hasReachedBasket(code: string, { vouchers, pendingCodes }: Validation) {
  const codes = vouchers?.map((voucher) => voucher.code)
  return includesCode(codes, code) && !includesCode(pendingCodes, code)
}

function afterValidation(entry: Entry, validation: Validation): Entry {
  const { validationErrors, isAddingCoupons, pendingCodes = [], hasFailed } = validation
  const messages = (validationErrors ?? []).filter(isVoucherError).map(({ message }) => message ?? '')
  // A failed code from a link or from before a relaunch goes into the field, too, so that it can be taken out.
  const failedCode = hasFailed && pendingCodes.find((code) => !entry.code || isSameVoucher(code, entry.code))
  if (failedCode) return { ...entry, code: failedCode, messages, hasFailed }
  if (!entry.code || isAddingCoupons) return { ...entry, messages }
  // The messages can be about another code, such as a mistyped one that was still waiting.
  if (hasReachedBasket(entry.code, validation)) return { ...EMPTY_ENTRY, messages }
  return { ...entry, messages, isErrorFree: entry.isErrorFree && messages.length === 0 }
}

/** The typed code and the messages under it, following both the customer and the basket's validation. */
export function useVoucherEntry({ onApply, onWithdraw, onClear, ...validation }: VoucherEntryOptions) {
  const { t } = useTranslation('basket')
  const [entry, setEntry] = useState(() => afterValidation(EMPTY_ENTRY, validation))
  const [seenValidation, setSeenValidation] = useState(validation)

  if (!shallowEqual(validation, seenValidation)) {
    setSeenValidation(validation)
    setEntry(afterValidation(entry, validation))
  }

  function type(code: string) {
    if (entry.hasFailed && includesCode(validation.pendingCodes, entry.code)) onWithdraw?.(entry.code)
    if (!code) onClear?.()
    setEntry({ ...EMPTY_ENTRY, code })
  }

  function apply() {
    if (validation.isAddingCoupons) return

    const { isErrorFree } = entry
    // A suggestion ends in a blank, a printed code may stand in groups, and Japanese letters may be wide.
    const code = entry.code.normalize('NFKC').replaceAll(/\s/g, '')
    if (!isVoucherTextFormatValid(code)) {
      const message = t(
        'voucher-not-accepted',
        'The voucher {{voucher}} is not accepted by your selected store.',
        { voucher: code },
      )
      setEntry({ ...EMPTY_ENTRY, code, messages: [message], isErrorFree: false })
      return
    }

    setEntry({ ...entry, code, messages: [] })
    if (!code || !onApply) return
    onApply(code)
    if (isErrorFree) onClear?.()
  }

  return { code: entry.code, messages: entry.messages, type, apply }
}
