/** A burst of taps on an order bar acts once, this long after the last. */
export const ORDER_PRESS_DEBOUNCE_MS = 200
