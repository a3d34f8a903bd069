import { engagementService } from '#/platform/engagement/sdk'
import { reportError } from '#/services/errors/reportError'
import { isSwrveEnabled } from '../senders/swrveEvent'
import type { Swrve } from './SwrveContext'

interface SwrveHost {
  /** Whether Swrve is enabled and consented to. */
  isActive: () => boolean
  getDeviceId: () => string | undefined
  onUserId: (userId: string) => void
}

function reportSwrveError(operationName: string, message?: string) {
  void reportError('Flow.Error.Generic', { operationName, message })
}

// A build without Swrve never starts the native SDK, which then must not be asked anything.
const hasStartedTracking = async () => isSwrveEnabled() && engagementService.isStarted()
const getUserId = async () => (isSwrveEnabled() ? engagementService.getUserId() : '')
const getExternalUserId = async () => (isSwrveEnabled() ? engagementService.getExternalUserId() : '')

export function createSwrve({ isActive, getDeviceId, onUserId }: SwrveHost): Swrve {
  async function stopTracking() {
    try {
      if (!(await hasStartedTracking())) return
      engagementService.stopTracking()
      onUserId(await getUserId())
    } catch {
      reportSwrveError('FailToStopSwrveTracking')
    }
  }

  async function identify(customerId?: string | null) {
    if (!isActive()) return
    const user = [customerId, getDeviceId()].find(Boolean)
    if (!user) {
      reportSwrveError('FailToIdentifySwrveClient', 'Client ID is undefined.')
      return
    }

    try {
      await engagementService.identify(user)
      // Identifying starts the tracking, and consent may have been withdrawn while the request was under way.
      if (isActive()) onUserId(await getUserId())
      else await stopTracking()
    } catch {
      reportSwrveError('FailToIdentifySwrveClient')
    }
  }

  return { getUserId, getExternalUserId, hasStartedTracking, identify, stopTracking }
}
