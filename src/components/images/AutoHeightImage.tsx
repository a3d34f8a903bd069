import { Image, type ImageProps } from 'expo-image'
import noop from 'lodash/noop'
import { useEffect, useState } from 'react'
import { Image as NativeImage, View } from 'react-native'

type Props = Omit<ImageProps, 'source'> & { source: { uri: string }; maxHeight?: number }

/** A remote picture that takes the width on offer and the height that its proportions ask for. */
export function AutoHeightImage({ source, maxHeight, style, ...image }: Props) {
  const [width, setWidth] = useState(0)
  const heightPerWidth = useHeightPerWidth(source.uri)
  const height = heightPerWidth && width ? heightPerWidth * width : undefined

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Image {...image} source={source} style={[style, height !== undefined && { height }, { maxHeight }]} />
    </View>
  )
}

function useHeightPerWidth(uri: string) {
  const [measured, setMeasured] = useState<{ uri: string; ratio: number }>()

  useEffect(() => {
    let isWanted = true
    // A picture that cannot be fetched takes no room.
    NativeImage.getSize(uri, (width, height) => isWanted && setMeasured({ uri, ratio: height / width }), noop)
    return () => {
      isWanted = false
    }
  }, [uri])

  return measured?.uri === uri ? measured.ratio : undefined
}
