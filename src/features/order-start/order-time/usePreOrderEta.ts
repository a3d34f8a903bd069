import { preOrderEstimateQuery } from '#/graphql/generated/documents'
import type { PreOrderEstimateQuery } from '#/graphql/generated/types'
import { mapCustomerAddressToAddress } from '#/ordering/addresses/customerAddresses'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import type { CustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useLatestRequest } from '#/services/backend/useLatestRequest'

type Estimate = PreOrderEstimateQuery['preOrderEstimate']

export function usePreOrderEta() {
  const [track, { data, loading, error, called }] = useLatestRequest<Estimate>()

  function fetchPreOrderEstimate(storeNo: number, serviceMethod: ServiceMethod, address?: CustomerAddress) {
    const deliveryAddress = mapCustomerAddressToAddress(address)
    const request = fetchQuery(preOrderEstimateQuery, { storeNo, serviceMethod, deliveryAddress })
    return track(request.then(({ preOrderEstimate }) => preOrderEstimate ?? data ?? null))
  }

  return { fetchPreOrderEstimate, results: data ?? undefined, loading, error, called }
}
