import type { ReactNode } from 'react'

export type DeviceFrameProps = { children: ReactNode }
