/*
 * Lays a transparent button over its whole container and reports each press on it.
 */
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet } from 'react-native'

/** Catches presses anywhere outside a floating picker. */
export function ClickAway({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('menu', { useSuspense: false })
  return <Pressable role="button" aria-label={t('Close dialog')} onPress={onPress} style={styles.clickAway} />
}

/**
 * Floating content needs a `zIndex` above 1 to stay pressable; the dropdown and the dialog use 2.
 */
const styles = StyleSheet.create({ clickAway: { inset: 0, position: 'absolute', zIndex: 1 } })
