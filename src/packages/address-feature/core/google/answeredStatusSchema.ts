import * as v from 'valibot'

/** Google reports a refused key or a spent quota in a 200 response, so any other status fails the parse. */
export const answeredStatusSchema = v.optional(v.picklist(['OK', 'ZERO_RESULTS', 'NOT_FOUND']))
