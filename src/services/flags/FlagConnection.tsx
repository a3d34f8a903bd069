import { useEffect, type PropsWithChildren } from 'react'
import { closeFlagSession, getFlagSession } from './flagSession'

/** Asks for the flags as soon as the market is known, so that they travel while the texts and fonts load. */
export function FlagConnection({ children }: PropsWithChildren) {
  useEffect(() => {
    getFlagSession()
    return closeFlagSession
  }, [])

  return children
}
