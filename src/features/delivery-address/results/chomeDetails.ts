import { toPlainNumber } from '#/packages/address-feature/core/addressText'
import type { ChomeLine, ResultLine } from '../routeParams'

/** "４番１２号" and "4ー12" as "4-12". A blank between digits stays: what follows it may be a room. */
export const tidyHouseNumber = (text: string) =>
  toPlainNumber(text)
    .trim()
    .replace(/\s*号$/, '')
    .replace(/\s*番地?$/, '')
    .replace(/\s*(番地?|-)\s*/g, '-')

/** Groups of digits joined by single hyphens, none of them starting with a zero. */
export const isValidHouseNumber = (text: string) => /^[1-9][0-9]*(-[1-9][0-9]*)*$/.test(text)

export function completeChome(chome: ChomeLine, streetNo: string, buildingName: string): ResultLine {
  const { name, additionalData } = chome
  return {
    ...chome,
    additionalData: additionalData && {
      ...additionalData,
      media: { displayAddress: [name, streetNo, buildingName].join(' ') },
      rawAddress: { ...additionalData.rawAddress, buildingName, streetNo },
    },
  }
}
