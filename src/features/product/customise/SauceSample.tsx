/*
 * Chooses how a sauce is pictured, in a fixed order of preference, and leaves size and shape to
 * the calling tile.
 */
import type { ImageStyle } from 'expo-image'
import { View } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { NO_SAUCE } from '#/ordering/product/customisedItem'
import type { PickerElement } from '#/ordering/product/itemData'
import { SiteImage } from './SiteImage'

type Props = {
  sauce: PickerElement
  crossSize: number
  /**
   * Limited to properties that both a plain view and an image accept, because the same style goes
   * to either.
   */
  style: Pick<ImageStyle, 'width' | 'height' | 'borderRadius'>
}

/** A sauce's colour, a cross for none, or else its picture. */
export function SauceSample({ sauce: { code, name, color, imageUri }, crossSize, style }: Props) {
  // A colour is tested first, so it wins over a picture and even over the cross.
  if (color) return <View testID={`sauce.color.${color}`} style={[style, { backgroundColor: color }]} />
  if (code === NO_SAUCE) {
    return <StaticSvgIcon name="cross" fill="#191919" width={crossSize} height={crossSize} isUnstyled />
  }
  return (
    <SiteImage
      testID={`sauce.image.${name}`}
      path={imageUri}
      name={name}
      contentFit="contain"
      style={style}
    />
  )
}
