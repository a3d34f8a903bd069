import { Image } from 'expo-image'
import range from 'lodash/range'
import { StyleSheet, View } from 'react-native'
import type { Camera } from './camera'
import { TOWN_TILE, TOWN_TILE_SIZE } from './townTile'
import type { MapSize } from './types'
import { toWorldPixel } from './webMercator'

type Props = { camera: Camera; size: MapSize }

const TILE = { uri: TOWN_TILE }

/** Where the tiles that cover `length` begin, when its middle is the world pixel `middle`. */
function tileOffsets(middle: number, length: number, tileSize: number): number[] {
  const edge = middle - length / 2
  return range(Math.floor(edge / tileSize) * tileSize - edge, length, tileSize)
}

/** The town looks alike from every height, but it slides and grows with the camera as a real one would. */
export function Town({ camera: { center, zoom }, size }: Props) {
  const tileSize = Math.round(TOWN_TILE_SIZE * 2 ** (zoom - Math.round(zoom)))
  const { x, y } = toWorldPixel(center, zoom)
  const columns = tileOffsets(Math.round(x), size.width, tileSize)

  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.town]}>
      {tileOffsets(Math.round(y), size.height, tileSize).flatMap((top, row) =>
        columns.map((left, column) => (
          <Image
            key={`${row}-${column}`}
            source={TILE}
            accessibilityLabel=""
            style={[styles.tile, { top, left, width: tileSize, height: tileSize }]}
          />
        )),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  town: { pointerEvents: 'none', backgroundColor: '#efede8' },
  tile: { position: 'absolute' },
})
