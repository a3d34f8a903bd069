/**
 * Joined straight onto the event name, so the trailing dot separates them.
 */
export const EVENT_PREFIX = 'UBO.MOBILE.'
