import type { GetLoaderInstance } from './types'

/** A phone's map is part of the app, so there is nothing to wait for. */
export const getLoaderInstance: GetLoaderInstance = () => ({ load: () => Promise.resolve() })
