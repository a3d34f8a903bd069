/**
 * On a phone a covered screen keeps its layout; in a browser the stack takes it away. A list would then find
 * that each row has no height, and mount every one of them to fill the screen.
 */
export function keepCoveredScreensLaidOut(): void {
  const sheet = document.createElement('style')
  sheet.textContent = `[aria-hidden="true"][style*="display: none"] { display: flex !important; visibility: hidden }`
  document.head.append(sheet)
}
