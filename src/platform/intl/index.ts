import noop from 'lodash/noop'
import type { IntlSupport } from './types'

// Browsers have all of `Intl`.
export const installIntl: IntlSupport['installIntl'] = noop
export const prepareIntl: IntlSupport['prepareIntl'] = noop
export const loadCulture: IntlSupport['loadCulture'] = noop
export const loadLanguageNames: IntlSupport['loadLanguageNames'] = noop
