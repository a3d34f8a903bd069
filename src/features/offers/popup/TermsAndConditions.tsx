/*
 * Shows a title that folds an offer's disclaimers in and out. The open state is kept here, and
 * nobody outside is told when it changes.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StandardText } from '#/components/text/StandardText'
import type { OfferRecord } from '#/ordering/offers/offerRecord'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'

type Props = { disclaimers?: OfferRecord['disclaimers']; showTermsOnOpen?: boolean }

export function TermsAndConditions({ disclaimers, showTermsOnOpen = false }: Props) {
  const { t } = useTranslation('menu')
  // The prop gives only the starting state; changing it later neither opens nor closes a mounted
  // list.
  const [isOpen, setIsOpen] = useState(showTermsOnOpen)
  // With no disclaimers the title disappears too. The check follows the hooks, so their order
  // holds if disclaimers arrive later.
  if (!disclaimers?.length) return null

  return (
    <View testID="terms-and-conditions" style={styles.container}>
      <Touchable
        role="button"
        aria-expanded={isOpen}
        hitSlop={spacing.large}
        onPress={() => setIsOpen(!isOpen)}
      >
        <StandardText text={t('OfferTermsAndConditionsLabel', 'Terms & Conditions')} style={styles.title} />
      </Touchable>
      {isOpen && (
        <ScrollView nestedScrollEnabled persistentScrollbar style={styles.terms}>
          {disclaimers.map(({ code, text }) => (
            <StandardText key={code} text={text} fontSize={13} style={styles.term} />
          ))}
        </ScrollView>
      )}
    </View>
  )
}

/**
 * Long terms scroll within their own 100 high area. As that area sits inside the popup's scroll
 * view, it needs nestedScrollEnabled to scroll on Android.
 */
const styles = StyleSheet.create({
  container: { paddingHorizontal: spacing.extraLarge, paddingTop: spacing.large },
  title: { color: colours.hyperlink },
  terms: { maxHeight: 100 },
  term: { color: colours.disclaimer, marginTop: spacing.small },
})
