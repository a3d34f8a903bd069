import escape from 'lodash/escape'
import { marked } from 'marked'
import { shippedFiles } from '#/platform/shipped-files'
import { LICENCE_FILES } from '#/platform/shipped-files/licenceFiles'
import { reportError } from '#/services/errors/reportError'

type Licences = keyof typeof LICENCE_FILES

// Without the viewport tag, a phone lays the page out at a desktop's width.
const HEAD = '<head><meta name="viewport" content="width=device-width, initial-scale=1"></head>'

const htmlDocument = (body: string) =>
  `<html>${HEAD}<body style="margin: 16px; font: 14px/1.4 sans-serif; overflow-wrap: anywhere;">${body}</body></html>`

const TO_HTML: Record<Licences, (text: string) => string> = {
  libraries: (text) => htmlDocument(`<div style="white-space: pre-wrap;">${escape(text)}</div>`),
  ios: (markdown) => htmlDocument(marked(markdown, { async: false })),
  android: (html) => html,
}

/** A shipped licence file as a page; nothing when it is empty or cannot be read. */
export async function readLicencePage(licences: Licences): Promise<string | undefined> {
  try {
    const text = await shippedFiles.read(LICENCE_FILES[licences])
    return text ? TO_HTML[licences](text) : undefined
  } catch (error) {
    if (error instanceof Error) void reportError('Flow.Error.Generic', error)
    return undefined
  }
}
