/** The events that the ordering site's pages name in their tracking messages. */
export const WebViewEvent = {
  Purchase: 'purchase',
  PurchaseLegacy: 'EE - Purchase',
  Checkout: 'EE - Checkout',
  PageView: 'Page View',
  Interaction: 'Interaction',
  ValidationMessage: 'Validation Message',
  ErrorPage: 'Error Page',
  Pretotyping: 'Pretotyping',
  PaymentMethod: 'Payment Method',
  PaymentError: 'Payment Error',
  QuickSignupAccountCreationSuccess: 'Quick Signup Account Creation Success',
  QuickSignupAccountCreationFail: 'Quick Signup Account Creation Failed',
  QuickSignupAccountCreationAttempt: 'Quick Signup Account Creation Attempt',
  QuickSignupAccountLoginSuccess: 'Quick Signup Account Login Success',
  QuickSignupAccountForgotPassword: 'Quick Signup Account Forgot Password',
  FeedbackSubmitted: 'feedback-submit-success',
  AddToCart: 'add_to_cart',
  RemoveFromCart: 'remove_from_cart',
  VoucherProcessed: 'Voucher Code Processed',
  VoucherRemoved: 'Voucher Code Removed',
  VoucherEntered: 'Voucher Code Entered',
  RememberMyDetails: 'select_remember_my_details',
  BeginCheckout: 'begin_checkout',
  CancelCheckout: 'cancel_checkout',
  LoginAttempt: 'login_attempt',
  CheckoutDetailPrefilled: 'checkout_detail_prefilled',
} as const

/** The design kit's control events, which the pages share with the app and which are passed on as they are. */
const CoreAnalyticEventNames = {
  Press: 'ui_press',
  Focus: 'ui_focus',
  Blur: 'ui_blur',
  ChangeText: 'ui_change_text',
  ModalOpen: 'ui_modal_open',
  ModalClose: 'ui_modal_close',
}

/**
 * Folds the older purchase name into the current one, so that both reach the same report: 'EE -
 * Purchase' and 'purchase' each give 'purchase'. Any other name comes back unchanged, 'EE -
 * Checkout' included. Look-ups by name must come after this step, or an older page's purchase
 * finds no report.
 */
export function getEventCanonicalName(name: string): string {
  return name === WebViewEvent.PurchaseLegacy ? WebViewEvent.Purchase : name
}

/**
 * Tests the name against the values of the table, not its keys: 'ui_press' is a core event,
 * 'Press' is not.
 */
export function isCoreAnalyticEvent(name: string): boolean {
  // The table is not declared const, so its values are plain strings and includes accepts any
  // name; literal types would not compile here.
  return Object.values(CoreAnalyticEventNames).includes(name)
}
