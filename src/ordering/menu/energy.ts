import { isProductMenuItem } from './menuItemKinds'
import type { ProductSize } from './menuRecords'

/** Unlike `getProductDefaultSize`, a default size that is named but not on offer gives none. */
export function getDefaultSizeAndEnergy(item: { type?: string } | null | undefined): {
  energyKJ: number | null
  defaultSize: ProductSize | null
} {
  if (!isProductMenuItem(item)) return { energyKJ: null, defaultSize: null }
  const size = item.sizes?.find(({ code }) => !item.defaultSize || code === item.defaultSize)
  return {
    energyKJ: size?.nutritionals?.energyKJ || size?.recipe?.base?.nutritionals?.energyKJ || null,
    defaultSize: size ?? null,
  }
}

/** Rounded; in Australia with the mark that points to the daily-intake footnote. */
export function formatEnergy(kilojoules: number, market: string): string {
  return `${Math.round(kilojoules)}kJ${market === 'AU' ? '^' : ''}`
}

/** Neither rounded nor marked. @public */
export function getFormattedEnergyKJ(kilojoules: number): string {
  return `${kilojoules}kJ`
}
