/*
 * Draws progress towards a reward as two pizzas on top of each other: a grey one in full and a
 * coloured one clipped to the sector from `readDial`. The digits lie over the drawing as a
 * separate centred layer. For 125 points towards 60 the dial reads "05", is announced as "5/60"
 * and fills a twelfth of the circle.
 */
import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { ClipPath, Defs, G, Path } from 'react-native-svg'
import { useLoyaltyTheme } from '../theme/LoyaltyThemeProvider'
import { DigitGlyph } from './DigitGlyph'
import { PizzaDialBackground, PizzaDialFill } from './PizzaDial'
import { readDial } from './readDial'

type Props = { max?: number; points?: number; size?: number }

/**
 * The defaults replace only undefined. A `max` of 0 is kept and leaves the pizza empty.
 */
export function PointsDial({ max = 60, points = 0, size = 220 }: Props) {
  const { red } = useLoyaltyTheme().colors
  // Gives each dial its own clip path name, so several on one screen do not share a sector.
  const sectorId = useId()
  const { remainder, digits, sector } = readDial(points, max)

  return (
    <View accessible role="img" aria-label={`${remainder}/${max}`} style={styles.centred}>
      <Svg width={size} height={size} viewBox="0 0 100 100">
        <Defs>
          <ClipPath id={sectorId}>
            <Path d={sector} />
          </ClipPath>
        </Defs>
        <PizzaDialBackground />
        <G clipPath={`url(#${sectorId})`}>
          <PizzaDialFill />
        </G>
      </Svg>
      <View style={[StyleSheet.absoluteFill, styles.centred]}>
        {digits.map((digit, place) => (
          <DigitGlyph key={place} digit={digit} fill={red.foreground} stroke={red.background} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center' },
})
