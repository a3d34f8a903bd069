/** Phones clip glyphs that overshoot a tight line; this makes room without changing the box's height. */
export function compensateMetrics(overshoot: number) {
  return { paddingTop: 2 * overshoot, marginTop: -overshoot, marginBottom: -overshoot }
}
