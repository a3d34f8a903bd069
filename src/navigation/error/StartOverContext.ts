import noop from 'lodash/noop'
import { createContext } from 'react'

/** Mounts the navigation again, without the screens that it was restored with. */
export const StartOverContext = createContext<() => void>(noop)
