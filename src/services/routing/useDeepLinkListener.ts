import { useEffect, useEffectEvent } from 'react'
import { links } from '#/platform/links'

/** Calls the listener for every link that reaches the app while the caller is mounted. */
export function useDeepLinkListener(listener: (link: { url: string }) => void): void {
  const onLink = useEffectEvent(listener)
  useEffect(() => links.subscribe((url) => onLink({ url })), [])
}
