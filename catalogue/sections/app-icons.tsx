/*
 * Builds a catalogue section that draws three sets of icons in captioned cells and a row of larger
 * pictures without captions. The cells are made from the keys of the imported icon maps, so a key
 * added to a map gets its own cell with no change here. The pictures are chosen by hand, apart
 * from the hero images, which are taken whole. A size context of 80 by 80 surrounds everything,
 * while the category icons are given 44 by 44 directly.
 */
import { Image } from 'expo-image'
import uniq from 'lodash/uniq'
import type { PropsWithChildren } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { categoryIcons } from '#/components/icons/categoryIcons'
import { pngIcons } from '#/components/icons/pngIcons'
import { staticImages } from '#/components/icons/staticImages'
import { StaticPNGVantarosIcon } from '#/components/icons/StaticPNGVantarosIcon'
import { svgIcons } from '#/components/icons/svgIcons'
import { SizeContext } from '#/components/size/SizeContext'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * Matches by prefix, because the pattern is anchored at the start only: a longer name beginning
 * with "tracker" gets the dark ground too. Without it a white drawing would hardly show on the
 * pale grey.
 */
const WHITE_DRAWINGS = /^(tracker|checkmark|trashCan|crossCloseDark)/

const { hero, loyalty, upSellCheesyCrust, onboardingBlur, backIcon } = staticImages
/**
 * Entries that are the same source are drawn once, at the place of the first; the comparison is by
 * identity, not by what the picture shows.
 */
const PICTURES = uniq([
  ...Object.values(hero.image),
  onboardingBlur.image,
  loyalty.header,
  upSellCheesyCrust.image,
  upSellCheesyCrust.popupBg,
  backIcon.image,
])

/**
 * Object.keys is typed as plain strings, so this guard narrows each one to the name type the icon
 * takes. It drops nothing at run time, as each key is in the map it came from.
 */
const isPngName = (name: string): name is keyof typeof pngIcons => name in pngIcons

function Cell({ name, children }: PropsWithChildren<{ name: string }>) {
  return (
    <View style={styles.cell}>
      <View style={[styles.ground, WHITE_DRAWINGS.test(name) && styles.darkGround]}>{children}</View>
      <Text style={styles.name}>{name}</Text>
    </View>
  )
}

/**
 * A category code with no icon in the map still gets its cell and caption, with an empty ground.
 * The pictures can use their index as key because the list is fixed once the module has loaded.
 */
function Content() {
  return (
    <SizeContext value={{ width: 80, innerHeight: 80 }}>
      <Example title="Icons" row>
        {Object.entries(svgIcons).map(([name, Icon]) => (
          <Cell key={name} name={name}>
            <Icon />
          </Cell>
        ))}
      </Example>
      <Example title="Menu categories" row>
        {Object.entries(categoryIcons).map(([code, Icon]) => (
          <Cell key={code} name={code}>
            {Icon && <Icon width={44} height={44} />}
          </Cell>
        ))}
      </Example>
      <Example title="Bitmaps" row>
        {Object.keys(pngIcons)
          .filter(isPngName)
          .map((name) => (
            <Cell key={name} name={name}>
              <StaticPNGVantarosIcon name={name} />
            </Cell>
          ))}
      </Example>
      <Example title="Pictures" row>
        {PICTURES.map((source, index) => (
          <Image key={index} source={source} alt="" contentFit="contain" style={styles.picture} />
        ))}
      </Example>
    </SizeContext>
  )
}

export const section: Section = { title: 'App icons and pictures', Content }

const styles = StyleSheet.create({
  cell: { alignItems: 'center', gap: 2 },
  ground: {
    alignItems: 'center',
    backgroundColor: '#f3f3f3',
    borderRadius: 8,
    justifyContent: 'center',
    minHeight: 68,
    minWidth: 78,
  },
  darkGround: { backgroundColor: '#0A4F70' },
  name: { color: '#5c5c5c', fontSize: 9 },
  picture: { height: 160, width: 110 },
})
