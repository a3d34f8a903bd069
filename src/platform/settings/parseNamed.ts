import type { z } from 'zod'

/** Parses a file's content, or throws an error that names each missing or malformed value. */
export function parseNamed<Schema extends z.ZodType>(
  fileName: string,
  schema: Schema,
  content: unknown,
): z.output<Schema> {
  const result = schema.safeParse(content, {
    // The file is read once, at launch: compiling a parser for it would cost more than it saves.
    jitless: true,
    error: (issue) => (issue.input === undefined ? 'is missing' : undefined),
  })
  if (result.success) return result.data
  const problems = result.error.issues.map(
    ({ path, message }) => `  ${path.join('.') || 'content'}: ${message}`,
  )
  throw new Error([`${fileName} is not valid:`, ...problems].join('\n'))
}
