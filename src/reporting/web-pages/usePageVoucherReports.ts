/*
 * Follows a voucher on a web page from entry to outcome or removal, and reports the last two.
 * Entering a code sends nothing; it only sets the source in a ref that the outcome reads.
 */
import { useRef } from 'react'
import * as v from 'valibot'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { useReportCheckout } from '../reports/useReportCheckout'
import type { EventProperties } from '../senders/types'
import { useLatest } from '../senders/useLatest'
import { voucherFields } from './trackingMessages'

/** A page names a voucher's source only when the code is entered, so it is kept for the outcome. */
export function usePageVoucherReports() {
  const { reportVoucherAccepted, reportVoucherDeclined, reportVoucherRemoved } = useReportCheckout()
  const orderId = useAppSelector((state) => state.currentOrderDetailsReducer.orderId)
  const storeNo = useAppSelector((state) => state.currentOrderDetailsReducer.basketHeaderData?.storeNo)
  const latestOrder = useLatest({ orderId, storeNo })
  const { COUNTRY } = useCountryConfig()
  // A ref outlives renders without causing one. It keeps its value until the next entry, and an
  // entry without a source empties it.
  const enteredSource = useRef('')

  return {
    onEntered: (fields: EventProperties) => {
      enteredSource.current = v.parse(voucherFields, fields).source ?? ''
    },
    onProcessed: (fields: EventProperties) => {
      const { isAccepted, declinedReason, ...details } = v.parse(voucherFields, fields)
      // The source comes last so that it replaces the one parsed from this event, which is usually
      // undefined.
      const voucher = { ...details, ...latestOrder(), source: enteredSource.current }
      // A page gives one reason, used as both code and message: 'Expired' is reported as 'Expired:
      // Expired'.
      return isAccepted
        ? reportVoucherAccepted({ ...voucher, market: COUNTRY })
        : reportVoucherDeclined({ ...voucher, errorCode: declinedReason, errorMessage: declinedReason })
    },
    onRemoved: (fields: EventProperties) =>
      reportVoucherRemoved({ ...v.parse(voucherFields, fields), ...latestOrder() }),
  }
}
