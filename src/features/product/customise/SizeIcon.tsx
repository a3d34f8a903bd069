/*
 * Draws the inside of a size tile: a drawing that grows with the item's position, then its name
 * and its price difference. Selection recolours the drawing here and the name through the shared
 * tile styles.
 */
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import type { TileProps } from './SimpleGridItem'
import { CircleIcon, ExtraLarge } from './sizeDrawings'
import { useTileStyles } from './useTileStyles'

export function SizeIcon({ name, price, selected, index = 0 }: TileProps) {
  const { colours } = useVantarosTheme()
  const { locale } = useLanguage()
  const tile = useTileStyles({ selected })

  const Drawing = index === 0 ? CircleIcon : ExtraLarge
  // The position sets the diameter: 26 for index 0, 39 for 1, 52 for 2 and 65 for 3.
  const diameter = 26 + 13 * index
  const difference = price
    ? `${price > 0 ? '+' : '-'} ${getFormattedPrice(Math.abs(price), locale)}`
    : undefined

  return (
    <>
      <View style={styles.frame}>
        <Drawing
          color={selected ? colours.highlightColor : colours.vantarosSlate}
          width={diameter}
          height={diameter}
        />
      </View>
      <StandardText testID={`size.name.${name}`} text={name} fontSize="15" style={tile.name} />
      <StandardText testID={`size.price.${name}`} text={difference} fontSize="14" style={tile.price} />
    </>
  )
}

/**
 * The minimum height equals the diameter at index 3, so up to there the names of neighbouring
 * tiles start at the same height.
 */
const styles = StyleSheet.create({ frame: { justifyContent: 'center', minHeight: 65 } })
