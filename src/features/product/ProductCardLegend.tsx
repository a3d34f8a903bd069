/*
 * Draws a product's legend icons in a row, with pictures loaded from the current market's ordering
 * site. Legends without an image are skipped, and null or missing legends leave the row empty.
 */
import { Image, type ImageStyle } from 'expo-image'
import { StyleSheet, View, type StyleProp } from 'react-native'
import { suffixedId } from '#/components/testIds'
import type { MenuLegendOld } from '#/ordering/menu/menuRecords'
import { useCountryConfig } from '#/services/market/ConfigContext'

type Props = {
  legends?: readonly MenuLegendOld[] | null
  legendStyle?: StyleProp<ImageStyle>
  testID?: string
}

/** A product's marks, such as vegetarian or hot, the first at the right end. */
export function ProductCardLegend({ legends, legendStyle, testID }: Props) {
  const { WEB_UBO_URL } = useCountryConfig()

  // The image url is a path that is joined to the site address as it stands. The caller's
  // legendStyle comes last, so a width of 20 there replaces the 23 here.
  return (
    <View testID={suffixedId(testID, '.legendsContainer')} style={styles.row}>
      {legends?.map(
        ({ code, image }) =>
          image && (
            <Image
              key={code}
              testID={`${code}.menuProductCardLegend`}
              source={`${WEB_UBO_URL}${image.url}`}
              accessible
              accessibilityLabel={image.altText ?? ''}
              style={[styles.legend, legendStyle]}
            />
          ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse' },
  legend: { height: 23, margin: 2, width: 23 },
})
