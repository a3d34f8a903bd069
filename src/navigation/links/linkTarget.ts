import { OAUTH_REDIRECT_URL } from '#/features/auth/identity-provider/getConfig'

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

/**
 * A return that someone else is waiting for: the checkout, from a bank or a payment app, or a sign-in,
 * whose answer Android also delivers as a link and which may well contain "login".
 */
export const isAwaitedElsewhere = (link: string) =>
  link.includes('payment') || link.startsWith(OAUTH_REDIRECT_URL)
