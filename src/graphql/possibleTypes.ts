/** The schema's unions, without which the client cannot tell which fragment fits a list member. */
export const possibleTypes = {
  BasketEntry: ['BasketLine', 'BasketCoupon'],
  MenuItemOld: ['ProductMenuItemOld', 'PortionMenuItemOld', 'VarietyMenuItemOld', 'VoucherMenuItemOld'],
  OrderDetailsBasketEntry: ['OrderDetailsBasketProductLine', 'OrderDetailsBasketVoucherLine'],
  StoreFeatureSettings: ['TipTheDriverSettings'],
  VarietyMemberOld: ['ProductMenuItemOld', 'PortionMenuItemOld'],
}
