/** By address component type. An entry that only a layout's seed made has no value. */
export type AdditionalFieldsRecord = Record<string, { value?: string; isValid: boolean }>

export const isValidRecord = (record: AdditionalFieldsRecord) =>
  Object.values(record).every(({ isValid }) => isValid)
