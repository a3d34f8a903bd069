/*
 * Fills the available width and inner height with a centred spinner and a line of text while the
 * menu is fetched.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Spinner } from '#/components/notices/Spinner'
import { useSize } from '#/components/size/SizeContext'
import { StandardText } from '#/components/text/StandardText'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'

export function MenuLoadingSplashScreen() {
  const { t } = useTranslation('menu')
  const { width, innerHeight } = useSize()

  return (
    <View style={[styles.container, { width, height: innerHeight }]}>
      <Spinner testID="menu-loading-splash-loading" size="large" color={colours.black} />
      <StandardText testID="fetching.menu.text" text={t('Fetching your Menu')} fontSize={15} />
    </View>
  )
}

/**
 * Shrinking lets the full-height container give up room to a sibling, such as the retry button
 * that MissingMenu puts below it.
 */
const styles = StyleSheet.create({
  container: { alignItems: 'center', flexShrink: 1, gap: spacing.extraLarge, justifyContent: 'center' },
})
