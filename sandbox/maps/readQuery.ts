import escapeRegExp from 'lodash/escapeRegExp'
import type { Street } from '../data/streets'

type Numbers = { number?: string; unit?: string }

type Query = Numbers & {
  /** The most exact thing that the text names. */
  names: 'street' | 'postcode' | 'town'
}

const NUMBER_LAST_MARKETS = ['BE', 'DE', 'NL']
const COUNTERS = /丁目|番地?|号|號|樓|室|\bno\./g

const simplify = (text: string) => text.normalize('NFKC').toLowerCase()
const wordsOf = (text: string): string[] =>
  simplify(text)
    .replace(COUNTERS, ' ')
    .match(/(?<![\da-z])\p{L}+|\p{Script=Han}+/gu) ?? []

/** A Japanese street is a district and the number of one of its chome. */
export function splitChome({ street }: Street) {
  const [, district = street, chome] = /^(.+?)(\d+)丁目$/.exec(street) ?? []
  return { district, chome }
}

/** Nothing when the numbers belong to another chome. */
function readNumbers(text: string, street: Street): Numbers | undefined {
  if (street.market === 'TW') return { number: (/no\.(\d+)/.exec(text) ?? /(\d+)/.exec(text))?.[1] }

  // Other clauses may number a floor or a flat.
  const [firstWord = ''] = wordsOf(street.street)
  const clause = text.split(',').find((part) => part.includes(firstWord) && /\d/.test(part)) ?? text
  if (street.market === 'JP') {
    const [chome, ...rest] = /\d+(?:(?:-|丁目|番)\d+)*/.exec(clause)?.[0].split(/\D+/) ?? []
    return !chome || chome === splitChome(street).chome ? { number: rest.join('-') } : undefined
  }

  const isNumberLast = NUMBER_LAST_MARKETS.includes(street.market)
  // "7 a" is number 7a, unless the letter begins the street.
  const joined = isNumberLast ? clause.replace(/(\d) (?=[a-z]\b)/, '$1') : clause
  // The map services write "12bis" as "12 bis".
  const listed = joined.replace(/(\d)(?=bis\b)/, '$1 ')
  const [, first, second] =
    /(\d+(?:[a-z]| bis)?)\b(?:\/(\w+))?/.exec(listed)?.map((part) => part?.toUpperCase()) ?? []
  return second && !isNumberLast ? { unit: first, number: second } : { number: first, unit: second }
}

/** What a typed text says about a street; nothing when it is about another place. */
export function readQuery(typed: string, street: Street): Query | undefined {
  const text = simplify(typed).trim()
  const postcode = simplify(street.postCode).replace('-', '')
  if (text && postcode.startsWith(text.replace(/[\s-]/g, ''))) return { names: 'postcode' }

  const wholePostcode = new RegExp(`(?<!\\d)${[...postcode].join('[ -]?')}(?!\\d)`)
  const name = simplify(splitChome(street).district)
  const areas = [street.suburb, street.state].map(simplify)
  // Chinese and Japanese addresses are written without spaces.
  const rest = text
    .replace(wholePostcode, ' ')
    .replace(new RegExp([name, ...areas].map(escapeRegExp).join('|'), 'g'), ' $& ')

  const words = wordsOf(rest)
  const begins = (known: string) => (word: string) => wordsOf(known).some((other) => other.startsWith(word))
  const [isOfStreet, isOfArea] = [begins(name), begins(areas.join(' '))]
  const isKnown = words.every((word) => isOfStreet(word) || isOfArea(word))
  const hasPostcode = wholePostcode.test(text)
  // Beside the street's whole name, unknown words are taken for the name of a building.
  if (!rest.includes(name) && !(isKnown && (words.length > 0 || hasPostcode))) return undefined

  const numbers = readNumbers(rest, street)
  const area = hasPostcode ? 'postcode' : 'town'
  // Without a chome, a Japanese district says no more than its postcode.
  const isWholeDistrict = street.market === 'JP' && hasPostcode && !/\d/.test(rest)
  return numbers && { ...numbers, names: words.some(isOfStreet) && !isWholeDistrict ? 'street' : area }
}
