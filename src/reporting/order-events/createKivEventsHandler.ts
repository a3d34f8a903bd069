import { firstValueFrom } from 'rxjs'
import { sendKivEventMutation } from '#/graphql/generated/documents'
import type { KivEventInput } from '#/graphql/generated/types'
import { createConfig } from '#/services/backend/createConfig'
import { graphQLMutation } from '#/services/backend/graphQLRequests'
import { reportError } from '#/services/errors/reportError'
import { quietly } from '../senders/quietly'
import { createSendKivEvents } from './createSendKivEvents'
import type { SendKivEvents } from './kivEventInfo'
import { createKivMappers, type KivState } from './kivMappers'

function createSendGraphQLMutation() {
  return async (input: KivEventInput) => {
    try {
      await firstValueFrom(graphQLMutation(sendKivEventMutation, await createConfig({ input })))
    } catch (error) {
      if (!(error instanceof Error)) return
      void reportError('Flow.Error.Generic', { message: `Error in sendKivEventMutation: ${error.message}` })
    }
  }
}

/**
 * An order-event sender over a snapshot of the state: one made before a restart still reports the old order.
 * An event that cannot be built is dropped.
 */
export function createKivEventsHandler(state: KivState, enabled = false): { sendKivEvents: SendKivEvents } {
  const { sendKivEvents } = createSendKivEvents({
    isEnabled: () => enabled,
    mappers: createKivMappers(state),
    transport: createSendGraphQLMutation(),
  })
  return { sendKivEvents: (info) => quietly(() => sendKivEvents(info)) }
}
