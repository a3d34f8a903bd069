import type { ChomeLine, ResultLine } from '../routeParams'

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
