/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type AccountAddressInput = {
  address?: DeliveryAddressInput | null | undefined;
  deliveryInstructions?: string | null | undefined;
  displayAddress?: string | null | undefined;
  dogDanger?: boolean | null | undefined;
  isDefault?: boolean | null | undefined;
  name?: string | null | undefined;
};

export type AddressAttributeInput = {
  name: string;
  value?: string | null | undefined;
};

export type AddressProviderInput = {
  externalIdentifier?: string | null | undefined;
  name?: string | null | undefined;
};

export type AlternativeDistanceAddressInput = {
  buildingName?: string | null | undefined;
  postalCode?: string | null | undefined;
  state?: string | null | undefined;
  streetName?: string | null | undefined;
  streetNumber?: string | null | undefined;
  suburb?: string | null | undefined;
  unitNumber?: string | null | undefined;
};

export type AlternativeStoresAddressInput = {
  addressAttributes: Array<AddressAttributeInput>;
  geolocation: GeoLocationInput;
};

export type AlternativeStoresStoreInput = {
  geolocation: GeoLocationInput;
  storeNo: number;
};

export type BasketBodyInput = {
  coupons?: Array<BasketCouponInput> | null | undefined;
  lines: Array<BasketLineInput>;
};

export type BasketCouponInput = {
  code: string;
  couponNo?: number | null | undefined;
  isLoyaltyRedemption?: boolean | null | undefined;
  items?: Array<BasketCouponItemInput> | null | undefined;
};

export type BasketCouponItemInput = {
  /** The numbers of the lines that fill the slot. */
  products: Array<number>;
  voucherItemNo: number;
};

export type BasketDeliveryAddressInput = {
  address?: DeliveryAddressInput | null | undefined;
  deliveryInstructions?: string | null | undefined;
  displayAddress?: string | null | undefined;
  latitude?: number | null | undefined;
  locale?: string | null | undefined;
  longitude?: number | null | undefined;
  provider?: AddressProviderInput | null | undefined;
};

export type BasketHeaderInput = {
  allowAutoExclusiveCoupon?: boolean | null | undefined;
  deliveryAddress?: BasketDeliveryAddressInput | null | undefined;
  globalAddress?: GlobalAddressInput | null | undefined;
  serviceMethod: ServiceMethodEnum;
  storeNo: number;
  time?: string | null | undefined;
};

export type BasketLineInput = {
  base?: SwapChangeInput | null | undefined;
  /** 0 for a line that has no number yet. */
  lineNo: number;
  options?: Array<IngredientChangeInput> | null | undefined;
  portions?: Array<BasketPortionInput> | null | undefined;
  productCode: string;
  quantity: number;
  sauce?: SwapChangeInput | null | undefined;
  sizeCode?: string | null | undefined;
  toppings?: Array<IngredientChangeInput> | null | undefined;
};

export type BasketPaymentInput = {
  paymentMethod?: string | null | undefined;
  providerCode?: string | null | undefined;
};

export type BasketPortionInput = {
  options?: Array<IngredientChangeInput> | null | undefined;
  productCode: string;
  sauce?: SwapChangeInput | null | undefined;
  toppings?: Array<IngredientChangeInput> | null | undefined;
};

export type DeliveryAddressInput = {
  buildingName?: string | null | undefined;
  floorNo?: string | null | undefined;
  postCode?: string | null | undefined;
  state?: string | null | undefined;
  street?: string | null | undefined;
  streetNo?: string | null | undefined;
  suburb?: string | null | undefined;
  unitNo?: string | null | undefined;
};

export type GeoLocationInput = {
  latitude: number;
  longitude: number;
};

export type GlobalAddressInput = {
  attributes?: Array<AddressAttributeInput> | null | undefined;
  countryCode?: string | null | undefined;
  deliveryInstructions?: string | null | undefined;
  geoLocation?: GeoLocationInput | null | undefined;
  id?: string | null | undefined;
  lastUsed?: string | null | undefined;
  locale?: string | null | undefined;
  provider?: AddressProviderInput | null | undefined;
};

export type IngredientAction =
  | 'Add'
  | 'Remove';

export type IngredientChangeInput = {
  action: IngredientAction;
  code: string;
  quantity: number;
};

export type KivBasketEvent = {
  coupons?: Array<KivCoupon> | null | undefined;
  discount?: number | null | undefined;
  products?: Array<KivProduct> | null | undefined;
  totalPrice: number;
};

export type KivCoupon = {
  code?: string | null | undefined;
  status?: string | null | undefined;
};

export type KivCustomer = {
  name: string;
  phone: KivPhone;
};

export type KivDelivery = {
  instructions?: string | null | undefined;
  location: KivLocation;
};

export type KivEventInput = {
  basketEvent?: KivBasketEvent | null | undefined;
  channel: string;
  countryCode: string;
  createdBy: string;
  customer?: KivCustomer | null | undefined;
  delivery?: KivDelivery | null | undefined;
  dispatchType?: string | null | undefined;
  history: Array<string>;
  kivId: string;
  locale: string;
  navigationEvent?: KivNavigationEvent | null | undefined;
  payment?: KivPayment | null | undefined;
  serviceMethodType?: string | null | undefined;
  session: KivSession;
  store: KivStore;
  timeStamp: string;
  timing?: KivTiming | null | undefined;
};

export type KivIngredient = {
  name: string;
  portion: string;
};

export type KivLocation = {
  display: string;
  type: string;
};

export type KivNavigationEvent = {
  additionalInfo?: string | null | undefined;
  page: string;
  step: number;
};

export type KivPartDetail = {
  ingredients?: Array<KivIngredient> | null | undefined;
  partNumber: string;
  product?: string | null | undefined;
};

export type KivParts = {
  partsDetails: Array<KivPartDetail>;
  type: string;
};

export type KivPayment = {
  paymentMethod: string;
};

export type KivPhone = {
  display: string;
  number: string;
};

export type KivProduct = {
  base?: string | null | undefined;
  code: string;
  parts?: KivParts | null | undefined;
  quantity: number;
  sides?: Array<KivSide> | null | undefined;
  size: string;
};

export type KivSession = {
  device?: string | null | undefined;
  isSavedOrder?: boolean | null | undefined;
  loggedIn?: boolean | null | undefined;
  os?: string | null | undefined;
  startTime?: string | null | undefined;
  timeZoneOffSet?: number | null | undefined;
};

export type KivSide = {
  name: string;
  quantity: number;
};

export type KivStore = {
  storeNumber: string;
  timeZoneOffSet?: number | null | undefined;
};

export type KivTiming = {
  timingType: string;
  wantedAtLocal?: string | null | undefined;
};

export type OrderStatus =
  | 'Cancelled'
  | 'Complete'
  | 'Cooking'
  | 'Failed'
  | 'Leaving'
  | 'Making'
  | 'New'
  | 'PaymentFailed'
  | 'Pending'
  | 'Ready'
  | 'Remaking'
  | 'SentToStore'
  | 'Timed'
  | 'Unknown';

/** An ingredient with the quantity that ends up on the product, not its difference from the recipe. */
export type PriceComponent = {
  componentCode: string;
  quantity: number;
};

export type PriceHalfNHalfPricingBehaviourEnum =
  | 'Average'
  | 'MostExpensive';

export type PricePortion = {
  options?: Array<PriceComponent> | null | undefined;
  productCode: string;
  sauces?: Array<PriceComponent> | null | undefined;
  toppings?: Array<PriceComponent> | null | undefined;
};

export type PriceProduct = {
  crusts?: Array<PriceComponent> | null | undefined;
  portions?: Array<PricePortion> | null | undefined;
  productCode: string;
  productSizeCode: string;
  quantity: number;
};

export type ServiceMethodEnum =
  | 'Delivery'
  | 'Pickup';

export type StoreAlternativeStoresRequest = {
  deliveryAddress: AlternativeStoresAddressInput;
  orderTime?: string | null | undefined;
  store: AlternativeStoresStoreInput;
};

export type StoreStatus =
  | 'Available'
  | 'Busy'
  | 'Closed'
  | 'ClosedNoOrderingAvailable'
  | 'ClosingSoonServiceMethodUnavailable'
  | 'ServiceMethodDiverted'
  | 'ServiceMethodUnavailable';

export type StoresAlternativeDistanceRequest = {
  countryCode?: string | null | undefined;
  customerAddress?: AlternativeDistanceAddressInput | null | undefined;
  storeNo?: number | null | undefined;
};

export type SwapChangeInput = {
  add?: string | null | undefined;
  remove?: string | null | undefined;
};

export type TradingDayStatus =
  | 'Busy'
  | 'Closed'
  | 'Open'
  | 'ServiceMethodUnavailable';

export type UpsertCustomer = {
  addresses?: Array<AccountAddressInput> | null | undefined;
  email?: string | null | undefined;
  id?: string | null | undefined;
  name?: string | null | undefined;
  phoneNumber?: string | null | undefined;
  termsAndConditionsAccepted?: boolean | null | undefined;
};

export type ValidateBasketInput = {
  body: BasketBodyInput;
  header: BasketHeaderInput;
  id: string;
  payment?: Array<BasketPaymentInput> | null | undefined;
};

export type AddressSearchQueryVariables = Exact<{
  buildingName?: string | null | undefined;
  floorNo?: string | null | undefined;
  unitNo?: string | null | undefined;
  streetNo?: string | null | undefined;
  streetName?: string | null | undefined;
  suburb?: string | null | undefined;
  postCode: string;
}>;


export type AddressSearchQuery = { deliverySearch: Array<{ storeNo: number, media: { displayAddress: string } | null, rawAddress: { buildingName: string | null, unitNo: string | null, streetNo: string | null, street: string | null, suburb: string | null, postCode: string | null, state: string | null, floorNo: string | null } | null }> };

export type DeliveryAddressSearchVariables = Exact<{
  buildingName?: string | null | undefined;
  floorNo?: string | null | undefined;
  unitNo?: string | null | undefined;
  streetNo?: string | null | undefined;
  streetName?: string | null | undefined;
  suburb?: string | null | undefined;
  postCode: string;
}>;


export type DeliveryAddressSearch = { deliverySearch: Array<{ __typename: 'DeliverySearchResult', storeNo: number, media: { __typename: 'AddressMedia', displayAddress: string } | null, rawAddress: { __typename: 'RawAddress', buildingName: string | null, unitNo: string | null, streetNo: string | null, street: string | null, suburb: string | null, postCode: string | null, state: string | null, floorNo: string | null } | null, geolocation: { __typename: 'GeoLocation', latitude: number, longitude: number } | null }> };

export type DeliveryStreetsQueryVariables = Exact<{
  suburb?: string | null | undefined;
  postCode?: string | null | undefined;
  street: string;
}>;


export type DeliveryStreetsQuery = { deliveryStreets: Array<{ name: string, postCode: string, region: string | null, suburb: string }> };

export type DeliverySuburbsQueryVariables = Exact<{
  name: string;
}>;


export type DeliverySuburbsQuery = { deliverySuburbs: Array<{ name: string, postCode: string, region: string | null, isPickupOnly: boolean }> };

export type PostCodeQueryVariables = Exact<{
  postCode: string;
}>;


export type PostCodeQuery = { deliverySearch: Array<{ storeNo: number, media: { displayAddress: string } | null, rawAddress: { unitNo: string | null, streetNo: string | null, street: string | null, suburb: string | null, postCode: string | null, state: string | null } | null }> };

export type PriceProductQueryVariables = Exact<{
  storeNo: number;
  orderTime?: string | null | undefined;
  delivered: boolean;
  application?: string | null | undefined;
  showSecretMenus?: boolean | null | undefined;
  product: PriceProduct;
  halfNHalfPricingBehaviour?: PriceHalfNHalfPricingBehaviourEnum | null | undefined;
  withSalePrice?: boolean | null | undefined;
}>;


export type PriceProductQuery = { priceProduct: { displayTotal: string, total: number, salePrice?: number | null, displayPromoTotal: string | null } | null };

export type SwapSetProductsQueryVariables = Exact<{
  storeNo: number;
  serviceMethod: ServiceMethodEnum;
  voucherCode: string;
  itemNo: number;
  orderTime?: string | null | undefined;
}>;


export type SwapSetProductsQuery = { swapSetProducts: Array<{ code: string, type: string, defaultSize: string | null, hasSurcharge: boolean, filterSizes: boolean, surcharge: number | null, baseProduct: { productCode: string, sizeCode: string } | null, sizes: Array<{ code: string, hasSurcharge: boolean | null, surcharge: number | null }> | null }> | null };

export type ValidateBasketMutationVariables = Exact<{
  input: ValidateBasketInput;
  withSalePrice?: boolean | null | undefined;
}>;


export type ValidateBasketMutation = { validateBasket: { showSalePrice?: boolean | null, basket: { id: string, total: number | null, totalDiscount: number | null, minimumPrice: number | null, priceExcludingTaxes: number | null, lines: Array<
        | { type: 'BasketCoupon', couponNo: number, code: string, status: string, discount: number | null, displayFormat: string | null, isLoyaltyRedemption: boolean, media: { name: string, description: string | null }, items: Array<{ itemNo: number, hasPrompt: boolean, hasSwaps: boolean, media: { prompt: string | null }, lines: Array<{ type: 'BasketLine', itemNo: number, productCode: string, sizeCode: string | null, totalPrice: number | null, quantity: number, media: { name: string, base: string | null, size: string | null }, base: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null, portions: Array<{ productCode: string, media: { name: string, base: string | null, size: string | null }, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null }> | null }> }> }
        | { type: 'BasketLine', itemNo: number, productCode: string, sizeCode: string | null, totalPrice: number | null, quantity: number, media: { name: string, base: string | null, size: string | null }, base: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null, portions: Array<{ productCode: string, media: { name: string, base: string | null, size: string | null }, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null }> | null }
      >, surcharges: Array<{ code: string, name: string, price: number }>, taxes: Array<{ code: string, name: string, amount: number }>, adjustments: Array<{ code: string, name: string, amount: number }> } | null, validationErrors: Array<{ code: string, message: string }> } | null };

export type CustomerCreateQueryVariables = Exact<{
  input: UpsertCustomer;
}>;


export type CustomerCreateQuery = { customer: { id: string } | null };

export type CustomerDetailsQueryVariables = Exact<{
  customerId?: string | null | undefined;
}>;


export type CustomerDetailsQuery = { customer: { id: string, name: string | null, email: string | null, emailVerified: boolean, countryCode: string | null, phoneNumber: string | null, identityProvider: string | null, termsAndConditionsAccepted: boolean, stores: Array<{ isDefault: boolean, store: { storeNo: number, timeZone: string, geo: { latitude: number, longitude: number } | null, media: { name: string, displayAddress: string } | null } }>, addresses: Array<{ name: string | null, displayAddress: string, deliveryInstructions: string | null, dogDanger: boolean, isDefault: boolean, address: { buildingName: string | null, unitNo: string | null, streetNo: string | null, street: string | null, suburb: string | null, postCode: string | null, state: string | null, floorNo: string | null } }>, loyalty: { subscription: { isEnrolled: boolean } | null, balance: { numOfFreePizzas: number, pointsToNextFreePizza: number } | null } | null } | null };

export type CustomerLoyaltyPointsHistoryQueryVariables = Exact<{
  customerId: string;
  page?: number | null | undefined;
  pageSize?: number | null | undefined;
}>;


export type CustomerLoyaltyPointsHistoryQuery = { customer: { loyalty: { pointsHistory: { totalItems: number, transactions: Array<{ pointsStatus: string, statusDate: string, orderTotal: number, points: number }> } } | null } | null };

export type LogoutMutationVariables = Exact<{
  orderId?: string | null | undefined;
}>;


export type LogoutMutation = { logout: { tokenSubject: string | null } | null };

export type LoyaltyBasketInfoQueryVariables = Exact<{
  customerId: string;
}>;


export type LoyaltyBasketInfoQuery = { loyaltyRules: { earn: Array<{ identifier: string, canTrigger: boolean | null, requirements: { minimumOrderValue: number | null, productCodes: Array<string> | null } | null, activity: { points: number | null, identifier: string | null } | null }> | null } | null };

export type LoyaltyInfoQueryVariables = Exact<{
  customerId: string;
}>;


export type LoyaltyInfoQuery = { customer: { loyaltyV2: { isEnrolled: boolean, balance: { pointBalance: number } | null } | null } | null, loyaltyRules: { burn: Array<{ identifier: string, requirements: { coupons: Array<{ identifier: string }> | null } | null, activity: { identifier: string | null, points: number | null } | null }> | null } | null };

export type SaveVoucherMutationVariables = Exact<{
  voucherCode: string;
}>;


export type SaveVoucherMutation = { saveVoucher: { success: boolean } | null };

export type SavedVouchersQueryVariables = Exact<{ [key: string]: never; }>;


export type SavedVouchersQuery = { savedVouchers: Array<{ voucherCode: string, type: string, value: number, expiryDate: string, displayExpiryDate: string, firstSeenDate: string | null, conditions: { forPickup: boolean, forDelivery: boolean, isRestrictedUse: boolean, restrictions: { remainingUses: number } | null }, media: { name: string | null, description: string | null, disclaimer: string | null } | null }> };

export type SetVouchersSeenVariables = Exact<{ [key: string]: never; }>;


export type SetVouchersSeen = { couponBoxItemsSeen: boolean };

export type ErrorQueryVariables = Exact<{
  userId?: string | null | undefined;
}>;


export type ErrorQuery = { error: { key: string | null } | null };

export type BasketCouponFields = { type: 'BasketCoupon', couponNo: number, code: string, status: string, discount: number | null, displayFormat: string | null, isLoyaltyRedemption: boolean, media: { name: string, description: string | null }, items: Array<{ itemNo: number, hasPrompt: boolean, hasSwaps: boolean, media: { prompt: string | null }, lines: Array<{ type: 'BasketLine', itemNo: number, productCode: string, sizeCode: string | null, totalPrice: number | null, quantity: number, media: { name: string, base: string | null, size: string | null }, base: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null, portions: Array<{ productCode: string, media: { name: string, base: string | null, size: string | null }, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null }> | null }> }> };

export type BasketLineFields = { type: 'BasketLine', itemNo: number, productCode: string, sizeCode: string | null, totalPrice: number | null, quantity: number, media: { name: string, base: string | null, size: string | null }, base: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null, portions: Array<{ productCode: string, media: { name: string, base: string | null, size: string | null }, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null }> | null };

export type IngredientFields = { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null };

export type IngredientChangeFields = { action: IngredientAction, code: string, quantity: number, media: { name: string } };

export type IngredientMedia = { name: string, image: string | null, colour: string | null, icon: string | null };

export type IngredientSetFields = { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> };

export type LegendFields = { code: string, text: string | null, image: { url: string, altText: string | null } | null };

export type PortionMenuItemFields = { code: string, type: 'Portion', defaultSize: string | null, disclaimers: Array<string> | null, media: { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null } | null, sizes: Array<{ code: string, price: number | null, promoPrice: number | null, availability: string | null, media: { name: string } | null, swaps: { portionProductCodes: Array<string>, bases: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null } | null, recipe: { portionCount: number, base: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } | null } | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null }>, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null };

export type PortionNutritionalFields = { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null };

export type ProductMediaFields = { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null };

export type ProductMenuItemFields = { code: string, type: 'Product', defaultSize: string | null, halfNHalfEnabled: boolean, disclaimers: Array<string> | null, media: { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null } | null, sizes: Array<{ code: string, price: number | null, salePrice?: number | null, promoPrice: number | null, availability: string | null, media: { name: string } | null, swaps: { bases: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null, sauces: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null, toppings: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null, options: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null } | null, recipe: { base: { code: string, price: number | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } | null, sauce: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } | null, toppings: Array<{ quantity: number, ingredient: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } }> | null, options: Array<{ quantity: number, ingredient: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } }> | null } | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null, upgrades: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> | null }>, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null, features: { inMenuCustomisation: boolean } | null };

export type ProductNutritionalFields = { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null };

export type ProductRuleFields = { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean };

export type SwapChangeFields = { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null };

export type MenuPageHeadersQueryVariables = Exact<{
  storeNo: number;
  serviceMethod: ServiceMethodEnum;
  requestTime?: string | null | undefined;
}>;


export type MenuPageHeadersQuery = { menuTransitional: { pages: Array<{ code: string, media: { name: string, colour: string | null, logo: { url: string } | null } }> } | null };

export type MenuVarietyQueryVariables = Exact<{
  storeNo: number;
  serviceMethod: ServiceMethodEnum;
  time?: string | null | undefined;
  withSalePrice?: boolean | null | undefined;
}>;


export type MenuVarietyQuery = { menuTransitional: { disclaimers: Array<string> | null, termsAndConditionsAndPrivacyPolicy: string | null, pages: Array<{ code: string, disclaimers: Array<string> | null, media: { name: string, description: string | null, colour: string | null, logo: { url: string, altText: string | null } | null, banner: { url: string, altText: string | null } | null }, sections: Array<{ code: string, media: { name: string, description: string | null, logo: { url: string, altText: string | null } | null, banner: { url: string, altText: string | null } | null }, items: Array<
          | { code: string, type: 'Portion', defaultSize: string | null, disclaimers: Array<string> | null, media: { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null } | null, sizes: Array<{ code: string, price: number | null, promoPrice: number | null, availability: string | null, media: { name: string } | null, swaps: { portionProductCodes: Array<string>, bases: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null } | null, recipe: { portionCount: number, base: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } | null } | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null }>, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null }
          | { code: string, type: 'Product', defaultSize: string | null, halfNHalfEnabled: boolean, disclaimers: Array<string> | null, media: { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null } | null, sizes: Array<{ code: string, price: number | null, salePrice?: number | null, promoPrice: number | null, availability: string | null, media: { name: string } | null, swaps: { bases: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null, sauces: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null, toppings: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null, options: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null } | null, recipe: { base: { code: string, price: number | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } | null, sauce: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } | null, toppings: Array<{ quantity: number, ingredient: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } }> | null, options: Array<{ quantity: number, ingredient: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } }> | null } | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null, upgrades: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> | null }>, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null, features: { inMenuCustomisation: boolean } | null }
          | { code: string, type: 'Variety', disclaimers: Array<string> | null, media: { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null } | null, items: Array<
              | { code: string, type: 'Portion', defaultSize: string | null, disclaimers: Array<string> | null, media: { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null } | null, sizes: Array<{ code: string, price: number | null, promoPrice: number | null, availability: string | null, media: { name: string } | null, swaps: { portionProductCodes: Array<string>, bases: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null } | null, recipe: { portionCount: number, base: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } | null } | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null }>, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null }
              | { code: string, type: 'Product', defaultSize: string | null, halfNHalfEnabled: boolean, disclaimers: Array<string> | null, media: { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null } | null, sizes: Array<{ code: string, price: number | null, salePrice?: number | null, promoPrice: number | null, availability: string | null, media: { name: string } | null, swaps: { bases: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null, sauces: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null, toppings: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null, options: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean, allowAdd: boolean, allowRemove: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> } | null } | null, recipe: { base: { code: string, price: number | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } | null, sauce: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } | null, toppings: Array<{ quantity: number, ingredient: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } }> | null, options: Array<{ quantity: number, ingredient: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null } }> | null } | null, nutritionals: { energyKJ: number | null, carbohydrate: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, salt: number | null, sodium: number | null, sugars: number | null, weight: number | null } | null, allergens: Array<{ name: string, type: string }> | null, upgrades: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null }> | null }>, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null, features: { inMenuCustomisation: boolean } | null }
            >, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null }
          | { code: string, type: 'Voucher', media: { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null } | null }
        > }> | null, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null }>, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null } | null };

export type OffersQueryVariables = Exact<{
  storeNo: number;
  tradingDate: string;
  tradingTime?: string | null | undefined;
  serviceMethod: ServiceMethodEnum;
}>;


export type OffersQuery = { offers: Array<{ offerId: string, name: string, isPretotypeOffer: boolean, layout: string, disclaimers: Array<{ code: string, text: string }>, items: Array<{ id: string, name: string, price: string | null, energy: string | null, placementCode: string | null, image: { url: string, altText: string | null } | null, linkedItem: { componentType: string | null, itemType: string, itemCode: string, subItemCode: string | null } | null }>, locations: Array<{ locationType: string, locationCode: string, showBanner: boolean, showPopUp: boolean, autoPopUp: boolean }>, media: { name: string, description: string | null, banner: { url: string, altText: string | null } | null, popUp: { url: string, altText: string | null } | null }, additionalData: Array<{ key: string, value: string }> }> };

export type PortionMenuItemQueryVariables = Exact<{
  serviceMethod: ServiceMethodEnum;
  storeNo: number;
  productCode: string;
}>;


export type PortionMenuItemQuery = { portionMenuItem: { code: string, type: 'Portion', defaultSize: string | null, halfNHalfEnabled: boolean, disclaimers: Array<string> | null, media: { name: string, description: string | null, largeImage: { url: string, altText: string | null } | null, smallImage: { url: string, altText: string | null } | null, applicationImage: { url: string, altText: string | null } | null } | null, sizes: Array<{ code: string, price: number | null, promoPrice: number | null, availability: string | null, media: { name: string } | null, swaps: { portionProductCodes: Array<string>, bases: { rule: { min: number | null, max: number | null, maxPerIngredient: number | null, locked: boolean } | null, ingredients: Array<{ code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null, nutritionals: { carbohydrate: number | null, energyKJ: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, weight: number | null, sodium: number | null, sugars: number | null } | null, allergens: Array<{ name: string, type: string }> | null }> } | null } | null, recipe: { portionCount: number, base: { code: string, price: number | null, media: { name: string, image: string | null, colour: string | null, icon: string | null } | null, nutritionals: { carbohydrate: number | null, energyKJ: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, weight: number | null, sodium: number | null, sugars: number | null } | null, allergens: Array<{ name: string, type: string }> | null } | null } | null, nutritionals: { carbohydrate: number | null, energyKJ: number | null, energyKcal: number | null, fat: number | null, fatSaturated: number | null, fibre: number | null, protein: number | null, weight: number | null, sodium: number | null, sugars: number | null } | null, allergens: Array<{ name: string, type: string }> | null }>, legends: Array<{ code: string, text: string | null, image: { url: string, altText: string | null } | null }> | null } | null };

export type ProductQueryVariables = Exact<{
  productCode: string;
  storeNo: number;
  serviceMethod: ServiceMethodEnum;
  requestTime: string;
}>;


export type ProductQuery = { product: { code: string, legends: Array<{ code: string }>, media: { name: { value: string }, description: { value: string } | null, smallImage: { uri: string, altText: string | null } | null, largeImage: { uri: string, altText: string | null } | null } } | null };

export type OrderQueryVariables = Exact<{
  id: string;
}>;


export type OrderQuery = { order: { id: string, status: { status: OrderStatus, estimatedDuration: number | null, elapsedTime: number | null }, eta: { min: string, max: string } | null, details: { header: { vexoId: string | null, orderTime: string | null, serviceMethod: ServiceMethodEnum | null, arrivalNotificationSent: boolean | null, serviceMethodSubType: string | null, tip: number | null, deliveryAddress: { displayAddress: string | null, buildingName: string | null, buildingAccessCode: string | null, locale: string | null, address: { unitNo: string | null, streetNo: string | null, street: string | null, suburb: string | null, postCode: string | null, state: string | null, floorNo: string | null, location: { longitude: number, latitude: number } | null } | null } | null, globalAddress: { id: string | null, deliveryInstructions: string | null, countryCode: string | null, locale: string | null, lastUsed: string | null, geoLocation: { longitude: number, latitude: number } | null, attributes: Array<{ name: string, value: string | null }> | null, provider: { externalIdentifier: string | null, name: string | null } | null } | null, customer: { name: string | null, alternateName: string | null, phoneNumber: string | null, email: string | null } | null }, basket: { total: number | null, totalDiscount: number | null, priceExcludingTaxes: number | null, lines: Array<
          | { itemNo: number, type: 'Product', productCode: string, sizeCode: string | null, totalPrice: number | null, quantity: number, base: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null, media: { name: string, base: string | null, size: string | null }, portions: Array<{ productCode: string, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null, media: { name: string } }> | null }
          | { type: 'Voucher', voucherNo: number, code: string, dealType: string | null, status: string, discount: number | null, isLoyaltyRedemption: boolean, voucherMedia: { name: string, description: string | null }, items: Array<{ itemNo: number, type: 'Product', productCode: string, sizeCode: string | null, totalPrice: number | null, quantity: number, voucherNo: number | null, voucherItemNo: number | null, base: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null, media: { name: string, base: string | null, size: string | null }, portions: Array<{ productCode: string, sauce: { add: string | null, remove: string | null, media: { add: string | null, remove: string | null } | null } | null, toppings: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, options: Array<{ action: IngredientAction, code: string, quantity: number, media: { name: string } }> | null, surcharges: Array<{ code: string, name: string, price: number }> | null, media: { name: string, base: string | null, size: string | null } }> | null }> }
        >, surcharges: Array<{ code: string, name: string, price: number }>, taxes: Array<{ code: string, name: string, amount: number }>, adjustments: Array<{ code: string, name: string, amount: number }> }, payments: Array<{ amount: number, orderPaymentId: string, paymentMethod: string, providerCode: string | null, media: { displayName: string } }>, donations: Array<{ amount: number, status: string }> }, store: { storeNo: number, timeZone: string, phoneNo: string | null, pickupSubTypes: Array<string>, deliverySubTypes: Array<string>, media: { name: string, displayAddress: string, tradeName: string | null, tradeIdentifier: string | null } | null, geo: { longitude: number, latitude: number } | null, surcharges: Array<{ surchargeCode: string, media: Array<{ mediaName: string | null, content: string, language: string | null }> }>, features: Array<{ featureName: string, isEnabled: boolean, settings: { minimumTip: number, maximumTip: number, presets: Array<{ value: number, label: string }> } | null }> } } | null };

export type SendKivEventMutationVariables = Exact<{
  input: KivEventInput;
}>;


export type SendKivEventMutation = { sendKivEvent: boolean | null };

export type CalculateDeliveryOrderingTimesQueryVariables = Exact<{
  geolocation: GeoLocationInput;
}>;


export type CalculateDeliveryOrderingTimesQuery = { calculateDeliveryOrderingTimes: { asap: { storeNo: number, status: StoreStatus, storeDateTime: string, minutesTillClose: number | null, message: { value: string } | null }, dates: Array<{ tradeDate: string, times: Array<{ timeSlot: string, status: string, storeNo: number }> }> } | null };

export type CalculatePickupOrderingTimesQueryVariables = Exact<{
  storeNo: number;
}>;


export type CalculatePickupOrderingTimesQuery = { calculatePickupOrderingTimes: { asap: { storeNo: number, status: StoreStatus, storeDateTime: string, minutesTillClose: number | null, message: { value: string } | null }, dates: Array<{ tradeDate: string, times: Array<{ timeSlot: string, status: string, storeNo: number }> }> } | null };

export type DeliverySearchStoreQueryVariables = Exact<{
  latitude?: number | null | undefined;
  longitude?: number | null | undefined;
  deliveryLocationDateTime?: string | null | undefined;
}>;


export type DeliverySearchStoreQuery = { deliverySearchStore: { canDeliver: boolean, canNotDeliverCode: string | null, deliveryStoresAvailable: Array<{ storeNo: number }> | null } | null };

export type PackagePickupSearchStoreQueryVariables = Exact<{
  latitude?: number | null | undefined;
  longitude?: number | null | undefined;
}>;


export type PackagePickupSearchStoreQuery = { pickupSearchStore: Array<{ name: string, storeType: string, storeNo: number, locations: Array<{ locationId: string, distance: number | null, address: { countryCode: string, geoLocation: { longitude: number, latitude: number } | null, attributes: Array<{ key: string, value: string }> } }> }> | null };

export type PickupSearchStoreQueryVariables = Exact<{
  latitude?: number | null | undefined;
  longitude?: number | null | undefined;
}>;


export type PickupSearchStoreQuery = { pickupSearchStore: Array<{ name: string, storeType: string, storeNo: number, locations: Array<{ locationId: string, distance: number | null, address: { countryCode: string, geoLocation: { longitude: number, latitude: number } | null, attributes: Array<{ key: string, value: string }> } }> }> | null };

export type PreOrderEstimateQueryVariables = Exact<{
  storeNo: number;
  serviceMethod: ServiceMethodEnum;
  deliveryAddress?: DeliveryAddressInput | null | undefined;
}>;


export type PreOrderEstimateQuery = { preOrderEstimate: { estimated: string, min: string | null, max: string | null } | null };

export type StoreQueryVariables = Exact<{
  storeNo: number;
  locationId?: string | null | undefined;
}>;


export type StoreQuery = { store: { storeType: string | null, storeNo: number, timeZone: string, pickupSubTypes: Array<string>, deliverySubTypes: Array<string>, onlineOrderingEnabled: boolean, media: { name: string, displayAddress: string } | null, geo: { longitude: number, latitude: number } | null, loyalty: { isEnabled: boolean } | null, priceInfo: { taxRate: number, minOrderPricePickup: number, minOrderPriceDelivery: number } | null, features: Array<{ featureName: string, isEnabled: boolean }>, surcharges: Array<{ surchargeCode: string, media: Array<{ mediaName: string | null, content: string }> }> } | null };

export type StoreSearchQueryVariables = Exact<{
  searchString: string;
}>;


export type StoreSearchQuery = { storeSearch: Array<{ storeNo: number, timeZone: string, serviceMethods: { delivery: boolean, dineIn: boolean, message: string | null, pickup: boolean }, media: { name: string, displayAddress: string } | null, geo: { longitude: number, latitude: number } | null, loyalty: { isEnabled: boolean } | null, priceInfo: { taxRate: number, minOrderPricePickup: number, minOrderPriceDelivery: number } | null }> };

export type StoresAlternativeDistancesQueryVariables = Exact<{
  input: StoresAlternativeDistanceRequest;
}>;


export type StoresAlternativeDistancesQuery = { storesAlternativeDistances: { alternativeStoreDistances: Array<{ storeNo: number, storeName: string, distanceInMeters: number, timeInSeconds: number }> | null } | null };

export type StoresAlternativeStoresQueryVariables = Exact<{
  input: StoreAlternativeStoresRequest;
}>;


export type StoresAlternativeStoresQuery = { storeAlternativeStores: { stores: Array<{ storeNo: number, media: { name: string, displayAddress: string } | null, geo: { latitude: number, longitude: number } | null }> | null } | null };

export type TimedOrderQueryVariables = Exact<{
  serviceMethod: ServiceMethodEnum;
  storeNo: number;
}>;


export type TimedOrderQuery = { orderingTimes: { isAsapAvailable: boolean, isWithinTradingHours: boolean, isAlternateServiceMethodAvailable: boolean, surchargeNotes: Array<string> | null, leadTime: number | null, dates: Array<{ date: string, surchargeNotes: Array<string> | null, message: string | null, slotsWithAvailability: Array<{ slot: string, isAvailable: boolean }> }> } | null };

export type TimedOrderSlotsQueryVariables = Exact<{
  serviceMethod: ServiceMethodEnum;
  storeNo: number;
  locationId?: string | null | undefined;
}>;


export type TimedOrderSlotsQuery = { orderingTimeSlots: { storeNo: number, currentStoreStatus: StoreStatus, currentStoreStatusMessage: string | null, currentStoreDivertToStoreNo: number | null, currentStoreDateTime: string | null, nextOpenDateTime: string | null, closesInMinutes: number | null, leadTime: number | null, dayOfTradeTimeSlots: Array<{ dayOfTrade: string, tradingDayStatus: TradingDayStatus, timeSlotAvailabilities: Array<{ slotTime: string | null, timeSlotStatus: string | null, timeSlotDivertToStoreNo: number | null }> }> } | null };
