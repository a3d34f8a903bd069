/*
 * Records marketing events by fetching an address built from the customer, market and event data.
 * The response is not read, and failures are dropped.
 */
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { quietly } from './quietly'
import { taguchiAddress } from './taguchiAddress'
import type { SendTaguchiEvent } from './types'
import { useLatest } from './useLatest'

/** Marketing events, which only signed-in customers send. */
export function useTaguchi(): { sendTaguchiEvent: SendTaguchiEvent } {
  const latestCustomer = useLatest(useCustomerDetails().customer)
  const latestMarket = useLatest(useCountryConfig().COUNTRY)

  return {
    sendTaguchiEvent: (name, data) => {
      const customer = latestCustomer()
      if (!customer) return
      // Building the address happens inside as well, so data that cannot be turned into JSON does
      // not throw at the caller.
      void quietly(async () => {
        const address = taguchiAddress(latestMarket(), customer.email ?? '', name, data)
        // A market without a tracking host gives no address, and then no request is made.
        if (address) await fetch(address)
      })
    },
  }
}
