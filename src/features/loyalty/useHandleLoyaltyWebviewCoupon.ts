/*
 * Turns the text messages of the rewards page into a coupon in the basket or a report of a
 * declined one. The returned handler runs checkLogin before it reads anything and answers false
 * when that fails. A logged-in customer's 'coupon' message adds the coupon and then leaves the
 * page.
 */
import { useNavigation } from '@react-navigation/native'
import * as v from 'valibot'
import { useNavigateToBasket } from '#/features/product/useNavigateToBasket'
import { readJson } from '#/features/web-pages/readJson'
import { useReportLoyalty } from '#/reporting/reports/useReportLoyalty'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { navigate } from '#/services/routing/navigationRef'
import { NO_CUSTOMER, useAddLoyaltyCoupon } from './useAddLoyaltyCoupon'

const REDEEM_MESSAGE = 'redeem-loyalty-reward'

const typedMessage = v.object({ type: v.pipe(v.unknown(), v.toString()) })

/** Gives the handler of the rewards page's messages. It answers true when it has dealt with one. */
export function useHandleLoyaltyWebviewCoupon({ checkLogin }: { checkLogin: () => boolean }) {
  const navigation = useNavigation()
  const navigateToBasket = useNavigateToBasket()
  const { isLoggedIn } = useCustomerDetails()
  const { addLoyaltyCoupon } = useAddLoyaltyCoupon()
  const { reportLoyaltyVoucherDeclined } = useReportLoyalty()

  function leaveRewardsPage() {
    // With no parent navigator the list is empty, so the customer is sent to home.
    const routes = navigation.getParent()?.getState().routes ?? []
    if (routes.some(({ name }) => name === 'menuTabNavigator')) navigateToBasket()
    else navigate('home')
  }

  return function handleLoyaltyMessage(message: string): boolean {
    if (!checkLogin()) return false

    const type = readJson(message, typedMessage)?.type
    if (isLoggedIn && type === 'coupon') {
      addLoyaltyCoupon(true)
      leaveRewardsPage()
      return true
    }

    // The other account pages' messages pass through here too, and they ask for no reward.
    if (type !== undefined || message === REDEEM_MESSAGE) {
      void reportLoyaltyVoucherDeclined({
        errorMessage: isLoggedIn ? `Invalid coupon type: ${type}` : NO_CUSTOMER,
        numOfAvailablePizzas: 0,
        isFromMyRewardWebview: true,
      })
    }
    // A message with an unexpected type has been reported by now and still gives false, so the
    // caller can't take false to mean that nothing happened. The bare redeem text gives true.
    return message === REDEEM_MESSAGE
  }
}
