import type { Sandbox } from '../../sandbox/createSandbox'

type Fields = Record<string, unknown>

const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null

function* recordsIn(value: unknown): Generator<Fields> {
  if (!isFields(value)) return
  for (const inner of Object.values(value)) yield* recordsIn(inner)
  if (!Array.isArray(value)) yield value
}

/**
 * Makes fields null in every answer from now on: "Offer.items" in all offers, "Offer.items of 101" in the one that
 * has this code, id or number. Gives the holes that no answer has had yet.
 */
export function leaveOut(sandbox: Sandbox, holes: string[]): ReadonlySet<string> {
  const unmet = new Set(holes)

  sandbox.edit('/graphql', (data) => {
    for (const record of recordsIn(data)) {
      for (const hole of holes) {
        const [, type, field = '', id] = /^(\w+)\.(\w+)(?: of (.+))?$/.exec(hole) ?? []
        const isMeant =
          !id || [record.code, record.id, record.offerId, record.storeNo].map(String).includes(id)
        if ((record.__typename ?? 'Query') !== type || !(field in record) || !isMeant) continue
        record[field] = null
        unmet.delete(hole)
      }
    }
  })
  return unmet
}
