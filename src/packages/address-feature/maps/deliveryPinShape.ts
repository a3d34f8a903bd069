/** Shared by the native drawing and the picture in the web map's page. */
export const DELIVERY_PIN = {
  viewBox: '0 0 39 52',
  colour: '#007AFF',
  teardrop: 'M19.5 50C13 42.5 0 31.5 0 19.5a19.5 19.5 0 0 1 39 0C39 31.5 26 42.5 19.5 50Z',
  house: 'M19.5 12l4 3.5V13h2v4.25l2.4 2.1h-2.4v7.15h-4.3v-5h-3.4v5h-4.3v-7.15H11Z',
  disc: { cx: 19.5, cy: 19.64, r: 12.5, fill: '#FFFFFF' },
  shadow: { cx: 19.5, cy: 48.5, rx: 13.5, ry: 3.5, fill: '#3478F6', opacity: 0.3 },
}
