import { useIsFocused } from '@react-navigation/native'
import noop from 'lodash/noop'
import { useEffect, useState } from 'react'
import { storage } from '#/platform/storage'

const SEEN_KEY = 'homePageQuickStartTooltipSeen'
const DELAY_MS = 500

/** Points at quick start once in the life of an installation. */
export function useHomePageQuickStartTooltip(quickStartShows: boolean) {
  const isFocused = useIsFocused()
  const [isShown, setIsShown] = useState(false)
  if (isShown && quickStartShows && !isFocused) setIsShown(false)

  useEffect(() => {
    if (!quickStartShows || !isFocused) return

    let isCancelled = false
    let timer: ReturnType<typeof setTimeout> | undefined
    const show = () => {
      setIsShown(true)
      storage.saveString(SEEN_KEY, 'true').catch(noop)
    }
    storage.loadString(SEEN_KEY).then((seen) => {
      if (!seen && !isCancelled) timer = setTimeout(show, DELAY_MS)
    }, noop)

    return () => {
      isCancelled = true
      clearTimeout(timer)
    }
  }, [quickStartShows, isFocused])

  return { showHomePageQuickStartTooltip: isShown, setShowHomePageQuickStartTooltip: setIsShown }
}
