import { phone } from './phone'

// Nothing leaves the machine: a test that needs a backend installs a sandbox.
globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'))

beforeEach(() => phone.reset())
