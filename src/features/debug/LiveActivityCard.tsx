import noop from 'lodash/noop'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { isLiveActivityBackEndPushSupported } from '#/features/tracker/live-activity/support'
import { Button } from '#/packages/ubo-ux'
import { LiveActivityManager } from '#/platform/live-activity/sdk'
import type { ActivityMethod } from '#/platform/live-activity/types'
import { InfoSection } from './InfoSection'

const SAMPLE_STORE = { storeNo: 1001, media: { name: 'Harbourside' } }
const SAMPLE_ARRIVAL = '2030-01-15T18:45:00+11:00'
const SAMPLE_ORDER_IDS = {
  Delivery: '3f0c8a52-6d1e-4b7a-9c34-51e2a7d90b16',
  Pickup: 'b84e17c9-20f5-4d63-8a0b-c97d3e5f2a48',
}

const CONTROL = { size: 'large', align: 'left' } as const

function start(method: ActivityMethod) {
  LiveActivityManager.startActivity(
    method,
    SAMPLE_ORDER_IDS[method],
    SAMPLE_STORE,
    'SentToStore',
    SAMPLE_ARRIVAL,
  ).catch(noop)
}

/** Drives a sample order's activity on the lock screen. */
export function LiveActivityCard() {
  const [pushToken, setPushToken] = useState('')
  const [pushToStartToken, setPushToStartToken] = useState('')

  useEffect(() => {
    LiveActivityManager.getPushToken().then(setPushToken, noop)
    if (isLiveActivityBackEndPushSupported())
      LiveActivityManager.getPushToStartToken().then(setPushToStartToken, noop)
    return LiveActivityManager.onPushTokenReceived((event) => setPushToken(event.pushToken))
  }, [])

  function stop() {
    LiveActivityManager.endActivity().catch(noop)
    setPushToken('')
  }

  return (
    <CollapsableTitledCard primaryTitle="Live Activity" startCollapsed testID="live-activity">
      <View style={styles.controls}>
        <Button
          {...CONTROL}
          trackingId="live_activity-start-delivery"
          type="primary"
          label="Start delivery order"
          onPress={() => start('Delivery')}
        />
        <Button
          {...CONTROL}
          trackingId="live_activity-start-pickup"
          type="accent"
          label="Start pickup order"
          onPress={() => start('Pickup')}
        />
        <Button
          {...CONTROL}
          trackingId="live_activity-update-status"
          type="secondary"
          label="Update to next order status"
          onPress={() => void LiveActivityManager.updateActivity().catch(noop)}
        />
        <Button
          {...CONTROL}
          trackingId="live_activity-stop"
          type="destructive"
          label="Stop activity"
          onPress={stop}
        />
      </View>
      {pushToStartToken !== '' && <InfoSection title="Start Push Token:" lines={[pushToStartToken]} />}
      {pushToken !== '' && <InfoSection title="Update Push Token:" lines={[pushToken]} />}
    </CollapsableTitledCard>
  )
}

const styles = StyleSheet.create({ controls: { gap: 8 } })
