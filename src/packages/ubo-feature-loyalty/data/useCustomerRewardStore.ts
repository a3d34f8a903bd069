/*
 * Fetches a customer's points balance and reward rules and holds them in an observable store that
 * belongs to that customer. The hook opens or reuses the store, and the caller decides when to
 * call `load`. Subscribers then see a loading state, followed by a result or an error message.
 */
import { loyaltyInfoQuery } from '#/graphql/generated/documents'
import { createQueryApi, type LoyaltyClient } from './createQueryApi'
import { mapLoyaltyRules, type LoyaltyRuleSet } from './loyaltyRules'
import { createObservable, type Observable } from './observable'
import { useCustomerStore } from './useCustomerStore'

const LOAD_FAILED = 'Could not get loyalty information'

type State = { loading: boolean; error: string; result?: LoyaltyRuleSet & { pointsBalance: number } }

export type CustomerRewardStore = Observable<State> & { load: () => Promise<void> }

type Inputs = { customerId?: string; client: LoyaltyClient; loyaltyV2Enabled: boolean }

function createCustomerRewardStore(client: LoyaltyClient, customerId: string): CustomerRewardStore {
  const { update, ...observable } = createObservable<State>({ loading: false, error: '' })

  async function load() {
    // A loaded store keeps its answer. A failed request leaves `result` unset, so calling `load`
    // again after an error sends the query again.
    if (observable.getState().result) return

    update({ loading: true, error: '' })
    const answer = await createQueryApi(client).getOne(loyaltyInfoQuery, { customerId })
    if (answer.failed) return update({ loading: false, error: LOAD_FAILED })

    const { customer, loyaltyRules } = answer.data ?? {}
    // A customer without a balance counts as having 0 points, so the result still forms.
    const pointsBalance = customer?.loyaltyV2?.balance?.pointBalance ?? 0
    update({ loading: false, error: '', result: { pointsBalance, ...mapLoyaltyRules(loyaltyRules) } })
  }

  return { ...observable, load }
}

/** The customer's points and what they buy. Nothing is sent before the store's `load`. */
export function useCustomerRewardStore({ customerId, client, loyaltyV2Enabled }: Inputs) {
  // With the flag off the id is passed as undefined, so no store is opened and the hook returns
  // undefined.
  return useCustomerStore(loyaltyV2Enabled ? customerId : undefined, (id) =>
    createCustomerRewardStore(client, id),
  )
}
