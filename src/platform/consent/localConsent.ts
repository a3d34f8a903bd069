import noop from 'lodash/noop'
import * as v from 'valibot'
import { storage } from '#/platform/storage'

const STORAGE_KEY = 'stand-in:consent'
const NECESSARY_CATEGORY = '1'

export const OPTIONAL_CATEGORIES = [
  { id: '109', label: 'Analytics' },
  { id: '2', label: 'Performance' },
  { id: '3', label: 'Functional' },
  { id: '4', label: 'Advertising and social media' },
]

type LocalConsent = {
  isStarted: boolean
  isBannerOpen: boolean
  /** The ids of the granted categories; null until the customer has answered. */
  granted: string[] | null
}

let state: LocalConsent = { isStarted: false, isBannerOpen: false, granted: null }
const listeners = new Set<() => void>()

function update(patch: Partial<LocalConsent>) {
  state = { ...state, ...patch }
  listeners.forEach((listener) => listener())
}

/** What the stand-in knows of the customer's choice. It is kept on the device, as the real SDK keeps it. */
export const localConsent = {
  get: () => state,
  subscribe: (listener: () => void) => {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  start: async (autoShowBanner: boolean) => {
    const stored = await storage.load(STORAGE_KEY)
    const granted = v.is(v.array(v.string()), stored) ? stored : null
    update({ isStarted: true, granted, isBannerOpen: autoShowBanner && granted === null })
  },
  stop: () => update({ isStarted: false, isBannerOpen: false }),
  openBanner: () => update({ isBannerOpen: true }),
  answer: (granted: string[]) => {
    storage.save(STORAGE_KEY, granted).catch(noop)
    update({ granted, isBannerOpen: false })
  },
  statusOf: (id: string) => (id === NECESSARY_CATEGORY || state.granted?.includes(id) ? 1 : 0),
}
