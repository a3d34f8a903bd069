/*
 * Plays a muted, looping video as a backdrop, without controls and hidden from screen readers. The
 * player is configured when it is created; after that, one effect reports its errors and another
 * follows `paused`.
 */
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useEffectEvent } from 'react'
import { View } from 'react-native'
import type { LoopingVideoProps } from './types'

const FILL = { width: '100%', height: '100%' } as const

export function LoopingVideo({ uri, paused, onError, style, testID }: LoopingVideoProps) {
  const player = useVideoPlayer(uri, (created) => {
    created.loop = true
    created.muted = true
    // A silent backdrop must not stop the customer's music.
    created.audioMixingMode = 'mixWithOthers'
  })

  // Calls the latest `onError` without being a dependency of the effect, so a new callback from
  // the parent does not resubscribe the listener.
  const fail = useEffectEvent(onError)
  useEffect(() => {
    const subscription = player.addListener('statusChange', ({ status }) => {
      if (status === 'error') fail()
    })
    return () => subscription.remove()
  }, [player])

  useEffect(() => {
    if (paused) player.pause()
    else player.play()
  }, [player, paused])

  return (
    <View testID={testID} aria-hidden style={style}>
      <VideoView player={player} nativeControls={false} contentFit="cover" style={FILL} />
    </View>
  )
}
