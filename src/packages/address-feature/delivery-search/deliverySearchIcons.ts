/** For hosts that draw the search with icons of their own. The package's views use the kit's. */
export const DeliverySearchIcons = {
  BackspaceIcon: 'backspaceIcon',
  OutsideDeliveryAreaIcon: 'outsideDeliveryAreaIcon',
  NoLocationIcon: 'noLocationIcon',
  MapArrowIconSolidGrey: 'mapArrowIconSolidGrey',
  RecentIconLight: 'recentIconLight',
  MapArrowIconSolid: 'mapArrowIconSolid',
  PinIcon: 'pinIcon',
} as const

export type DeliverySearchIcon = (typeof DeliverySearchIcons)[keyof typeof DeliverySearchIcons]
