/** iOS App Tracking Transparency. The system asks once and repeats that answer afterwards. */
export type TrackingPermission = {
  request: () => Promise<'granted' | 'denied'>
}
