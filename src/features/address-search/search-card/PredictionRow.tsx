import { Text, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { SvgIconName } from '#/components/icons/svgIcons'
import { accessibilityLabelGenerator } from '#/ordering/menu/shortTexts'
import { colours } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

type Props = {
  listTestID: string
  /** Names the row within its list, in its test ids and to a screen reader. */
  name?: string
  label?: string
  title: string
  subtitle?: string
  icon?: SvgIconName
  hasTopBorder: boolean
  onPress: () => void
}

export function PredictionRow({
  listTestID,
  name = '',
  label,
  title,
  subtitle,
  icon,
  hasTopBorder,
  onPress,
}: Props) {
  const styles = useStyles()
  const id = (part: string) => `${listTestID}.${name}.${part}`

  return (
    <Touchable
      testID={id('wrapper.touchable')}
      role="button"
      aria-label={label ?? accessibilityLabelGenerator([title, subtitle])}
      onPress={onPress}
    >
      <View testID={`${listTestID}.generic`} style={[styles.row, hasTopBorder && styles.topBorder]}>
        {icon && (
          <View testID={id('iconContainer')}>
            <View testID={id(`iconIcon.${icon}`)}>
              <StaticSvgIcon name={icon} isUnstyled />
            </View>
          </View>
        )}
        <View accessibilityLabel={name} style={styles.texts}>
          <Text testID={id('address')} numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {Boolean(subtitle) && (
            <Text testID={id('name')} style={styles.subtitle}>
              {subtitle}
            </Text>
          )}
        </View>
        <StaticSvgIcon name="chevron" fill={colours.black} isUnstyled />
      </View>
    </Touchable>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing.large,
    paddingEnd: spacing.medium,
    paddingVertical: spacing.large,
  },
  topBorder: { borderTopColor: colours.searchContainerBorder, borderTopWidth: 1 },
  texts: { flex: 1 },
  title: { ...textStyle(fontSizes.cardTitle, 'semibold').text, color: colours.activeColor },
  subtitle: { ...textStyle(fontSizes.bodyText).text, color: colours.black },
}))
