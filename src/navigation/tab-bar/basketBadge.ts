const MAX_BADGE_COUNT = 99

export function basketBadge(itemCount: number): string | undefined {
  if (itemCount === 0) return undefined
  return itemCount > MAX_BADGE_COUNT ? `${MAX_BADGE_COUNT}+` : String(itemCount)
}
