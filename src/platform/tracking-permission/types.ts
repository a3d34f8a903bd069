/** iOS App Tracking Transparency. The system asks once and repeats that answer afterwards. */
export interface TrackingPermission {
  request: () => Promise<'granted' | 'denied'>
}
