import { joinFlat } from '#/ordering/addresses/malaysianFlat'
import type { AdditionalFieldsRecord } from '../additional-fields/additionalFieldsRecord'
import type { ManualDeliveryAddress } from '../form/addressForm'

export const DEFAULT_STREET_TYPE = 'jln'

/** The backend knows streets by these abbreviations. Two of them stand for two words each. */
export const STREET_TYPES = Object.entries({
  Jalan: 'jln',
  Lorong: 'lrg',
  Changkat: 'ckt',
  Pinggiran: 'pgr',
  Medan: 'mdn',
  Solok: 'slk',
  Persiaran: 'psn',
  Leboh: 'lbh',
  Simpangan: 'spn',
  Selekoh: 'skh',
  Pintasan: 'pts',
  Persisiran: 'pss',
  Perkarangan: 'pkn',
  Pengkalan: 'pkn',
  Lurah: 'lrh',
  Lintang: 'ltg',
  Lingkungan: 'lkn',
  Lingkaran: 'lkr',
  Lengkung: 'lkg',
  Lengkok: 'lkk',
  Lebuhraya: 'lbr',
  Lebuh: 'lbh',
  Langgak: 'lgk',
  Laman: 'lmn',
  Kampung: 'kg',
  Halaman: 'hln',
  Gerbang: 'grb',
  Dataran: 'dtn',
  Bulatan: 'btn',
  Laluan: 'lln',
  Tingkat: 'tkt',
  Other: '',
}).map(([label, value]) => ({ label, value }))

function combineUnitNoFields({ blockNo, floorNo, unitNo }: AdditionalFieldsRecord): string {
  if (!blockNo?.value && !floorNo?.value) return unitNo?.value ?? ''
  return joinFlat(blockNo?.value, floorNo?.value, unitNo?.value)
}

/** Whoever types the kind of street, as in "Jln. Pelita", has chosen it, unless they have picked another one. */
function combineStreetFields({ streetName }: AdditionalFieldsRecord, streetType: string): string {
  const typed = streetName?.value ?? ''
  const [, word = '', name] = /^(\p{L}+)[.\s]\s*(.+)$/u.exec(typed) ?? []
  const kind = STREET_TYPES.find(({ label, value }) =>
    [label.toLowerCase(), value].includes(word.toLowerCase()),
  )?.value
  const overrides = [DEFAULT_STREET_TYPE, '', kind].includes(streetType)
  return (kind && overrides ? `${kind} ${name}` : `${streetType} ${typed}`).trim()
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
