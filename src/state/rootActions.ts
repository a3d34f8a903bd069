import { accountActions } from './actions/accountActions'
import { applicationActions } from './actions/applicationActions'
import { basketActions } from './actions/basketActions'
import { checkoutActions } from './actions/checkoutActions'
import { currentOrderActions } from './actions/currentOrderActions'
import { customerActions } from './actions/customerActions'
import { deepLinkActions } from './actions/deepLinkActions'
import { featureActions } from './actions/featureActions'
import { lastOrderActions } from './actions/lastOrderActions'
import { menuActions } from './actions/menuActions'
import { orderDetailsPillActions } from './actions/orderDetailsPillActions'
import { sessionActions } from './actions/sessionActions'
import { storeActions } from './actions/storeActions'
import { trackerActions } from './actions/trackerActions'
import { voucherActions } from './actions/voucherActions'

export const rootActions = {
  ...accountActions,
  ...applicationActions,
  ...basketActions,
  ...checkoutActions,
  ...currentOrderActions,
  ...customerActions,
  ...deepLinkActions,
  ...featureActions,
  ...lastOrderActions,
  ...menuActions,
  ...orderDetailsPillActions,
  ...sessionActions,
  ...storeActions,
  ...trackerActions,
  ...voucherActions,
}
