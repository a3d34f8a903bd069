import { useWindowDimensions } from 'react-native'
import { useTheme } from './useTheme'

/** The window's layout class; exactly one flag is true, also for fractional widths. */
export function useBreakpoints() {
  const { tablet, desktop } = useTheme().breakpoints
  const { width } = useWindowDimensions()
  const isMobile = width < tablet.min
  const isDesktop = width >= desktop.min
  return { isMobile, isTablet: !isMobile && !isDesktop, isDesktop }
}
