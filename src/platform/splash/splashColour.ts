/**
 * Fills the browser build's launch cover; being opaque, it hides the app beneath.
 */
export const SPLASH_COLOUR = '#FFFFFF'
