import type { MenuItemsByCode } from './menuRecords'

type LegendMedia = {
  name: { value: string }
  icon: { uri: string; altText: string }
  description: { value: string }
}

/** The menu's legends by code, in the newer shape that the upsell reads. A legend with an image wins. */
export function flattenLegendMedia(items: MenuItemsByCode | null | undefined): Record<string, LegendMedia> {
  const media: Record<string, LegendMedia> = {}
  for (const { code, image, text } of Object.values(items ?? {}).flatMap((item) => item.legends ?? [])) {
    if (!code || (media[code]?.icon.uri && !image?.url)) continue
    media[code] = {
      name: { value: code },
      icon: { uri: image?.url ?? '', altText: '' },
      description: { value: text ?? '' },
    }
  }
  return media
}
