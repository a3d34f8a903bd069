/*
 * Finds background images by name, from one static image and three managed ones.
 */
import { staticImages } from '#/components/icons/staticImages'
import { useManagedAsset } from '#/features/order-start/useManagedAsset'
import type { ImageAssets } from '#/packages/address-feature/host/hostServices'

export function useImageAssets(): ImageAssets {
  // All three managed assets are requested on every render, because hooks cannot wait for a name.
  // An unlisted name gives undefined.
  const images: Record<string, ReturnType<ImageAssets['getImageAsset']>> = {
    loyalty_background: staticImages.loyalty.header,
    home_background: useManagedAsset('home_background'),
    menu_background: useManagedAsset('menu_background'),
    map_background: useManagedAsset('map_background'),
  }
  return { getImageAsset: (name) => images[name] }
}
