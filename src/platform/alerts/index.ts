import noop from 'lodash/noop'
import { showDialog } from '#/platform/simulator/dialogs'
import { system } from '#/platform/system'
import type { Alerts } from './types'

export const alerts: Alerts = {
  show(title, message, buttons, { cancelable = false, onDismiss = noop } = {}) {
    showDialog({
      title,
      message,
      buttons: buttons?.length ? buttons : [{ text: 'OK' }],
      onDismiss: cancelable && system.os === 'android' ? onDismiss : undefined,
    })
  },
}
