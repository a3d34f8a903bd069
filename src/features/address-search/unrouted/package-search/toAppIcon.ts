import type { SvgIconName } from '#/components/icons/svgIcons'
import type { DeliverySearchIcon } from '#/packages/address-feature/delivery-search/deliverySearchIcons'

/** The package names the app's own icons, but for a grey arrow that the app does not have. */
export const toAppIcon = (icon: DeliverySearchIcon): SvgIconName =>
  icon === 'mapArrowIconSolidGrey' ? 'mapArrowIconSolid' : icon
