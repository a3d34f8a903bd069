import { createAction } from '@reduxjs/toolkit'
import type { SwapSet } from '../types'

export const voucherActions = {
  swapSetProductsCached: createAction<SwapSet[]>('VOUCHER:SwapSetProductsCached'),
}
