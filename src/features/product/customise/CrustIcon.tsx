/*
 * Draws one crust choice as a round picture in a ring with its name and surcharge below. The tile
 * styles take the selected state, so ring and texts can follow it.
 */
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'
import type { TileProps } from './SimpleGridItem'
import { SiteImage } from './SiteImage'
import { useTileStyles } from './useTileStyles'

export function CrustIcon({ imageUri, name, price, selected }: TileProps) {
  const { locale } = useLanguage()
  const tile = useTileStyles({ selected })
  // The plus sign marks the amount as an addition to the product's price. A price of zero or none
  // gives no surcharge text.
  const surcharge = price ? `+${getFormattedPrice(price, locale)}` : undefined

  return (
    <>
      <View testID={`crust.circle.${name}`} style={[tile.ring, styles.ring]}>
        <SiteImage testID={`crust.image.${name}`} path={imageUri} name={name} style={styles.image} />
      </View>
      <StandardText testID={`crust.name.${name}`} text={name} fontSize="15" style={tile.name} />
      <StandardText testID={`crust.price.${name}`} text={surcharge} fontSize="14" style={tile.price} />
    </>
  )
}

/**
 * The ring's 4-point border leaves 72 of its 80 points inside, so the 68-point picture keeps a
 * narrow gap. Each radius is half its size, which makes both circles.
 */
const styles = StyleSheet.create({
  ring: { borderRadius: 40, borderWidth: 4, height: 80, width: 80 },
  image: { borderRadius: 34, height: 68, width: 68 },
})
