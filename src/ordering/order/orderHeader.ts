import type { ServiceMethodEnum } from '#/graphql/generated/types'

export type ServiceMethod = ServiceMethodEnum

/** The order header. Each step of starting an order fills in its own fields, so any may be missing. */
export type BasketHeaderData = {
  /** 0 while the store is unknown. */
  storeNo?: number
  serviceMethod?: ServiceMethod
  allowAutoExclusiveCoupon?: boolean
  withSalePrice?: boolean
  /** ISO 8601; null or absent for as soon as possible. */
  time?: string | null
  scheduleType?: 'NOW' | 'SELECT'
  surchargeNotes?: string[]
}
