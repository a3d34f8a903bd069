export type AlertButton = {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  onPress?: () => void
}

export type AlertOptions = {
  /** Android only: the back button or a tap outside closes the alert. */
  cancelable?: boolean
  onDismiss?: () => void
}

export type Alerts = {
  /** Shows a system alert; without buttons it has a single "OK". */
  show(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void
}
