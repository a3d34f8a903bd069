import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import { colours } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

export function UpgradeNotice() {
  const { t } = useTranslation('menu')
  const styles = useStyles()

  return (
    <View style={styles.notice}>
      <StaticSvgIcon name="exclamation" width={16} height={16} fill={colours.white} isUnstyled />
      <StandardText
        text={t('MenuCallToAction', 'Products marked "Upgrade" will incur an additional cost.')}
        style={styles.text}
      />
    </View>
  )
}

const useStyles = createUseThemedStyles(({ borderRadius, spacing }) => ({
  notice: {
    alignItems: 'center',
    backgroundColor: colours.activeColor,
    borderRadius,
    flexDirection: 'row',
    gap: spacing.medium,
    marginHorizontal: spacing.large,
    marginTop: spacing.large,
    padding: spacing.large,
  },
  text: { color: colours.white, flex: 1 },
}))
