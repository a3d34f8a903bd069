const WIDEST_PHONE = 600

/**
 * Whether this window only holds the phone-sized frame, with the app running inside that.
 * "?frame=off" gives the app the whole window.
 */
export const isFrameHost =
  window.innerWidth > WIDEST_PHONE && new URLSearchParams(window.location.search).get('frame') !== 'off'
