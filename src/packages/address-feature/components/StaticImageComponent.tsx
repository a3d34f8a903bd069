import { Image, type ImageProps } from 'expo-image'
import { useImageAssets } from '../contexts/AddressFeatureContext'

type Props = { imageName: string; resizeMode?: 'cover' | 'contain'; style?: ImageProps['style'] }

/** One of the host's decorative pictures, if it has one of that name. */
export function StaticImageComponent({ imageName, resizeMode = 'cover', style }: Props) {
  const source = useImageAssets().getImageAsset(imageName)
  if (!source) return null

  return (
    <Image
      testID={`${imageName}-image`}
      source={source}
      accessibilityLabel=""
      contentFit={resizeMode}
      style={style}
    />
  )
}
