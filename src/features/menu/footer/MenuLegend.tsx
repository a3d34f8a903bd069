import { Image } from 'expo-image'
import { Fragment } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { StandardText } from '#/components/text/StandardText'
import { useCountryConfig } from '#/services/market/ConfigContext'
import type { getMenuLegends } from '#/state/selectors/menuSelectors'
import { spacing } from '#/theme/standardTheme'

type Props = { menuLegends: ReturnType<typeof getMenuLegends>; style?: StyleProp<ViewStyle> }

/** Explains the symbols on the cards' pictures. */
export function MenuLegend({ menuLegends, style }: Props) {
  const { t } = useTranslation('menu')
  const { WEB_UBO_URL } = useCountryConfig()
  if (!menuLegends) return null

  return (
    <CollapsableTitledCard
      testID="menu-legends-Titled-Card"
      primaryTitle={t('menuLegend')}
      style={[styles.card, style]}
      containerStyle={styles.body}
    >
      <View style={styles.symbols}>
        {menuLegends.images.map(({ name, url }) => (
          <View key={name} style={styles.symbol}>
            <Image
              accessible
              accessibilityLabel={`${name} legend image`}
              source={{ uri: WEB_UBO_URL + url }}
              style={styles.image}
            />
            <StandardText
              testID={`menu-legend-image-label-${name}`}
              accessibilityLabel={`legend name ${name}`}
              text={name}
              fontSize={12}
              style={styles.name}
            />
          </View>
        ))}
      </View>
      {menuLegends.descriptions.map(({ title, description }) => (
        <Fragment key={title}>
          <StandardText
            testID={`menu-legend-title-${title}`}
            text={title}
            fontSize={12}
            weight="bold"
            style={styles.title}
          />
          <StandardText testID={`menu-legend-description-${description}`} text={description} fontSize={12} />
        </Fragment>
      ))}
    </CollapsableTitledCard>
  )
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 0 },
  body: { paddingHorizontal: spacing.extraLarge },
  symbols: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.medium },
  symbol: { alignItems: 'center', gap: spacing.small, width: '25%' },
  image: { height: 38, width: 38 },
  name: { textAlign: 'center' },
  title: { marginTop: spacing.extraLarge },
})
