import { PAGE_SCRIPT } from '../../src/platform/web-view/pageScript'

/**
 * Lets a page work inside the browser build's web view. Put it in a script element before any other script.
 * On a phone it does nothing.
 */
export const frameScript = PAGE_SCRIPT
