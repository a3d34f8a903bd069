import { engagementService } from '#/platform/engagement/sdk'
import { reportError } from '#/services/errors/reportError'
import { quietly } from '../senders/quietly'
import { isSwrveEnabled } from '../senders/swrveEvent'
import type { Swrve } from './SwrveContext'

type SwrveHost = {
  /** Whether Swrve is enabled and consented to. */
  isActive: () => boolean
  getDeviceId: () => string | undefined
  onUserId: (userId: string) => void
  /** An identification has ended, and Swrve now keeps what it is told. */
  onStarted: () => void
}

function reportSwrveError(operationName: string, message?: string) {
  void reportError('Flow.Error.Generic', { operationName, message })
}

// A build without Swrve never starts the native SDK, which then must not be asked anything.
const hasStartedTracking = async () => isSwrveEnabled() && engagementService.isStarted()
const getUserId = async () => (isSwrveEnabled() ? engagementService.getUserId() : '')
const getExternalUserId = async () => (isSwrveEnabled() ? engagementService.getExternalUserId() : '')

export function createSwrve({ isActive, getDeviceId, onUserId, onStarted }: SwrveHost): Swrve {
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
      onUserId(await getUserId())
    } catch {
      reportSwrveError('FailToIdentifySwrveClient')
    }

    // Even a failed request can start the tracking, and consent may have been withdrawn while it was under way.
    await quietly(async () => {
      if (!isActive()) await stopTracking()
      else if (await hasStartedTracking()) onStarted()
    })
  }

  return { getUserId, getExternalUserId, hasStartedTracking, identify, stopTracking }
}
