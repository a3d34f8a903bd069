import { useMutation } from '@apollo/client/react'
import { customerCreateQuery } from '#/graphql/generated/documents'
import type { UpsertCustomer } from '#/graphql/generated/types'
import { useAppSelector } from '#/state/hooks'
import { selectCustomerId } from '#/state/selectors/customerSelectors'

/** Saves changes to the signed-in customer’s profile. @public */
export function useCustomer() {
  const customerId = useAppSelector(selectCustomerId)
  const [upsertCustomer] = useMutation(customerCreateQuery)

  async function update(input: UpsertCustomer) {
    const { data } = await upsertCustomer({ variables: { input: { ...input } } })
    if (!data?.customer?.id) throw new Error('Something went wrong while updating customer')
    return data
  }

  return { update, customerAuthData: { customerId } }
}
