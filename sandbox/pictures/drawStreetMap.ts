/**
 * Draws the same fixed map on each call. Painting order matters: the ground comes first, then the
 * green and blue areas, these white streets, and last the broad road that crosses them.
 */
const STREETS =
  'M0 120H400M0 260L400 230M0 380H400M0 520L400 560M0 680H400M70 0V800M190 0L170 800M310 0L330 800'

/** A nameless neighbourhood, for behind the address search. */
export function drawStreetMap(): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="800" viewBox="0 0 400 800">
  <rect width="400" height="800" fill="#e6e4df"/>
  <path d="M80 270L175 262L172 370H80ZM335 570H400V670H335Z" fill="#c5e3b9"/>
  <path d="M0 730Q140 690 230 750T400 740V800H0Z" fill="#aed6f1"/>
  <path d="${STREETS}" fill="none" stroke="#fff" stroke-width="14"/>
  <path d="M0 470Q200 440 400 60" fill="none" stroke="#a3aed3" stroke-width="20"/>
</svg>`
}
