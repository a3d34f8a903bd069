/*
 * Registers the artwork that is not in the glyph table. The name types and the guards both derive
 * from the two maps, so a new entry in a map is enough to extend them.
 */
import edenred from '../../assets/pngs/edenred.png'
import { SvgApple, SvgElectricMopedCustom, SvgFacebook, SvgGoogle, SvgHalfHalf, SvgQuattro } from './drawings'

export const CUSTOM_SVG_MAP = {
  'electric-moped-custom': SvgElectricMopedCustom,
  quattro: SvgQuattro,
  'half-half': SvgHalfHalf,
  apple: SvgApple,
  google: SvgGoogle,
  facebook: SvgFacebook,
}

export const CUSTOM_PNG_MAP = { edenred }

export type CustomSvgName = keyof typeof CUSTOM_SVG_MAP
export type CustomPngName = keyof typeof CUSTOM_PNG_MAP

const CUSTOM_SVG_LIST = Object.keys(CUSTOM_SVG_MAP)
const CUSTOM_PNG_LIST = Object.keys(CUSTOM_PNG_MAP)

/**
 * Searching the map's own keys rejects inherited names such as "toString", which the `in` operator
 * would accept.
 */
export const isCustomSvg = (name: string): name is CustomSvgName => CUSTOM_SVG_LIST.includes(name)
export const isCustomPng = (name: string): name is CustomPngName => CUSTOM_PNG_LIST.includes(name)
