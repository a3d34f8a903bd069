/*
 * Draws the order card: the basket's entries or a message that it is empty, then a price summary,
 * then whatever footer the parent supplies. Each entry goes through a small switch that renders it
 * as a voucher or as an ordinary line. Menu items, errors and the sheet callback are only passed
 * through to these children; the card itself reads just a feature flag and the default sizes used
 * for the entry keys.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { StandardText } from '#/components/text/StandardText'
import type { Basket, BasketEntry } from '#/ordering/basket/basketRecords'
import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import { getEntryKeys } from '#/ordering/basket/lineIdentity'
import type { MenuItemsByCode } from '#/ordering/menu/menuRecords'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { useAppSelector } from '#/state/hooks'
import { getDefaultSizes } from '#/state/selectors/menuSelectors'
import type { Failure } from '#/state/types'
import { leaveBasket } from '../leaveBasket'
import { Line } from '../lines/Line'
import { OrderDetailedSummary } from '../summary/OrderDetailedSummary'
import { OrderSummary } from '../summary/OrderSummary'
import { VoucherDetails } from '../vouchers/VoucherDetails'
import { useBasketContainerStyles } from './useBasketContainerStyles'

type Props = {
  basketData: Basket
  basketError?: Failure
  /** Absent until the menu has loaded. */
  items?: MenuItemsByCode
  /**
   * Reaches voucher entries only; ordinary lines are not given it.
   */
  hasIncompleteVoucher?: boolean
  modalClosed?: () => void
  footerComponent: ReactNode
  testID: string
}

/** The card of everything in the basket and what it comes to. */
export function OrderDetailsContainer(props: Props) {
  const { basketData, basketError, items, hasIncompleteVoucher, modalClosed, footerComponent, testID } = props
  const { t } = useTranslation('basket')
  // Chooses between two summaries with different inputs: the detailed one takes no props, the
  // plain one is given the basket and its error.
  const hasDetailedPricing = useFeatureBool('BasketSummaryDetailedPricing')
  // A change of quantity must not draw the line anew: a screen reader would lose its place.
  const keys = getEntryKeys(basketData.lines, useAppSelector(getDefaultSizes))

  // The keys are worked out for the whole list at once and read back by position, so the lines
  // must be mapped in the same order and without filtering, or an entry would take its neighbour's
  // key. The summary and the footer are drawn for an empty basket as well.
  return (
    <CollapsableTitledCard testID="basket.container" primaryTitle={t('order-details')} noPadding>
      {basketData.lines.length === 0 && <EmptyBasket modalClosed={modalClosed} />}
      {basketData.lines.map((entry, index) => (
        <Entry
          key={keys[index]}
          entry={entry}
          items={items}
          basketError={basketError}
          hasIncompleteVoucher={hasIncompleteVoucher}
          modalClosed={modalClosed}
          testID={testID}
        />
      ))}
      {hasDetailedPricing ? (
        <OrderDetailedSummary />
      ) : (
        <OrderSummary basketData={basketData} basketError={basketError} />
      )}
      {footerComponent}
    </CollapsableTitledCard>
  )
}

/**
 * The card's props without the two that concern the whole list, plus the single entry, so a new
 * pass-through prop added to Props becomes part of this type too.
 */
type EntryProps = Omit<Props, 'basketData' | 'footerComponent'> & { entry: BasketEntry }

/** A component of its own, so that an entry is memoised by itself and not with the whole list. */
function Entry({ entry, items, basketError, hasIncompleteVoucher, modalClosed, testID }: EntryProps) {
  // The check also narrows the type of the entry, which is what lets each branch hand it on
  // without a cast. The basket error and the test ID go only to ordinary lines.
  return isBasketCoupon(entry) ? (
    <VoucherDetails
      voucher={entry}
      items={items}
      hasIncompleteVoucher={hasIncompleteVoucher}
      modalClosed={modalClosed}
    />
  ) : (
    <Line
      lineData={entry}
      items={items}
      basketError={basketError}
      modalClosed={modalClosed}
      testID={testID}
    />
  )
}

/**
 * Leaving goes through leaveBasket, so a surrounding sheet is told to close before the menu is
 * opened a frame later. Without a sheet the callback is undefined and only the navigation happens.
 */
function EmptyBasket({ modalClosed }: Pick<Props, 'modalClosed'>) {
  const { t } = useTranslation('basket')
  const styles = useBasketContainerStyles()

  return (
    <View style={styles.empty}>
      <StandardText
        testID="empty.basket.text"
        text={t('no-items-message')}
        fontSize={13}
        style={styles.emptyText}
      />
      <ActionButton
        testID="see.menu"
        text={t('see-menu')}
        onPress={() => leaveBasket(modalClosed, () => navigate('storeMenu'))}
        containerStyle={styles.menuButton}
      />
    </View>
  )
}
