import pick from 'lodash/pick'
import { compensateMetrics } from './compensateMetrics'
import { FONT_FAMILY, FONT_WEIGHT, LETTER_SPACING } from './fonts'
import type { SizeScale } from './size'

const TYPE_STEPS = [
  300, 350, 400, 450, 500, 550, 600, 650, 700, 800, 1000, 1200, 1400, 1600, 2000, 2400,
] as const

type TypeStep = (typeof TYPE_STEPS)[number]
type TypeScale = Record<TypeStep, number>
type Metrics = { fontSize: number; lineHeight: number; letterSpacing: number } & ReturnType<
  typeof compensateMetrics
>

const getFontSize = (size: SizeScale): TypeScale => pick(size, TYPE_STEPS)
const getLineHeight = getFontSize

const displayFaces = (metrics: Metrics) => ({ extraBold: { ...metrics, fontFamily: FONT_FAMILY.extraBold } })

const headingFaces = (metrics: Metrics) => ({
  bold: { ...metrics, fontFamily: FONT_FAMILY.bold },
  extraBold: { ...metrics, fontFamily: FONT_FAMILY.extraBold },
})

const textFaces = (metrics: Metrics) => ({
  book: { ...metrics, fontFamily: FONT_FAMILY.book },
  demi: { ...metrics, fontFamily: FONT_FAMILY.demi },
})

export function getText(size: SizeScale) {
  const fontSize = getFontSize(size)
  const lineHeight = getLineHeight(size)

  const metrics = (
    font: TypeStep,
    line: TypeStep,
    spacing: keyof typeof LETTER_SPACING,
    overshoot?: number,
  ): Metrics => ({
    fontSize: fontSize[font],
    lineHeight: lineHeight[line],
    letterSpacing: LETTER_SPACING[spacing],
    ...(overshoot !== undefined && compensateMetrics(overshoot)),
  })

  return {
    primitives: {
      fontFamily: FONT_FAMILY,
      fontWeight: FONT_WEIGHT,
      letterSpacing: LETTER_SPACING,
      fontSize,
      lineHeight,
    },
    display: {
      lg: displayFaces(metrics(2400, 2000, 'densest', 22)),
      md: displayFaces(metrics(1600, 1400, 'densest', 14)),
      sm: displayFaces(metrics(1200, 1000, 'densest', 11)),
    },
    heading: {
      xxl: headingFaces(metrics(1000, 1000, 'denser', 10)),
      xl: headingFaces(metrics(800, 700, 'denser', 6)),
      lg: headingFaces(metrics(600, 500, 'dense', 5)),
      md: headingFaces(metrics(550, 500, 'dense', 4)),
      sm: headingFaces(metrics(500, 450, 'dense', 4)),
      xs: headingFaces(metrics(450, 400, 'dense', 4)),
    },
    label: {
      xxl: textFaces(metrics(550, 600, 'default', 3)),
      xl: textFaces(metrics(500, 550, 'default', 3)),
      lg: textFaces(metrics(450, 500, 'default', 3)),
      md: textFaces(metrics(400, 450, 'default', 2)),
      sm: textFaces(metrics(350, 400, 'default', 2)),
      xs: textFaces(metrics(300, 350, 'default', 1)),
    },
    body: {
      xxl: textFaces(metrics(550, 650, 'default')),
      xl: textFaces(metrics(500, 600, 'default')),
      lg: textFaces(metrics(450, 550, 'default')),
      md: textFaces(metrics(400, 500, 'default')),
      sm: textFaces(metrics(350, 450, 'default')),
      xs: textFaces(metrics(300, 400, 'default')),
    },
  }
}
