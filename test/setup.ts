import { configure } from '@testing-library/react-native'
import { phone } from './phone'
import { stopTimersAtTheEnd } from './stopTimersAtTheEnd'

// Nothing leaves the machine: a test that needs a backend installs a sandbox.
globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'))

// Screens wait for a real backend in process, through the app's own retries, on a machine that may be busy.
configure({ asyncUtilTimeout: 30_000 })

stopTimersAtTheEnd()

beforeEach(() => phone.reset())
