import { cleanupAsync, configure } from '@testing-library/react-native/pure'
import { hideAcceptedWarnings } from './hideAcceptedWarnings'
import { phone } from './phone'
import { stopTimersAtTheEnd } from './stopTimersAtTheEnd'

// Nothing leaves the machine: a test that needs a backend installs a sandbox.
globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'))

configure({ asyncUtilTimeout: Number(process.env.TEST_WAIT_MS) })

stopTimersAtTheEnd()
hideAcceptedWarnings()

beforeEach(() => phone.reset())

// The library's own clean-up first lets the event loop turn, and whatever answer or timer is due then would update
// the screen outside `act`. Taken from `/pure`, this one is registered before it.
afterEach(cleanupAsync)
