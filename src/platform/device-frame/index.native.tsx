import type { DeviceFrameProps } from './types'

export function DeviceFrame({ children }: DeviceFrameProps) {
  return children
}
