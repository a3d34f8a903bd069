import { BehaviorSubject } from 'rxjs'

export type SystemDialog = {
  title: string
  message?: string
  /** A web page to show in the dialog. */
  pageUrl?: string
  buttons: { text: string; style?: 'default' | 'cancel' | 'destructive'; onPress?: () => void }[]
  /** Present when the back button or a tap outside may close the dialog. */
  onDismiss?: () => void
}

/** The dialogs that the simulated phone has been asked to show; the first is on screen. */
export const dialogQueue = new BehaviorSubject<SystemDialog[]>([])

export function showDialog(dialog: SystemDialog) {
  dialogQueue.next([...dialogQueue.value, dialog])
}

export function closeDialog(dialog: SystemDialog) {
  dialogQueue.next(dialogQueue.value.filter((queued) => queued !== dialog))
}

export function dismissDialog(dialog: SystemDialog) {
  if (!dialog.onDismiss) return
  closeDialog(dialog)
  dialog.onDismiss()
}
