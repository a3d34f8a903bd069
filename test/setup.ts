import { configure } from '@testing-library/react-native'
import { phone } from './phone'

// Nothing leaves the machine: a test that needs a backend installs a sandbox.
globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'))

// Screens wait for a real backend in process, which a busy machine can keep longer than the default second.
configure({ asyncUtilTimeout: 5000 })

beforeEach(() => phone.reset())
