/**
 * Draws a pizza as SVG and packs it into a data address. Encoding matters because a bare `#` in a
 * colour would start a fragment.
 */
const PIZZA = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 200">
  <rect width="300" height="200" fill="#33302e"/>
  <circle cx="150" cy="100" r="88" fill="#e0a458"/>
  <circle cx="150" cy="100" r="76" fill="#f9d977" stroke="#c8402b" stroke-width="5"/>
  <path d="M120 70h0M170 58h0M194 104h0M148 102h0M108 118h0M162 146h0"
    stroke="#b8322a" stroke-width="26" stroke-linecap="round"/>
</svg>`

/** An image address that needs no server. */
export const samplePicture = `data:image/svg+xml,${encodeURIComponent(PIZZA)}`
