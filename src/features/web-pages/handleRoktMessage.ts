import { z } from 'zod'
import { openUrl } from '#/services/outside-links/openUrl'
import { readJson } from './readJson'

const ROKT_MESSAGE_START = '{"type":"rokt-navigation-request"'

const linkRequest = z.object({
  data: z.object({ event: z.literal('LINK_NAVIGATION_REQUEST'), body: z.unknown().optional() }),
})
const webLink = z.object({ url: z.string().regex(/^https?:\/\//i) })

/** Takes an advert's request to open a link. Adverts are third-party content, so only web addresses open. */
export function handleRoktMessage(text: string): boolean {
  const request = text.startsWith(ROKT_MESSAGE_START) && readJson(text, linkRequest)
  if (!request) return false

  const link = webLink.safeParse(request.data.body)
  if (link.success) openUrl(link.data.url)
  return true
}
