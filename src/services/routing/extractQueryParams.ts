const APP_LINK_BASE = 'vantaros://'

/** A link's query as a record. A link that is only a path or a query still reads; an unreadable one is empty. */
export function extractQueryParams(link: string | null | undefined): Record<string, string> {
  if (!link) return {}
  try {
    return Object.fromEntries(new URL(link, APP_LINK_BASE).searchParams)
  } catch {
    return {}
  }
}
