import { isPortionMenuItem } from '#/ordering/menu/menuItemKinds'
import type { MenuItemsByCode } from '#/ordering/menu/menuRecords'
import { BasketLineRenderer } from './BasketLineRenderer'
import { BottomButtons } from './BottomButtons'
import { LineFrame } from './LineFrame'
import type { LineProps, VoucherSlotProps } from './lineProps'
import { PortionLineRenderer } from './PortionLineRenderer'
import { useLineActions } from './useLineActions'

type Props = LineProps &
  VoucherSlotProps & {
    /** Absent until the menu has loaded. */
    items?: MenuItemsByCode
  }

/** Draws a line in the way that suits its product. */
export function Line({ items, ...line }: Props) {
  const item = items?.[line.lineData.productCode]
  if (!items || !item) return <UnlistedLine {...line} />
  if (isPortionMenuItem(item)) return <PortionLineRenderer {...line} item={item} items={items} />
  return <BasketLineRenderer {...line} item={item} />
}

/** A product that the menu does not list is charged all the same, so it must be seen and be removable. */
function UnlistedLine(props: LineProps) {
  const { productCode: code, media, quantity } = props.lineData
  const { removeThisLine } = useLineActions(props)

  return (
    <LineFrame
      {...props}
      kind="basket"
      title={media.name}
      showsQuantity
      buttons={<BottomButtons item={{ code, media }} quantity={quantity} removeThisLine={removeThisLine} />}
    />
  )
}
