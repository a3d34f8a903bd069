/*
 * Fetches the loyalty rules for the basket as soon as there is a customer and the feature is on.
 * The hook gets a store tied to the customer id, an effect starts its request, and components
 * watch the returned observable for the rules or the error.
 */
import { useEffect } from 'react'
import { loyaltyBasketInfoQuery } from '#/graphql/generated/documents'
import { createQueryApi, type LoyaltyClient } from './createQueryApi'
import { mapLoyaltyRules, type LoyaltyRuleSet } from './loyaltyRules'
import { createObservable, type Observable } from './observable'
import { useCustomerStore } from './useCustomerStore'

type State = { loading: boolean; result?: LoyaltyRuleSet; error?: unknown }

export type LoyaltyBasketInfoStore = Observable<State>

type Inputs = { customerId?: string; client: LoyaltyClient; featureEnabled: boolean }

/**
 * The id is fixed when the store is made, so a late answer for a previous customer lands in that
 * customer's store and not in the new one.
 */
function createLoyaltyBasketInfoStore(client: LoyaltyClient, customerId: string) {
  const { update, ...observable } = createObservable<State>({ loading: false })

  async function makeRequest() {
    update({ loading: true })
    const answer = await createQueryApi(client).getOne(loyaltyBasketInfoQuery, { customerId })
    if (answer.failed) update({ loading: false, error: answer.error })
    else update({ loading: false, result: mapLoyaltyRules(answer.data?.loyaltyRules) })
  }

  return { ...observable, makeRequest }
}

/** The customer's earn rules, asked for once. */
export function useLoyaltyBasketInfoStore(inputs: Inputs): LoyaltyBasketInfoStore | undefined {
  const { customerId, client, featureEnabled } = inputs
  const store = useCustomerStore(featureEnabled ? customerId : undefined, (id) =>
    createLoyaltyBasketInfoStore(client, id),
  )

  // Keyed on the store, so a plain re-render sends nothing, while a change of customer brings a
  // new store and a new request.
  useEffect(() => {
    void store?.makeRequest()
  }, [store])

  return store
}
