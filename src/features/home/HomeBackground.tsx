/*
 * Fills the home screen with a looping video or a still picture, and shades the top 180 points
 * with a gradient. The feature flag asks for the video, and a playback error switches to the
 * picture. Focus only pauses the video, so it stays mounted behind other screens.
 */
import { useIsFocused } from '@react-navigation/native'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useManagedAsset } from '#/features/order-start/useManagedAsset'
import { useTheme } from '#/packages/ubo-ux'
import { LoopingVideo } from '#/platform/video'
import { useFeatureBool } from '#/services/flags/useFeature'

const FADE_IN_MS = 200

export function HomeBackground() {
  const { colors } = useTheme()
  const isFocused = useIsFocused()
  const image = useManagedAsset('home_background')
  const video = useManagedAsset('home_video')
  const wantsVideo = useFeatureBool('NativeAppHomeVideo')
  // Nothing sets this back to false, so after one error the picture stays until the component is
  // mounted anew.
  const [hasVideoFailed, setHasVideoFailed] = useState(false)

  return (
    <>
      {wantsVideo && !hasVideoFailed ? (
        <LoopingVideo
          testID="home-background-video-container"
          uri={video.uri}
          paused={!isFocused}
          onError={() => setHasVideoFailed(true)}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <Image
          testID="home-background-image"
          source={image}
          accessibilityLabel=""
          contentFit="cover"
          transition={FADE_IN_MS}
          style={StyleSheet.absoluteFill}
        />
      )}
      {/* Marketing changes the picture; the white logo has to stay legible on any of them. */}
      <LinearGradient colors={[colors.special.scrimDefault, 'transparent']} style={styles.shade} />
    </>
  )
}

/**
 * Drawn after the picture or video, and therefore on top of it.
 */
const styles = StyleSheet.create({ shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 180 } })
