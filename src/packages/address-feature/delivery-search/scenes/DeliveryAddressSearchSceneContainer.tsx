import { useState } from 'react'
import { type LayoutRectangle, StyleSheet } from 'react-native'
import { SafeAreaView } from '#/platform/safe-area'
import { DeliveryAddressSearchContainer } from './DeliveryAddressSearchContainer'

/** The delivery search as a page of the host. */
export function DeliveryAddressSearchSceneContainer() {
  const [layout, setLayout] = useState<LayoutRectangle>()

  return (
    <SafeAreaView style={styles.page} onLayout={({ nativeEvent }) => setLayout(nativeEvent.layout)}>
      <DeliveryAddressSearchContainer safeAreaDimensions={layout} isModalSheetMode={false} />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
