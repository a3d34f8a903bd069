/*
 * Draws a voucher as a menu card without prices. A press on the picture and a press on the add
 * button do the same thing: both hand the voucher's code to onAddVoucher.
 */
import type { ProductBrief } from '#/ordering/menu/menuCategory'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { MenuCard } from './MenuCard'

type Props = { voucher: ProductBrief; onAddVoucher: (voucherCode: string) => void }

export function MenuVoucherCard({ voucher, onAddVoucher }: Props) {
  const { WEB_UBO_URL } = useCountryConfig()
  const add = () => onAddVoucher(voucher.code)

  return (
    <MenuCard
      name={voucher.name}
      type={voucher.type}
      description={voucher.description}
      imageUrl={WEB_UBO_URL + voucher.imageUrl}
      unlimitedLines
      onImagePress={add}
      onButtonPress={add}
    />
  )
}
