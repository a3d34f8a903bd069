/**
 * Highest quantity that the bottom bar passes to its quantity changer.
 */
export const MAX_LINE_QUANTITY = 99
