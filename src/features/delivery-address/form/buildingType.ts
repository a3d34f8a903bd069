/** In Singapore and Malaysia a home is a house on its own land, or a flat. Also the labels' text keys. */
export const BUILDING_TYPES = ['landed', 'nonLanded'] as const

export type BuildingType = (typeof BUILDING_TYPES)[number]

export const isBuildingType = (value: string): value is BuildingType =>
  BUILDING_TYPES.some((type) => type === value)
