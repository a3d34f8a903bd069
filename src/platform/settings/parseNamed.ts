import * as v from 'valibot'

/** Parses a file's content, or throws an error that names each missing or malformed value. */
export function parseNamed<Schema extends v.GenericSchema>(
  fileName: string,
  schema: Schema,
  content: unknown,
): v.InferOutput<Schema> {
  const result = v.safeParse(schema, content, {
    abortPipeEarly: true,
    // The library's own messages quote the value, which may be a key.
    message: ({ input, expected }) => (input === undefined ? 'is missing' : `must be ${expected}`),
  })
  if (result.success) return result.output
  const problems = result.issues.map((issue) => `  ${v.getDotPath(issue) ?? 'content'}: ${issue.message}`)
  throw new Error([`${fileName} is not valid:`, ...problems].join('\n'))
}
