/*
 * Turns address attributes into the lines a customer reads. The usual path goes from the attribute
 * list to a record of trimmed values, and then to the market's format function, which builds a
 * title and a subtitle with helpers that drop empty parts. A second path builds one line from
 * configured entries instead. The last two functions convert between two lines and one, and have
 * to agree on the separator.
 */
import type { ByMarket } from '#/platform/settings/marketCodes'
import { type AddressAttribute, type DisplayAddress, getAttributeValue } from './address'
import type { AddressAttributeName } from './addressAttributeNames'
import { joinPresent } from './addressText'
import { joinBlockAndHouse, joinChikuAndChome } from './japaneseStreet'

export type DisplayFormatEntry = {
  language: string
  attribute: AddressAttributeName
  /** Written after the attribute's value when another value follows. */
  separator: string
}

/** One line from the entries of the language, or from the English ones when it has none. */
export function mapAddressAttributesToDisplayAddress(
  attributes: readonly AddressAttribute[],
  entries: readonly DisplayFormatEntry[],
  language: string,
): string {
  // The fallback works for the language as a whole, not for single entries: one entry in the
  // language keeps all the English ones out.
  const usedLanguage = entries.some((entry) => entry.language === language) ? language : 'en'
  // Empty values go before the separators are added, so the index counts only the parts that
  // remain and the last one gets no separator. If the suburb between "1 Main St" (separator ", ")
  // and "2000" is missing, the line is "1 Main St, 2000".
  return entries
    .filter((entry) => entry.language === usedLanguage)
    .map(({ attribute, separator }) => ({
      value: getAttributeValue(attributes, attribute)?.trim(),
      separator,
    }))
    .filter(({ value }) => value)
    .map(({ value, separator }, index, parts) => `${value}${index < parts.length - 1 ? separator : ''}`)
    .join('')
}

type Part = string | undefined
type Values = Partial<Record<AddressAttributeName, string>>
type Format = (values: Values, language: string) => Required<DisplayAddress>

const words = (...parts: Part[]) => joinPresent(' ', ...parts)
const clauses = (...parts: Part[]) => joinPresent(', ', ...parts)
const unspaced = (...parts: Part[]) => joinPresent('', ...parts)

// The fallback form asks every market for a house number and a suburb, whatever the market calls them.
const numberOf = (values: Values) => values.streetNumber || values.houseNumber
const townOf = (values: Values) => values.locality || values.suburb

/**
 * Unit 5 at number 12 reads "5/12 Wattle Street"; without a unit the slash goes too.
 */
const oceania: Format = (values) => ({
  title: clauses(
    values.buildingName,
    words(joinPresent('/', values.unitNumber, numberOf(values)), values.streetName),
  ),
  subtitle: words(townOf(values), values.state, values.postcode),
})

/**
 * Only the first filled value of addition, apartment and unit is shown, so number 12 with addition
 * A ends the title in "12/A".
 */
const streetFirst: Format = (values) => ({
  title: words(
    values.streetName,
    joinPresent('/', numberOf(values), values.addition || values.apartmentNumber || values.unitNumber),
  ),
  subtitle: words(values.postcode, townOf(values)),
})

const numberFirst: Format = (values) => ({
  title: clauses(
    words(values.buildingName, values.apartmentNumber || values.unitNumber),
    words(numberOf(values), values.streetName),
  ),
  subtitle: words(values.postcode, townOf(values)),
})

/**
 * Floor 05 and unit 12 read "#05-12". Without a floor the unit stands alone, with no "#".
 */
const singapore: Format = (values) => ({
  title: clauses(
    words(numberOf(values), values.streetName),
    joinPresent('-', values.floorNumber && `#${values.floorNumber}`, values.unitNumber),
  ),
  subtitle: clauses(values.buildingName, words(values.cityState || values.suburb, values.postcode)),
})

const malaysia: Format = (values) => ({
  title: clauses(
    values.buildingName,
    joinPresent('/', values.blockNumber, values.floorNumber, values.unitNumber),
    words(numberOf(values), values.streetName),
  ),
  subtitle: clauses(values.suburb, words(values.postcode, values.city), values.state),
})

/**
 * Japanese runs from the prefecture down to the building, mostly without blanks. Any other
 * language runs from the building upwards, with commas.
 */
const japan: Format = (values, language) => {
  const number = joinBlockAndHouse(values.blockNumber, values.houseNumber)
  const building = words(values.buildingName, values.apartmentNumber || values.unitNumber)
  const district = values.chiku || values.streetName
  const city = values.shikuchoson || values.suburb
  const prefecture = values.todofuken || values.state
  // The chome brings its own hyphen, so "桜台", "2-" and "3-12" run together as "桜台2-3-12". With
  // neither block nor house, that hyphen would be left hanging at the end.
  const withoutOpenHyphen = (text: string) => text.replace(/-$/, '')

  if (language === 'ja') {
    const street = withoutOpenHyphen(unspaced(joinChikuAndChome(district, values.chome), number))
    return {
      title: words(unspaced(prefecture, city, values.ku, street), building),
      subtitle: words(values.postcode),
    }
  }
  return {
    title: clauses(building, words(withoutOpenHyphen(unspaced(values.chome, number)), district)),
    subtitle: clauses(values.ku, city, words(prefecture, values.postcode)),
  }
}

const taiwan: Format = (values, language) => {
  const street = values.address || values.streetName
  const number = values.number || numberOf(values)
  // Chinese uses this order as it stands. The other branch reverses the array in place, which
  // affects nothing else because the array is built anew on each call.
  const area = [values.city, values.county, values.state, values.district, values.township, values.suburb]
  return language === 'zh'
    ? {
        title: unspaced(street, number, values.floorNumber, values.suit),
        subtitle: unspaced(values.postcode, ...area),
      }
    : {
        title: clauses(values.suit, values.floorNumber, number, street),
        subtitle: words(clauses(...area.reverse()), values.postcode),
      }
}

const FORMATS: ByMarket<Format> = {
  AU: oceania,
  BE: streetFirst,
  DE: streetFirst,
  FR: numberFirst,
  JP: japan,
  LU: numberFirst,
  MY: malaysia,
  NL: streetFirst,
  NZ: oceania,
  SG: singapore,
  TW: taiwan,
}

/** Trimmed values by attribute name; the first attribute of a name counts. */
export function toAttributeValues(attributes: readonly AddressAttribute[]): Values {
  // For a repeated name `Object.fromEntries` keeps the last entry, so the list is reversed to let
  // the first one win, even if it is blank. Reversing a copy leaves the caller's array in its
  // order.
  return Object.fromEntries([...attributes].reverse().map(({ name, value }) => [name, value.trim()]))
}

/** The two display lines in the market's order. Neither ends in a separator: see `joinDisplayAddress`. */
export function getDisplayAddressByAttributes(
  attributes: readonly AddressAttribute[],
  market: string,
  language: string,
): Required<DisplayAddress> {
  const { title, subtitle } = (FORMATS[market] ?? oceania)(toAttributeValues(attributes), language)
  // When only the lower line has text, such as a lone postcode, it moves up, so the title is empty
  // only if both lines are.
  return title ? { title, subtitle } : { title: subtitle, subtitle: '' }
}

const LINE_SEPARATOR = ', '

export function joinDisplayAddress({ title, subtitle }: DisplayAddress): string {
  return joinPresent(LINE_SEPARATOR, title, subtitle)
}

/** Breaks a line at its first comma, in such a way that `joinDisplayAddress` gives the line back. */
export function splitDisplayAddress(line: string): Required<DisplayAddress> {
  // "A, B, C" becomes "A" and "B, C". If either half would be empty, the line stays whole as the
  // title, so that nothing is lost when it is joined again.
  const [title = '', ...rest] = line.split(LINE_SEPARATOR)
  const subtitle = rest.join(LINE_SEPARATOR)
  return title && subtitle ? { title, subtitle } : { title: line, subtitle: '' }
}
