import { useState } from 'react'
import { type LayoutRectangle, StyleSheet } from 'react-native'
import { SafeAreaView } from '#/platform/safe-area'
import { DeliveryAddressSearchContainer } from './DeliveryAddressSearchContainer'

/** The delivery search as a page of the host, which stays mounted while another page covers it. */
export function DeliveryAddressSearchSceneContainer({ isCovered }: { isCovered?: boolean }) {
  const [layout, setLayout] = useState<LayoutRectangle>()

  return (
    <SafeAreaView style={styles.page} onLayout={({ nativeEvent }) => setLayout(nativeEvent.layout)}>
      <DeliveryAddressSearchContainer
        safeAreaDimensions={layout}
        isModalSheetMode={false}
        isCovered={isCovered}
      />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
