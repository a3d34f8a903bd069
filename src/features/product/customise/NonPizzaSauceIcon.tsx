/*
 * Draws one option choice as a wide sample with its name beneath. The selected state goes only to
 * the name, so the frame looks the same either way.
 */
import { StyleSheet, View } from 'react-native'
import { NO_SAUCE } from '#/ordering/product/customisedItem'
import { SauceName } from './SauceName'
import { SauceSample } from './SauceSample'
import type { TileProps } from './SimpleGridItem'

/** One choice for an option slot, such as a dip. */
export function NonPizzaSauceIcon({ selected, ...sauce }: TileProps) {
  // The choice of no sauce shows just the cross, without a name.
  return (
    <>
      <View testID={`sauce.circle.${sauce.name}`} style={[styles.sample, styles.frame]}>
        <SauceSample sauce={sauce} crossSize={52} style={styles.sample} />
      </View>
      {sauce.code !== NO_SAUCE && <SauceName name={sauce.name} selected={selected} />}
    </>
  )
}

/**
 * The sample style serves both the frame and its content, so a colour or picture fills the whole
 * 106 by 70 area. The frame style centres the smaller cross.
 */
const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  sample: { borderRadius: 8, height: 70, width: 106 },
})
