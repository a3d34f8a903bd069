import { useShowProduct, useShowProductCategory } from './menuLinks'
import { useBasketNewVouchers } from './useBasketNewVouchers'
import { useDeepLinks } from './useDeepLinks'
import { useDropStrayPaymentReturn } from './useDropStrayPaymentReturn'
import { usePendingVouchers } from './usePendingVouchers'
import { useProcessAccountVoucher } from './useProcessAccountVoucher'
import { useProcessBasketVoucher } from './useProcessBasketVoucher'
import { useProcessSelectPickupStore } from './useProcessSelectPickupStore'

// These draw nothing, so what they follow never redraws a navigator. Each belongs after its navigator, whose
// effects must have run before anything can navigate.

export function LinkRouter() {
  useDeepLinks()
  return null
}

/** Acts on what a link left that needs no menu. */
export function RootLinkWatchers() {
  useProcessAccountVoucher()
  useProcessBasketVoucher()
  useProcessSelectPickupStore()
  useDropStrayPaymentReturn()
  return null
}

/** Acts on what a link left for the menu and the basket. */
export function MenuLinkWatchers() {
  useShowProduct()
  useShowProductCategory()
  useBasketNewVouchers()
  usePendingVouchers()
  return null
}
