import { AutoEnvAttributes, ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk'
import noop from 'lodash/noop'
import * as v from 'valibot'
import { flagValuesSchema, type CreateFlagClient } from './types'

export const createFlagClient: CreateFlagClient = ({ clientKey, audience, onValues }) => {
  const client = new ReactNativeLDClient(clientKey, AutoEnvAttributes.Enabled)
  const publish = () => onValues(v.parse(flagValuesSchema, client.allFlags()))

  // An anonymous context without a key gets one that the SDK keeps on the device.
  const identify = () =>
    client.identify({ kind: 'user', anonymous: true, key: '', ...audience }).then(publish, noop)

  client.on('change', publish)

  return {
    firstFetch: identify(),
    refresh: identify,
    evaluate: (key, defaultValue) => void client.variation(key, defaultValue),
    track: (name, value) => client.track(name, undefined, value),
    close: () => {
      client.off('change', publish)
      client.close().catch(noop)
    },
  }
}
