/*
 * Answers from the simulated phone's state, and counts the requests instead of showing a dialog.
 */
import { simulator } from '#/platform/simulator/simulator'
import type { Review } from './types'

export const review: Review = {
  isAvailable: async () => simulator.state.reviewAvailable,
  async request() {
    simulator.activity.reviewRequests += 1
  },
}
