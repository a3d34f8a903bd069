import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { DisclaimerText } from './DisclaimerText'

type Props = { containerStyle?: StyleProp<ViewStyle> }

/** The small print. A market leaves a block out by giving it no text. */
export function Disclaimers({ containerStyle }: Props) {
  const { t } = useTranslation('footer')
  const [year] = useState(() => new Date().getFullYear())
  const energyNote = t('kjInfo', '')

  return (
    <View testID="Disclaimer" style={[styles.container, containerStyle]}>
      <DisclaimerText markdown={t('TermsAndConditionsHeader', '# Terms & Conditions')} />
      <DisclaimerText markdown={t('SurchargeDisclaimer', '')} />
      <DisclaimerText markdown={t('TermsAndConditionsBody', '')} />
      {!!energyNote && (
        <View style={styles.energyBox}>
          <DisclaimerText markdown={energyNote} centred weight="semibold" />
        </View>
      )}
      <DisclaimerText
        markdown={t('Copyright', "© {{year}} Vantaro's. All rights reserved.", { year })}
        centred
      />
    </View>
  )
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: spacing.extraSmall },
  energyBox: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.vantarosSlate,
    borderTopWidth: StyleSheet.hairlineWidth,
    marginHorizontal: spacing.large,
    marginVertical: spacing.small,
    paddingHorizontal: spacing.medium,
  },
})
