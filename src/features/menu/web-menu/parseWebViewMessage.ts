import { z } from 'zod'
import { readJson } from '#/features/web-pages/readJson'

const messageSchema = z.object({ type: z.string(), data: z.unknown().optional() })

/** A page may also post a message's bare type. */
export function parseWebViewMessage(text: string): { type: string; payload: unknown } {
  const message = readJson(text, messageSchema)
  return { type: message?.type ?? text, payload: message?.data ?? {} }
}
