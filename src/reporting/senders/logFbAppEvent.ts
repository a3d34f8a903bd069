/*
 * Reports a completed e-mail registration without making the caller wait or fail.
 */
import { appEventsService } from '#/platform/app-events/sdk'
import { quietly } from './quietly'

export function logFbAppEvent(): void {
  void quietly(() => appEventsService.logCompletedRegistration('email'))
}
