import { joinPresent } from './addressText'

// The backend holds a Japanese street in two fields: district and chome ("桜台2-"), block and house ("3-12").

export function joinChikuAndChome(chiku: string | undefined, chome: string | undefined): string {
  return joinPresent('', chiku, chome)
}

export function splitChikuAndChome(streetName: string): { chiku: string; chome?: string } {
  const chome = /[0-9０-９]+-$/.exec(streetName)?.[0]
  return { chiku: chome ? streetName.slice(0, -chome.length) : streetName, chome }
}

/** The backend's address search writes the chome out: "桜台2丁目". */
export const splitSpelledOutStreet = (street: string) =>
  splitChikuAndChome(street.replace(/([0-9０-９])丁目$/, '$1-'))

export function joinBlockAndHouse(blockNumber: string | undefined, houseNumber: string | undefined): string {
  return joinPresent('-', blockNumber, houseNumber)
}

export function splitBlockAndHouse(streetNo: string): { blockNumber?: string; houseNumber: string } {
  const [first = '', ...rest] = streetNo.split('-')
  return rest.length > 0 ? { blockNumber: first, houseNumber: rest.join('-') } : { houseNumber: first }
}
