import { isAnyOf } from '@reduxjs/toolkit'
import { accountActions } from './accountActions'

/** A sign-out, or the loss of the token. Every guest's launch counts as the latter. */
export const endsSession = isAnyOf(accountActions.logout.success, accountActions.clearToken)
