import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useConfig } from '#/services/market/ConfigContext'

/** Opens the market picker whenever the calling screen is in front and no market is chosen. */
export function useMarketPrompt(): void {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const hasMarket = useConfig().country !== null

  useEffect(() => {
    if (!isFocused || hasMarket) return
    const frame = requestAnimationFrame(() => navigation.navigate('selectCountry'))
    return () => cancelAnimationFrame(frame)
  }, [isFocused, hasMarket, navigation])
}
