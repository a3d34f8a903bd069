/*
 * Builds the part of an order event that doesn't depend on what happened, from records the caller
 * has already read. Small helpers each turn one record into one field and return undefined where
 * there is nothing to tell, so the field drops out of the JSON.
 */
import { DateTime } from 'luxon'
import type { KivEventInput, KivSession } from '#/graphql/generated/types'
import { getRecentOrders } from '#/ordering/order/localOrderHistory'
import { KivConstants } from './KivConstants'
import type { CurrentOrderRecord, CustomerRecord, LocaleRecord, StoreRecord } from './kivRecords'

type Records = {
  locale: LocaleRecord
  currentOrder: CurrentOrderRecord
  customer: CustomerRecord
  store: StoreRecord
  session: KivSession
}

/** The fields that every order event carries. */
export function generateBaseEvent({
  locale,
  currentOrder,
  customer,
  store,
  session,
}: Records): KivEventInput {
  const { advanceOrderId, basketHeaderData, paymentMethod } = currentOrder
  // The id and the country are the two values an event cannot do without; anything else may be
  // missing.
  if (!advanceOrderId) throw new Error('advanceOrderId can not be empty or null')
  if (!locale.countryCode) throw new Error('countryCode can not be empty or null')

  const serviceMethod = basketHeaderData?.serviceMethod ?? undefined
  return {
    countryCode: locale.countryCode,
    kivId: advanceOrderId,
    dispatchType: serviceMethod,
    serviceMethodType: serviceMethod,
    channel: KivConstants.KivEventChannel,
    createdBy: KivConstants.KivEventCreatedBy,
    locale: `${locale.language}-${locale.countryCode}`,
    timeStamp: new Date().toISOString(),
    payment: paymentMethod ? { paymentMethod } : undefined,
    session,
    history: getOrderHistory(customer),
    timing: getTiming(currentOrder),
    store: getStore(store),
    customer: getCustomer(customer),
    delivery: getDelivery(currentOrder),
  }
}

const getOrderHistory = ({ localOrderHistory }: CustomerRecord) => filterOrderHistory(localOrderHistory)

function filterOrderHistory(history: CustomerRecord['localOrderHistory']) {
  // `getRecentOrders` decides which orders still count. Their creation times are all that is sent,
  // in UTC.
  return getRecentOrders(history).map(({ createdOn }) => new Date(createdOn).toISOString())
}

function getTiming({ basketHeaderData }: CurrentOrderRecord) {
  if (!basketHeaderData) return undefined
  const { time } = basketHeaderData
  // No basket header means no timing at all; a header without a time means as soon as possible.
  return time ? { timingType: 'Wanted', wantedAtLocal: time } : { timingType: 'ASAP' }
}

function getStore({ storeNumber = '', timeZone }: StoreRecord) {
  // The offset is in minutes and holds for this moment, so it follows summer time: Sydney gives
  // 660 in January and 600 in July.
  return { storeNumber, timeZoneOffSet: timeZone ? DateTime.now().setZone(timeZone).offset : undefined }
}

function getCustomer({ name, mobileNumber }: CustomerRecord) {
  // A name without a number, or the reverse, gives no customer.
  return name && mobileNumber ? { name, phone: { number: mobileNumber, display: mobileNumber } } : undefined
}

function getDelivery({
  hasSelectedDeliveryAddress,
  deliveryInstructions,
  displayAddress,
}: CurrentOrderRecord) {
  if (!hasSelectedDeliveryAddress) return undefined
  return {
    instructions: deliveryInstructions ?? undefined,
    location: { display: displayAddress ?? '', type: KivConstants.DeliveryLocationType },
  }
}
