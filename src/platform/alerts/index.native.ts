import { Alert } from 'react-native'
import type { Alerts } from './types'

export const alerts: Alerts = {
  show: (...alert) => Alert.alert(...alert),
}
