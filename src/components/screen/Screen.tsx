import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useLayoutEffect, useState, type ReactNode } from 'react'
import {
  ScrollView,
  StatusBar,
  StyleSheet,
  View,
  type StatusBarStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { useBackButton } from '#/platform/back-button/useBackButton'
import { SafeAreaProvider, SafeAreaView } from '#/platform/safe-area'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { navigationRef } from '#/services/routing/navigationRef'
import { useVantarosTheme } from '#/theme/useVantarosTheme'

export type ScreenProps = {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  backgroundColor?: string
  statusBarStyle?: StatusBarStyle
  padding?: number
  headerComponent?: ReactNode
  footerComponent?: ReactNode
  /** Hears Android's back button for as long as the screen exists; true ends the press. */
  backHandler?: () => boolean
  onFocusEffect?: () => unknown
  /** A screen view is reported only when both the name and the class are given. */
  screenName?: string
  screenClass?: string
  scroll?: boolean
  safeArea?: boolean
}

export function Screen(props: ScreenProps) {
  const { children, style, backgroundColor, padding = 0, headerComponent, footerComponent } = props
  const { backHandler, scroll = false, safeArea = true } = props

  useFocusActions(props)
  useBackHandler(backHandler)

  const Area = safeArea ? SafeAreaView : View
  const bodyStyle = [styles.fill, padding > 0 && { padding }, style]

  return (
    <View style={[styles.fill, { backgroundColor }]}>
      {headerComponent}
      {/* A provider of its own, so that edges which a header or footer already covers need no inset. */}
      <SafeAreaProvider style={styles.fill}>
        <Area style={styles.fill}>
          {scroll ? (
            <ScrollView
              keyboardShouldPersistTaps="handled"
              automaticallyAdjustKeyboardInsets
              style={bodyStyle}
            >
              {children}
            </ScrollView>
          ) : (
            <View style={bodyStyle}>{children}</View>
          )}
        </Area>
      </SafeAreaProvider>
      {footerComponent}
    </View>
  )
}

function useBackHandler(backHandler: ScreenProps['backHandler']) {
  // The latest listener is asked first, so a screen restored at launch subscribes after the navigation's own.
  const [isOurTurn, setIsOurTurn] = useState(() => navigationRef.isReady())
  // eslint-disable-next-line react-hooks/set-state-in-effect -- the second draw is the point: it follows the parents' effects
  useEffect(() => setIsOurTurn(true), [])

  useBackButton(() => backHandler?.() ?? false, isOurTurn && backHandler !== undefined)
}

function useFocusActions({ statusBarStyle, screenName, screenClass, onFocusEffect }: ScreenProps) {
  const isFocused = useIsFocused()
  const theme = useVantarosTheme()
  const { reportScreenView } = useReportInteract()

  const barStyle = statusBarStyle ?? theme.statusBarStyle
  // When a screen shows again after a wait for its texts, React repeats only its layout effects.
  useLayoutEffect(() => {
    if (isFocused) StatusBar.setBarStyle(barStyle)
  }, [isFocused, barStyle])

  const report = useEffectEvent(reportScreenView)
  useEffect(() => {
    if (isFocused && screenName && screenClass) void report(screenName, screenClass)
  }, [isFocused, screenName, screenClass])

  const hasFocusAction = onFocusEffect !== undefined
  const runFocusAction = useEffectEvent(() => onFocusEffect?.())
  useEffect(() => {
    if (isFocused && hasFocusAction) runFocusAction()
  }, [isFocused, hasFocusAction])
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
