import { useNavigation } from '@react-navigation/native'
import { useImperativeHandle, useState, type Ref } from 'react'
import { StyleSheet } from 'react-native'
import { TopBarProduct } from '#/packages/ubo-ux'

const SOLID_FROM_OFFSET = 230

export type ProductHeaderHandle = { followScroll: (offset: number) => void }

/** Lies over the picture and turns solid past it. It holds that state itself, so scrolling redraws nothing else. */
export function ProductHeader({ title, ref }: { title: string; ref: Ref<ProductHeaderHandle> }) {
  const navigation = useNavigation()
  const [isOverlay, setIsOverlay] = useState(true)
  useImperativeHandle(
    ref,
    () => ({ followScroll: (offset) => setIsOverlay(offset <= SOLID_FROM_OFFSET) }),
    [],
  )

  return (
    <TopBarProduct
      trackingId="product-view-header"
      productTitle={title}
      isOverlay={isOverlay}
      onClose={() => navigation.goBack()}
      style={styles.bar}
    />
  )
}

const styles = StyleSheet.create({ bar: { position: 'absolute', top: 0, zIndex: 1 } })
