import { useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { Checkbox } from '#/components/inputs/Checkbox'
import { SearchBar } from '#/components/inputs/SearchBar'
import { Screen } from '#/components/screen/Screen'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { useVantarosTheme } from '#/theme/useVantarosTheme'

export function FeatureFlagScene() {
  const { colours, spacing } = useVantarosTheme()
  const styles = useStyles()
  const { features, overrides, setOverride } = useLaunchDarkly()
  const [search, setSearch] = useState('')

  const flags = Object.entries(features)
    .filter(([key, value]) => typeof value === 'boolean' && key.toLowerCase().includes(search.toLowerCase()))
    .map(([key, value]) => ({ key, isOn: Boolean(overrides[key] ?? value), isOverridden: key in overrides }))

  return (
    <Screen
      screenName="feature-flag"
      screenClass="feature-flag-scene"
      padding={spacing.medium}
      backgroundColor={colours.backgroundColor}
    >
      <SearchBar
        testID="feature-flag-search-bar"
        placeholder="Search flags"
        autoCapitalize="none"
        autoCorrect={false}
        value={search}
        onChangeText={setSearch}
      />
      <ScrollView keyboardShouldPersistTaps="handled">
        {flags.map(({ key, isOn, isOverridden }) => (
          <View key={key} style={styles.row}>
            <Text numberOfLines={1} style={styles.key}>
              {key}
            </Text>
            <Checkbox
              testID={`${key}-checkbox`}
              accessibilityLabel={key}
              selected={isOn}
              color={isOverridden ? colours.errorMessage : colours.activeColor}
              onSelect={() => setOverride(key, !isOn)}
            />
          </View>
        ))}
      </ScrollView>
    </Screen>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    minHeight: 44,
    paddingHorizontal: spacing.medium,
  },
  key: { ...textStyle(fontSizes.bodyText).text, flex: 1, color: colours.black },
}))
