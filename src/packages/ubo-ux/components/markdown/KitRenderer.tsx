import { cloneElement, isValidElement } from 'react'
import type { TextProps } from 'react-native'
import { Renderer } from 'react-native-marked'
import { BulletList } from './BulletList'

export class KitRenderer extends Renderer {
  /** The stock renderer calls every link "Link"; without that label a link is read by its own words. */
  override link(...parts: Parameters<Renderer['link']>) {
    const link = super.link(...parts)
    return isValidElement<TextProps>(link)
      ? cloneElement(link, { accessibilityLabel: undefined, accessibilityHint: undefined })
      : link
  }

  override list(...parts: Parameters<Renderer['list']>) {
    const [ordered, items, markerStyle, textStyle] = parts
    if (ordered) return super.list(...parts)
    return <BulletList key={this.getKey()} items={items} markerStyle={markerStyle} textStyle={textStyle} />
  }
}
