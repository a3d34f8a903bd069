const ONE_HOUR_MS = 60 * 60 * 1000

/** An hour or more ago. A time that is missing or cannot be read counts as recent. */
export function isOneHourAgo(time: string | number | null | undefined): boolean {
  return time != null && new Date(time).getTime() + ONE_HOUR_MS <= Date.now()
}
