import { createAction } from '@reduxjs/toolkit'
import type { CustomerDetailsQuery } from '#/graphql/generated/types'
import { createAsyncActions } from './createAsyncActions'
import { createFieldAction } from './createFieldAction'

export type AuthMethod = 'login' | 'register'

/** Gets no customer when they could not be loaded. */
type OnCustomerSettled = (result: Pick<CustomerDetailsQuery, 'customer'>) => void
type LogoutCallbacks = { onSuccess?: () => void; onFailure?: () => void }

export const accountActions = {
  login: createFieldAction(
    'ACCOUNT:login',
    (
      onSettled?: OnCustomerSettled,
      customerId?: string,
      currentSignInProvider?: string,
      authMethod?: AuthMethod,
      screen?: string,
    ) => ({ onSettled, customerId, currentSignInProvider, authMethod, screen }),
  ),
  migrateLogin: createFieldAction(
    'ACCOUNT:migrate-login',
    (customerId?: string, currentSignInProvider?: string, authMethod?: AuthMethod, screen?: string) => ({
      customerId,
      currentSignInProvider,
      authMethod,
      screen,
    }),
  ),
  logout: createAsyncActions<
    LogoutCallbacks,
    Pick<LogoutCallbacks, 'onSuccess'>,
    Pick<LogoutCallbacks, 'onFailure'>
  >('ACCOUNT:logout'),
  clearToken: createAction('ACCOUNT:clear-token'),
  clearedCookies: createAction('ACCOUNT:cleared-cookies'),
}
