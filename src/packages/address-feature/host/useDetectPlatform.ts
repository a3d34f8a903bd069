import { createContext, use } from 'react'
import { system } from '#/platform/system'
import type { OperatingSystem } from '#/platform/system/types'

type HostPlatform = OperatingSystem | 'web'

/** A web site that hosts the package says so here. The app is a phone app wherever it runs. */
export const HostPlatformContext = createContext<HostPlatform | undefined>(undefined)

export function useDetectPlatform(): { platform: HostPlatform } {
  return { platform: use(HostPlatformContext) ?? system.os }
}
