/*
 * Collects the bundled PNG pictures in one lookup object, so that callers name a picture by key
 * and leave the asset paths to the imports here. Renaming or moving a picture file therefore
 * touches an import and none of the callers.
 */
import account from '../../../res/assets/pngs/Account.png'
import delivery from '../../../res/assets/pngs/Delivery.png'
import headerLogo from '../../../res/assets/pngs/Header_logo_black.png'
import menu from '../../../res/assets/pngs/Menu.png'
import order from '../../../res/assets/pngs/My Order.png'
import pickUp from '../../../res/assets/pngs/Pickup.png'
import toastClose from '../../../res/assets/pngs/toast/close.png'
import toastError from '../../../res/assets/pngs/toast/error.png'
import toastInfo from '../../../res/assets/pngs/toast/info.png'
import toastSuccess from '../../../res/assets/pngs/toast/success.png'
import vouchers from '../../../res/assets/pngs/Vouchers.png'

/**
 * Each entry wraps its picture in an `image` field, as `backIcon` in `staticImages` does.
 */
export const pngIcons = {
  pickUp: { image: pickUp },
  delivery: { image: delivery },
  headerLogo: { image: headerLogo },
  vouchers: { image: vouchers },
  order: { image: order },
  menu: { image: menu },
  account: { image: account },
  toastSuccess: { image: toastSuccess },
  toastError: { image: toastError },
  toastInfo: { image: toastInfo },
  toastClose: { image: toastClose },
}
