import * as v from 'valibot'
import { openUrl } from '#/services/outside-links/openUrl'
import { readJson } from './readJson'

const ROKT_MESSAGE_START = '{"type":"rokt-navigation-request"'

const linkRequest = v.object({
  data: v.object({ event: v.literal('LINK_NAVIGATION_REQUEST'), body: v.optional(v.unknown()) }),
})
const webLink = v.object({ url: v.pipe(v.string(), v.regex(/^https?:\/\//i)) })

/** Takes an advert's request to open a link. Adverts are third-party content, so only web addresses open. */
export function handleRoktMessage(text: string): boolean {
  const request = text.startsWith(ROKT_MESSAGE_START) && readJson(text, linkRequest)
  if (!request) return false

  const { body } = request.data
  if (v.is(webLink, body)) openUrl(body.url)
  return true
}
