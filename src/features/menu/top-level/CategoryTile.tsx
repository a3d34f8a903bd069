import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { useCountryConfig } from '#/services/market/ConfigContext'
import type { TopLevelCategory } from '#/state/selectors/menuSelectors'
import { colours } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { clampFontScale } from '#/theme/useThemeParams'
import { getColourBrightness } from './getColourBrightness'

const TILE_HEIGHT = 80
const LIGHT_FROM = 0.62

/** Darkens both ends of the picture, so that a light name and the chevron stay readable. */
const SHADING = {
  colors: ['rgba(0, 0, 0, 0.45)', 'rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.1)'],
  locations: [0, 0.6, 0.8, 1],
  start: { x: 0, y: 0 },
  end: { x: 1, y: 0 },
} as const

type Props = { category: TopLevelCategory; onPress: () => void }

export function CategoryTile({ category, onPress }: Props) {
  const { categoryName, categoryColor, categoryLogoUrl } = category
  const { WEB_UBO_URL } = useCountryConfig()
  const styles = useStyles()
  const isLight = getColourBrightness(categoryColor) >= LIGHT_FROM

  return (
    <Touchable
      testID={`${categoryName}.touchableOpacity`}
      role="button"
      aria-label={categoryName}
      onPress={onPress}
      style={styles.tile}
    >
      <Image
        testID={`${categoryName}.menuCategoryLogo`}
        source={{ uri: WEB_UBO_URL + categoryLogoUrl }}
        accessibilityLabel=""
        priority="normal"
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      {isLight && <LinearGradient {...SHADING} style={StyleSheet.absoluteFill} />}
      <Text testID="categoryName" style={[styles.name, isLight && styles.shadowed, { color: categoryColor }]}>
        {categoryName}
      </Text>
      {isLight && (
        <StaticSvgIcon name="chevron" height={13} fill={colours.defaultButtonText} opacity={1} isUnstyled />
      )}
    </Touchable>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }, _props: object, { fontScale }) => ({
  tile: {
    alignItems: 'center',
    backgroundColor: colours.sectionBackground,
    borderRadius: 8,
    flexDirection: 'row',
    height: TILE_HEIGHT * clampFontScale(fontScale),
    overflow: 'hidden',
    paddingHorizontal: spacing.extraLarge,
  },
  name: { ...textStyle(fontSizes.heading, 'semibold').text, flex: 1 },
  shadowed: {
    textShadowColor: 'rgba(0, 0, 0, 0.85)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
}))
