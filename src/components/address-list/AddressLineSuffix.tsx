import { StyleSheet, View } from 'react-native'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import { suffixedId } from '../testIds'
import { StandardText } from '../text/StandardText'

export function AddressLineSuffix({ content, testID }: { content: AddressLine['suffix']; testID?: string }) {
  if (!content) return null

  return content === 'caret' ? (
    <View testID={suffixedId(testID, '.caret')} style={styles.storeDetailsDistance}>
      <StaticSvgIcon name="chevron" fill="black" isUnstyled />
    </View>
  ) : (
    <View testID={suffixedId(testID, '.distance')} style={styles.storeDetailsDistance}>
      <StandardText text={`${content.toFixed(1)} KM`} fontSize="16" weight="semibold" maxLines={1} />
    </View>
  )
}

const styles = StyleSheet.create({ storeDetailsDistance: { justifyContent: 'center', marginLeft: 5 } })
