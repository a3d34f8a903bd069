/*
 * Plays the backdrop in an HTML video element, muted because browsers commonly refuse to start
 * sound by themselves. An effect plays or pauses it, and the element reports its own errors.
 */
import noop from 'lodash/noop'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import type { LoopingVideoProps } from './types'

const COVER = { width: '100%', height: '100%', objectFit: 'cover' } as const

export function LoopingVideo({ uri, paused, onError, style, testID }: LoopingVideoProps) {
  const video = useRef<HTMLVideoElement>(null)

  // Depends on `uri` as well, because loading another source pauses the element and it must be
  // started again.
  useEffect(() => {
    if (paused) video.current?.pause()
    // A source that cannot be played also raises the error event.
    else video.current?.play().catch(noop)
  }, [paused, uri])

  return (
    <View testID={testID} aria-hidden style={style}>
      <video ref={video} src={uri} loop muted playsInline onError={onError} style={COVER} />
    </View>
  )
}
