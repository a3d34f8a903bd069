import { type PropsWithChildren, useEffect } from 'react'
import { appEventsService } from '#/platform/app-events/sdk'
import { useOneTrust } from '../consent/ConsentContext'
import { quietly } from './quietly'

/** Lets the Facebook SDK collect by itself only while advertising is consented to. */
export function FacebookProvider({ children }: PropsWithChildren) {
  const hasConsent = useOneTrust().consents.AdvertAndSocialMedia

  useEffect(() => {
    void quietly(() => appEventsService.setCollectionEnabled(hasConsent))
  }, [hasConsent])

  return children
}
