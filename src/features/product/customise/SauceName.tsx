/*
 * Shows a sauce's name in the tile style for its selected state, shared by the round and the wide
 * sauce tiles.
 */
import { View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { useTileStyles } from './useTileStyles'

export function SauceName({ name, selected }: { name: string; selected: boolean }) {
  const tile = useTileStyles({ selected })

  return (
    <View testID={`sauce.name-style.${name}`}>
      <StandardText testID={`sauce.name.${name}`} text={name} fontSize="15" style={tile.name} />
    </View>
  )
}
