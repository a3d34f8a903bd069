import { useRoute } from '@react-navigation/native'
import { KivEventInfoType, type InteractionEventInfo } from '#/reporting/order-events/kivEventInfo'
import { useKivEventsHandler } from '#/reporting/order-events/useKivEventsHandler'

/** Gives the sender of order-event interactions, located at the calling screen. */
export function useKivInteractionHandler() {
  const { name } = useRoute()
  const { sendKivEvents } = useKivEventsHandler()

  return (
    eventType: InteractionEventInfo['eventType'],
    additionalInfo?: InteractionEventInfo['additionalInfo'],
  ): void => {
    void sendKivEvents({
      type: KivEventInfoType.InteractionEvent,
      eventType,
      additionalInfo,
      locationPath: `/${name}`,
    })
  }
}
