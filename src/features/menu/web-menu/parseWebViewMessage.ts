import * as v from 'valibot'
import { readJson } from '#/features/web-pages/readJson'

const messageSchema = v.object({ type: v.string(), data: v.optional(v.unknown()) })

/** A page may also post a message's bare type. */
export function parseWebViewMessage(text: string): { type: string; payload: unknown } {
  const message = readJson(text, messageSchema)
  return { type: message?.type ?? text, payload: message?.data ?? {} }
}
