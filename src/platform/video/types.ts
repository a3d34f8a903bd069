import type { StyleProp, ViewStyle } from 'react-native'

/** A muted video without controls that covers its box and plays for ever. */
export type LoopingVideoProps = {
  uri: string
  paused: boolean
  onError: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
}
