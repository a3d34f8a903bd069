/** The first row with a piece that the link contains, anywhere, decides. */
const TARGETS = [
  { target: 'tracker', pieces: ['tracker'] },
  { target: 'login', pieces: ['login'] },
  { target: 'pickup', pieces: ['store-search', 'pickup'] },
  { target: 'delivery', pieces: ['delivery'] },
  { target: 'review', pieces: ['review'] },
] as const

type LinkTarget = (typeof TARGETS)[number]['target']

export function linkTarget(link: string): LinkTarget | undefined {
  return TARGETS.find(({ pieces }) => pieces.some((piece) => link.includes(piece)))?.target
}

/** A return from a bank or a payment app, for which the checkout listens itself. */
export const isPaymentLink = (link: string) => link.includes('payment')
