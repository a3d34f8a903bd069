/*
 * Lays an optional cover image behind its children and clips it to the area's shape. The children
 * are rendered after the image, so they sit above it. Without a URL only the background colour
 * shows. An image with missing or empty alternative text is not an accessibility element of its
 * own.
 */
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'

export type CardSize = 'md' | 'sm'
export type PictureSource = { imageUrl?: string; imageAltText?: string }

type Props = PictureSource & { style: StyleProp<ViewStyle>; children?: ReactNode }

/** A picture that covers its area, under whatever is laid on it. */
export function CardPicture({ imageUrl, imageAltText, style, children }: Props) {
  const styles = useStyles()
  return (
    <View style={[styles.area, style]}>
      {!!imageUrl && (
        <Image
          source={{ uri: imageUrl }}
          contentFit="cover"
          accessible={!!imageAltText}
          accessibilityLabel={imageAltText ?? ''}
          style={StyleSheet.absoluteFill}
        />
      )}
      {children}
    </View>
  )
}

const useStyles = createUseStyles(({ colors }) => ({
  area: { overflow: 'hidden', backgroundColor: colors.surface.secondary },
}))
