/*
 * Turns the record of the form's fields into a manual address. Block, floor and unit become one
 * unit number, and a street word at the start of the typed name is weighed against the picked
 * street type. The other values are copied, with an empty string for a missing one.
 */
import { joinFlat } from '#/ordering/addresses/malaysianFlat'
import type { AdditionalFieldsRecord } from '../additional-fields/additionalFieldsRecord'
import type { ManualDeliveryAddress } from '../form/addressForm'

export const DEFAULT_STREET_TYPE = 'jln'

const road = (label: string, value: string) => ({ label, value, beginsNames: false })

/** A word for a place begins many a road's name, as in "Jalan Kampung Pandan". */
const place = (label: string, value: string) => ({ label, value, beginsNames: true })

/** The backend knows streets by these abbreviations. Two of them stand for two words each. */
export const STREET_TYPES = [
  road('Jalan', 'jln'),
  road('Lorong', 'lrg'),
  place('Changkat', 'ckt'),
  place('Pinggiran', 'pgr'),
  place('Medan', 'mdn'),
  road('Solok', 'slk'),
  road('Persiaran', 'psn'),
  road('Leboh', 'lbh'),
  road('Simpangan', 'spn'),
  road('Selekoh', 'skh'),
  road('Pintasan', 'pts'),
  road('Persisiran', 'pss'),
  place('Perkarangan', 'pkn'),
  place('Pengkalan', 'pkn'),
  place('Lurah', 'lrh'),
  road('Lintang', 'ltg'),
  road('Lingkungan', 'lkn'),
  road('Lingkaran', 'lkr'),
  road('Lengkung', 'lkg'),
  road('Lengkok', 'lkk'),
  road('Lebuhraya', 'lbr'),
  road('Lebuh', 'lbh'),
  road('Langgak', 'lgk'),
  place('Laman', 'lmn'),
  place('Kampung', 'kg'),
  place('Halaman', 'hln'),
  place('Gerbang', 'grb'),
  place('Dataran', 'dtn'),
  road('Bulatan', 'btn'),
  road('Laluan', 'lln'),
  road('Tingkat', 'tkt'),
  road('Other', ''),
]

function combineUnitNoFields({ blockNo, floorNo, unitNo }: AdditionalFieldsRecord): string {
  // Without a block and a floor there is nothing to join, and the unit number stands as typed.
  if (!blockNo?.value && !floorNo?.value) return unitNo?.value ?? ''
  return joinFlat(blockNo?.value, floorNo?.value, unitNo?.value)
}

/** Whoever types the kind of street, as in "Jln. Pelita", has chosen it, unless they have picked another one. */
function combineStreetFields({ streetName }: AdditionalFieldsRecord, streetType: string): string {
  const typed = streetName?.value ?? ''
  // Splits a leading word from the rest at a dot or space: "Jln. Pelita" gives "Jln" and "Pelita".
  // A single word such as "Pelita" does not match and leaves word empty.
  const [, word = '', name] = /^(\p{L}+)[.\s]\s*(.+)$/u.exec(typed) ?? []
  // The test of value passes over "Other". Its empty value would equal the empty word of a text
  // that did not match, and "Pelita" would end as "undefined".
  const kind = STREET_TYPES.find(
    ({ label, value }) => value && [label.toLowerCase(), value].includes(word.toLowerCase()),
  )
  // Under the default type a place word counts as part of the name: "Kampung Pandan" becomes "jln
  // Kampung Pandan", while under the empty type it becomes "kg Pandan".
  const isName = kind?.beginsNames && streetType === DEFAULT_STREET_TYPE
  // A typed word wins over the default, the empty type and its own type. Against any other it
  // stays in the name: "lrg" with "Medan Pelita" gives "lrg Medan Pelita".
  const overrides = !isName && [DEFAULT_STREET_TYPE, '', kind?.value].includes(streetType)
  // Trimming removes the space that an empty street type leaves in front.
  return (kind && overrides ? `${kind.value} ${name}` : `${streetType} ${typed}`).trim()
}

export function toMalaysianAddress(
  fields: AdditionalFieldsRecord,
  streetType: string,
): ManualDeliveryAddress {
  return {
    unitNo: combineUnitNoFields(fields),
    streetNo: fields.streetNo?.value ?? '',
    streetName: combineStreetFields(fields, streetType),
    postCode: fields.postCode?.value ?? '',
    suburb: fields.suburb?.value ?? '',
    buildingName: fields.buildingName?.value ?? '',
  }
}
