import noop from 'lodash/noop'
import type { ScreenReader } from './types'

// A browser speaks whatever has the role of an alert or a status by itself.
export const screenReader: ScreenReader = { say: noop }
