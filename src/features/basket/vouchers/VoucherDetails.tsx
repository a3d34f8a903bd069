/*
 * Draws a voucher's heading and then its slots in order, each with its basket lines and, where the
 * slot asks for it, a prompt card. Pressing a prompt opens the menu for that slot's number. The
 * lines get the same voucher details from one shared object, along with what differs from slot to
 * slot.
 */
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import type { BasketCoupon, BasketLine } from '#/ordering/basket/basketRecords'
import type { MenuItemsByCode } from '#/ordering/menu/menuRecords'
import { colours } from '#/theme/colours'
import { Line } from '../lines/Line'
import { useOpenVoucherMenu } from '../swap-sets/useOpenVoucherMenu'
import { FulfilmentCard } from './FulfilmentCard'
import { VoucherHeading } from './VoucherHeading'

type Props = {
  voucher: BasketCoupon
  items?: MenuItemsByCode
  /** Draws attention to the slots that are still empty. */
  hasIncompleteVoucher?: boolean
  modalClosed?: () => void
}

/** A voucher in the basket, with the products in its slots and a prompt for each slot that lacks one. */
export function VoucherDetails({ voucher, items, hasIncompleteVoucher, modalClosed }: Props) {
  const { code: voucherCode, couponNo: voucherNo, displayFormat } = voucher
  // No `lineData` is given, so a product chosen from a prompt is added and replaces no line.
  const openVoucherMenu = useOpenVoucherMenu({ voucherCode, voucherNo, modalClosed })
  // Any spelling of the case counts, such as "Combo" or "COMBO". A missing format makes this
  // false.
  const isBundleVoucher = displayFormat?.toLowerCase() === 'combo'
  const shared = { items, isBundleVoucher, voucherCode, voucherNo, modalClosed }

  // `hasPrompt` alone decides on the card, whatever lines the slot holds. The coloured ground and
  // the card's light text hang on the same flag and must change together, or the text loses its
  // contrast. The flag covers the whole voucher, so it colours each prompt shown.
  return (
    <View role="group" aria-label={voucher.media.name} style={styles.voucher}>
      <VoucherHeading voucher={voucher} isBundleVoucher={isBundleVoucher} />
      <View testID="flatList">
        {voucher.items.map(({ itemNo, lines, hasSwaps, hasPrompt, media }) => (
          <View key={itemNo}>
            <VoucherLines {...shared} lines={lines} hasSwaps={hasSwaps} voucherItemNo={itemNo} />
            {hasPrompt && (
              <View style={hasIncompleteVoucher && styles.incomplete}>
                <FulfilmentCard
                  testID={media.prompt ?? ''}
                  text={media.prompt ?? ''}
                  light={hasIncompleteVoucher}
                  onPress={() => openVoucherMenu(itemNo)}
                />
              </View>
            )}
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * Derived from the props of `Line`, so that what a line needs is checked here as well.
 */
type VoucherLinesProps = Omit<ComponentProps<typeof Line>, 'lineData'> & { lines: BasketLine[] }

/**
 * A slot without lines draws nothing, which leaves just its prompt, if it has one.
 */
function VoucherLines({ lines, ...slot }: VoucherLinesProps) {
  return lines.map((line, index) => <Line key={index} {...slot} lineData={line} isVoucherLine />)
}

const styles = StyleSheet.create({
  voucher: { backgroundColor: colours.softMintBackground },
  incomplete: { backgroundColor: colours.defaultError },
})
