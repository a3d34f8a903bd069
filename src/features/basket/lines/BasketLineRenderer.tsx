/*
 * Renders one product line of the basket with its title, size, crust, customisations and buttons.
 * The frame draws the common layout from the line's props, and a hook supplies the actions that
 * are spread onto the buttons. Editing closes the surrounding sheet before opening the editor,
 * while swapping opens the voucher's menu for this line's slot. The crust is worked out
 * separately, because it can come from the line or from the menu item.
 */
import { useTranslation } from 'react-i18next'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { getTitleText } from '#/ordering/basket/lineTexts'
import { getSurchargeText } from '#/ordering/basket/surcharges'
import { getDefaultSizeAndEnergy } from '#/ordering/menu/energy'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { mapMenuItemToCrustItemData } from '#/ordering/product/crusts'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { navigate } from '#/services/routing/navigationRef'
import { useOpenVoucherMenu } from '../swap-sets/useOpenVoucherMenu'
import { BottomButtons } from './BottomButtons'
import { Customisations } from './Customisations'
import { LineFrame } from './LineFrame'
import type { LineProps, VoucherSlotProps } from './lineProps'
import { CRUST_SURCHARGE } from './lineSurcharges'
import { useFirstPress } from './pressPacing'
import { SubItem } from './SubItem'
import { useLineActions } from './useLineActions'

/** A phone cannot present the editor while the basket's sheet is still sliding away. */
const EDIT_DELAY_MS = 1000

type Props = LineProps & VoucherSlotProps & { item: ProductMenuItemOld }

export function BasketLineRenderer(props: Props) {
  const { item, lineData, isVoucherLine, hasSwaps, voucherNo, voucherItemNo, modalClosed, testID } = props
  const { t } = useTranslation('basket')
  const { COUNTRY } = useCountryConfig()
  // Feeds the buttons and also settles the quantity below: when the quantity changer is enabled,
  // the frame does not show the number a second time.
  const actions = useLineActions(props)
  const openVoucherMenu = useOpenVoucherMenu(props)
  const firstPress = useFirstPress()

  const { energyKJ } = getDefaultSizeAndEnergy(item)
  const swapLine = () => firstPress(() => openVoucherMenu(voucherItemNo))

  function editLine() {
    // The parameters are gathered when the button is pressed, so the editor gets the line as it
    // stood then, even if the basket changes during the delay.
    const params = { item, lineData, voucherSlot: { voucherNo, voucherItemNo } }
    modalClosed?.()
    // The timer is deliberately not tied to the component: closing the sheet may unmount this
    // line, and cancelling the timer on unmount would then lose the navigation. The wait applies
    // whether or not there is a sheet to close.
    setTimeout(() => requestAnimationFrame(() => navigate('editProduct', params)), EDIT_DELAY_MS)
  }

  // The swap button needs both a voucher line and available swaps; otherwise its handler is
  // undefined. A quantity of zero is not shown either.
  return (
    <LineFrame
      {...props}
      kind="basket"
      title={getTitleText(item, true, false, energyKJ, COUNTRY === 'AU', COUNTRY)}
      showsQuantity={lineData.quantity !== 0 && !actions.isBasketQuantityChangerEnabled}
      buttons={
        <BottomButtons
          {...actions}
          item={item}
          editThisLine={editLine}
          swapThisLine={isVoucherLine && hasSwaps ? swapLine : undefined}
        />
      }
    >
      {lineData.media.size ? (
        <SubItem testID={`${item.code}.size`} label={t('size')} text={lineData.media.size} />
      ) : null}
      <CrustLine item={item} lineData={lineData} />
      <Customisations lineData={lineData} testID={testID} />
    </LineFrame>
  )
}

function CrustLine({ item, lineData }: { item: ProductMenuItemOld; lineData: BasketLine }) {
  const { t } = useTranslation('basket')
  const { locale } = useLanguage()
  // A crust set on the line wins over the one selected on the menu item. The first step skips only
  // null and undefined, the second also an empty string: with no added crust and an empty
  // media.base, the item's selected crust is shown.
  const crustChange = lineData.base?.media?.add ?? lineData.media.base
  const crust = crustChange || mapMenuItemToCrustItemData(item).selected?.name
  if (!crust) return null

  // Only a crust that comes from the line can carry a surcharge text; the menu item's own
  // selection is shown without a price.
  const price = crustChange ? getSurchargeText(lineData, null, locale, CRUST_SURCHARGE) : undefined
  return <SubItem testID={`${item.code}.crust`} label={t('crust')} text={crust} price={price} />
}
