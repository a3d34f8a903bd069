/** Closes the sheet that the basket is shown in, if any, and navigates once the sheet has had a frame to go. */
export function leaveBasket(modalClosed: (() => void) | undefined, navigateAway: () => void) {
  modalClosed?.()
  requestAnimationFrame(() => navigateAway())
}
