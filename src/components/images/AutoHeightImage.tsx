import { Image, useImage, type ImageProps } from 'expo-image'
import noop from 'lodash/noop'
import { useState } from 'react'
import { View } from 'react-native'

type Props = Omit<ImageProps, 'source'> & { source: { uri: string }; maxHeight?: number }

/** A remote picture that takes the width on offer and the height that its proportions ask for. */
export function AutoHeightImage({ source, maxHeight, style, ...image }: Props) {
  const [width, setWidth] = useState(0)
  // A picture that cannot be fetched takes no room.
  const picture = useImage(source.uri, { onError: noop })
  const height = picture?.width && width ? (picture.height / picture.width) * width : undefined

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Image {...image} source={source} style={[style, height !== undefined && { height }, { maxHeight }]} />
    </View>
  )
}
