/*
 * Tells whether to show the update banner and gives the action that opens the store page. The
 * banner needs both its flag and a newer version in the store, so it stays hidden until the
 * look-up has answered.
 */
import { useEffect, useState } from 'react'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { openStoreListing, storeAppId, storeHasNewerVersion } from './storeListing'

export function useAppUpdate() {
  const market = useCountryConfig()
  const appId = storeAppId(market)
  const bannerIsAllowed = useFeatureBool('ShowAppUpdateBanner')
  const [hasNewerVersion, setHasNewerVersion] = useState(false)

  useEffect(() => {
    // Keeps a late answer for a former app or country from replacing the current one.
    let isCurrent = true
    void storeHasNewerVersion(appId, market.COUNTRY).then((answer) => {
      if (isCurrent) setHasNewerVersion(answer)
    })
    return () => {
      isCurrent = false
    }
  }, [appId, market.COUNTRY])

  return {
    showAppUpdateBanner: bannerIsAllowed && hasNewerVersion,
    onAppUpdate: () => void openStoreListing(appId),
  }
}
