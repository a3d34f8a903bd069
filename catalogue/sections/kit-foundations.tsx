/*
 * Lays out the kit's design basics: logo, glyphs, custom drawings, type styles, colour ramps,
 * shadows and a scaled theme. Nearly everything is generated by walking the theme and icon maps,
 * so a new token or glyph appears without an edit here. The name lists and the enlarged theme are
 * worked out once when the module loads, and rendering only reads them.
 */
import { StyleSheet, Text, View, type TextStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import {
  baseTheme,
  buildTheme,
  Button,
  EMBLEM_PATH,
  Icon,
  ThemeProvider,
  VantarosLogo,
} from '#/packages/ubo-ux'
import {
  CUSTOM_PNG_MAP,
  CUSTOM_SVG_MAP,
  isCustomPng,
  isCustomSvg,
} from '#/packages/ubo-ux/components/icon/customIcons'
import GLYPHS from '#/packages/ubo-ux/components/icon/glyphs.generated.json'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * Taken from the base theme as constants, so these samples do not follow a theme provider placed
 * higher in the tree.
 */
const { colors, logoSizes, shadows, text } = baseTheme
const { display, heading, label, body } = text
/**
 * Built outside the component, so the provider receives the same object on each render and its
 * consumers are not updated for nothing.
 */
const LARGE_THEME = buildTheme(1.5)

/**
 * The filter is there for its type: it narrows the plain strings of Object.keys to glyph names and
 * removes none.
 */
const GLYPH_NAMES = Object.keys(GLYPHS).filter((name): name is keyof typeof GLYPHS => name in GLYPHS)
/**
 * Merging both maps into one object lists a name found in both just once, which keeps the React
 * keys below unique.
 */
const CUSTOM_NAMES = Object.keys({ ...CUSTOM_SVG_MAP, ...CUSTOM_PNG_MAP }).filter(
  (name) => isCustomSvg(name) || isCustomPng(name),
)

/**
 * Type samples are flattened from family, size and weight: label, md, demi becomes a text
 * captioned "md demi" under the title "label". For display the caption leaves out the weight. In
 * each icon pair only the outlined one is exposed to screen readers, so a name is not read twice.
 * Swatches use their colour as key, so a ramp needs distinct values.
 */
function Content() {
  return (
    <>
      <Example title="Logo" row>
        <VantarosLogo {...logoSizes.primary.footer} accessibilityLabel="Vantaro's" />
        <Svg width={64} height={64} viewBox="0 0 32 32">
          <Path d={EMBLEM_PATH} fillRule="evenodd" fill={colors.content.secondary} />
        </Svg>
        <View style={styles.darkGround}>
          <VantarosLogo inverted />
        </View>
      </Example>
      <Example title="Icons, outlined and filled" row>
        {GLYPH_NAMES.map((name) => (
          <View key={name} style={styles.pair}>
            <Icon name={name} accessibilityLabel={name} />
            <Icon name={name} filled accessible={false} />
          </View>
        ))}
      </Example>
      <Example title="Drawings" row>
        {CUSTOM_NAMES.map((name) => (
          <Icon key={name} name={name} size={40} accessibilityLabel={name} />
        ))}
      </Example>
      {Object.entries({ display, heading, label, body }).map(([family, sizes]) => (
        <Example key={family} title={family} row>
          {Object.entries<Record<string, TextStyle>>(sizes).flatMap(([size, weights]) =>
            Object.entries(weights).map(([weight, style]) => (
              <Text key={size + weight} style={style}>
                {family === 'display' ? size : `${size} ${weight}`}
              </Text>
            )),
          )}
        </Example>
      ))}
      <Example title="Colours">
        {Object.entries(colors.primitives).map(([hue, ramp]) => (
          <View key={hue} style={styles.pair}>
            {Object.values(ramp).map((backgroundColor) => (
              <View key={backgroundColor} style={[styles.swatch, { backgroundColor }]} />
            ))}
          </View>
        ))}
      </Example>
      <Example title="Shadows" row>
        {(['xs', 'sm', 'md', 'lg'] as const).map((size) => (
          <View key={size} style={[styles.sheet, shadows[size]]} />
        ))}
      </Example>
      <Example title="Interface scale 1.5" row>
        <ThemeProvider theme={LARGE_THEME}>
          <Button trackingId="scaled" type="primary" size="medium" label="Order now" iconLeft="store" />
        </ThemeProvider>
      </Example>
    </>
  )
}

/**
 * Swatches have no width of their own: flex divides the row evenly, so ramps of different lengths
 * all fill the same width.
 */
const styles = StyleSheet.create({
  darkGround: { backgroundColor: colors.surface.secondaryInverted, padding: 12 },
  pair: { flexDirection: 'row' },
  swatch: { flex: 1, height: 24 },
  sheet: { width: 64, height: 64, borderRadius: 8 },
})

export const section: Section = { title: 'Kit: logo, icons and tokens', Content }
