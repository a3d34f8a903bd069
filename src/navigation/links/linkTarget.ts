import type { RootRoutes } from '../routes'

/** A route of the root navigator, the search that the flags choose, or the store's review prompt. */
type LinkTarget = keyof RootRoutes | 'pickup' | 'delivery' | 'review'

/**
 * The first row with a piece that the link contains, anywhere, decides. Android also gives the app those pages of the
 * ordering site whose path begins with a piece. The build reads this file, so it must import nothing but types.
 */
export const LINK_TARGETS: { target: LinkTarget; pieces: string[] }[] = [
  { target: 'tracker', pieces: ['tracker'] },
  { target: 'login', pieces: ['login'] },
  { target: 'pickup', pieces: ['store-search', 'pickup'] },
  { target: 'delivery', pieces: ['delivery'] },
  { target: 'review', pieces: ['review'] },
]

export function linkTarget(link: string): LinkTarget | undefined {
  return LINK_TARGETS.find(({ pieces }) => pieces.some((piece) => link.includes(piece)))?.target
}
