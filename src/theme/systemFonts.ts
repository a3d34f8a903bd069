import { system } from '#/platform/system'

const REGULAR = { weight: '400', androidFamily: 'Roboto-Regular' } as const

const FACES = new Map<string | undefined, { weight: '200' | '600' | '700'; androidFamily: string }>([
  ['light', { weight: '200', androidFamily: 'Roboto-Light' }],
  ['semibold', { weight: '600', androidFamily: 'Roboto-Medium' }],
  ['bold', { weight: '700', androidFamily: 'Roboto-Bold' }],
])

/**
 * For text in the system's typeface rather than the brand's.
 * @public
 */
export const calcNativeFontWeight = (name?: string) => (FACES.get(name) ?? REGULAR).weight

/** @public */
export const calcAndroidFontFamily = (name?: string) =>
  system.os === 'android' ? (FACES.get(name) ?? REGULAR).androidFamily : undefined
