import escape from 'lodash/escape'

export type Html = { markup: string }

type Content = Html | string | number | false | null | undefined | Content[]

function draw(content: Content): string {
  if (Array.isArray(content)) return content.map(draw).join('')
  if (content === false || content === null || content === undefined) return ''
  return typeof content === 'object' ? content.markup : escape(String(content))
}

/** A template of markup. Whatever is put into it is escaped, unless it is itself the result of this tag. */
export function html(parts: TemplateStringsArray, ...contents: Content[]): Html {
  return { markup: parts.map((part, index) => part + draw(contents[index])).join('') }
}
