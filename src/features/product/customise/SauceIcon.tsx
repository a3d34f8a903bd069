/*
 * Draws one pizza sauce as a small round sample inside a ring, with the name below. Here both the
 * ring and the name receive the selected state.
 */
import { StyleSheet, View } from 'react-native'
import { SauceName } from './SauceName'
import { SauceSample } from './SauceSample'
import type { TileProps } from './SimpleGridItem'
import { useTileStyles } from './useTileStyles'

export function SauceIcon({ selected, ...sauce }: TileProps) {
  const tile = useTileStyles({ selected })

  return (
    <>
      <View testID={`sauce.circle.${sauce.name}`} style={[tile.ring, styles.ring]}>
        <SauceSample sauce={sauce} crossSize={26} style={styles.sample} />
      </View>
      <SauceName name={sauce.name} selected={selected} />
    </>
  )
}

/**
 * The 2-point border leaves 30 of 34 points inside, so the 26-point sample keeps a gap to the
 * ring.
 */
const styles = StyleSheet.create({
  ring: { borderRadius: 17, borderWidth: 2, height: 34, width: 34 },
  sample: { borderRadius: 13, height: 26, width: 26 },
})
