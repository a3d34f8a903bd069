import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { suffixedId } from '#/components/testIds'
import type { BasketPortion } from '#/ordering/basket/basketRecords'
import { isOrderBasketProductLine } from '#/ordering/basket/flattenBasket'
import { getSurchargeText } from '#/ordering/basket/surcharges'
import { isProductMenuItem } from '#/ordering/menu/menuItemKinds'
import type { MenuItemsByCode, OrderableItem, PortionMenuItemOld } from '#/ordering/menu/menuRecords'
import { useLanguage } from '#/services/language/LanguageContext'
import { navigate } from '#/services/routing/navigationRef'
import { leaveBasket } from '../leaveBasket'
import { BottomButtons } from './BottomButtons'
import { Customisations } from './Customisations'
import { LineFrame } from './LineFrame'
import type { LineProps, VoucherSlotProps } from './lineProps'
import {
  CRUST_SURCHARGE,
  getHalfNHalfSurcharge,
  PORTION_ROW_SURCHARGES,
  SIZE_SURCHARGE,
  surchargesExcept,
} from './lineSurcharges'
import { useFirstPress } from './pressPacing'
import { StandardTextMedium } from './StandardTextMedium'
import { SubItem } from './SubItem'
import { useBasketLineStyles } from './useBasketLineStyles'
import { useLineActions } from './useLineActions'

type Props = LineProps & VoucherSlotProps & { item: PortionMenuItemOld; items: MenuItemsByCode }

/** A half-and-half pizza: what its halves share, then each half. */
export function PortionLineRenderer(props: Props) {
  const { item, items, lineData, isVoucherLine, voucherNo, voucherItemNo, modalClosed, testID } = props
  const { t } = useTranslation('basket')
  const { locale } = useLanguage()
  const actions = useLineActions({ item, lineData, isVoucherLine })
  const firstPress = useFirstPress()

  const params = { item, lineData, voucherSlot: { voucherNo, voucherItemNo } }
  const openEditor = () => navigate('halfAndHalf', { screen: 'halfAndHalfEdit', params })
  const editLine = () => firstPress(() => leaveBasket(modalClosed, openEditor))

  const { size, base } = isOrderBasketProductLine(lineData) ? {} : lineData.media
  const surcharge = (code?: string) => getSurchargeText(lineData, PORTION_ROW_SURCHARGES, locale, code)
  const hasOtherSurcharges = surchargesExcept(lineData, PORTION_ROW_SURCHARGES).length > 0
  const halfNHalf = getHalfNHalfSurcharge(lineData, locale)
  const ids = (row: string) => ({
    testID: `${item.code}.${row}`,
    rowTestID: `${item.code}.${row}.container`,
    priceTestID: `${item.code}.${row}.price`,
  })

  return (
    <LineFrame
      {...props}
      kind="portion"
      title={item.media?.name ?? ''}
      showsQuantity={!actions.isBasketQuantityChangerEnabled}
      buttons={<BottomButtons {...actions} item={item} editThisLine={editLine} swapThisLine={editLine} />}
    >
      {size ? (
        <SubItem {...ids('size')} label={t('size')} text={size} price={surcharge(SIZE_SURCHARGE)} />
      ) : null}
      {base ? (
        <SubItem {...ids('crust')} label={t('crust')} text={base} price={surcharge(CRUST_SURCHARGE)} />
      ) : null}
      {halfNHalf ? (
        <SubItem {...ids('half-surcharge')} label={t('half-n-half-surcharge')} price={halfNHalf} />
      ) : null}
      {hasOtherSurcharges && (
        <SubItem {...ids('other-surcharges')} label={t('topping-surcharge')} price={surcharge()} />
      )}
      {lineData.portions?.map((half, index) => (
        <Half key={index} half={half} item={items[half.productCode]} testID={testID} />
      ))}
    </LineFrame>
  )
}

function Half({ half, item, testID }: { half: BasketPortion; item?: OrderableItem; testID?: string }) {
  const styles = useBasketLineStyles()
  if (!isProductMenuItem(item)) return null

  return (
    <View style={styles.half}>
      <View testID={suffixedId(testID, '.basket.title-and-price')}>
        <StandardTextMedium testID={`${item.code}.name`} text={item.media?.name} weight="bold" />
      </View>
      <Customisations lineData={half} portion testID={testID} />
    </View>
  )
}
