/*
 * Turns a markdown string into native elements through `useMarkdown`. The kit's theme supplies the
 * text styles and colours, the caller's `styles` are merged over them, and `KitRenderer` replaces
 * how links and bullet lists are drawn.
 */
import merge from 'lodash/merge'
import { Children, useState } from 'react'
import { View } from 'react-native'
import { useMarkdown, type MarkedStyles } from 'react-native-marked'
import { useTheme } from '../../runtime/useTheme'
import type { Theme } from '../../theme/theme'
import { KitRenderer } from './KitRenderer'

type Props = { value: string; styles?: MarkedStyles }

function elementStyles({ colors, text }: Theme): MarkedStyles {
  const body = text.body.md.book
  // Our faces carry their weight; the renderer's own would make Android fall back to the system font.
  const ownWeight = { fontWeight: 'normal' } as const
  return {
    text: body,
    li: body,
    em: body,
    strong: { ...text.body.md.demi, ...ownWeight },
    link: { ...body, color: colors.fill.link, fontStyle: 'normal' },
    h1: { ...text.display.lg.extraBold, ...ownWeight },
    h2: { ...text.display.md.extraBold, ...ownWeight },
    h3: { ...text.display.sm.extraBold, ...ownWeight },
    h4: { ...text.heading.xxl.extraBold, ...ownWeight },
    h5: { ...text.heading.xl.extraBold, ...ownWeight },
    h6: { ...text.heading.lg.extraBold, ...ownWeight },
  }
}

export function Markdown({ value, styles }: Props) {
  const theme = useTheme()
  const { border, content, fill, surface } = theme.colors
  // The lazy initializer creates one renderer per mounted component and keeps it across renders.
  const [renderer] = useState(() => new KitRenderer())
  const colors = {
    background: surface.primary,
    code: content.secondary,
    text: content.primary,
    link: fill.link,
    border: border.primary,
  }
  // The empty object is the merge target because `elementStyles` hands out the theme's own `body`
  // object for several elements. Merging straight into its result would write a caller's `text`
  // style into the theme, and into `li` and `em` too.
  const blocks = useMarkdown(value, {
    renderer,
    styles: merge({}, elementStyles(theme), styles),
    theme: { colors },
  })

  // A plain view rather than the renderer's virtual list: notices sit inside scrolling screens.
  return <View style={{ backgroundColor: fill.tertiary }}>{Children.toArray(blocks)}</View>
}
