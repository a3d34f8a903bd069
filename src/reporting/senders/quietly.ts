/**
 * Runs a call into a telemetry SDK and drops its failure. Telemetry must never break the screen or flow that
 * reports, and there is nowhere left to report its own failure to.
 */
export async function quietly(send: () => unknown): Promise<void> {
  try {
    await send()
  } catch {
    // The event is lost.
  }
}
