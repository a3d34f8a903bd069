/**
 * For `satisfies`: a record that names every field, the optional ones too. A new field then fails to compile wherever
 * it would otherwise be forgotten in silence.
 */
export type EveryField<Fields> = Record<keyof Fields, unknown>
