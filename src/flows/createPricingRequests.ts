import noop from 'lodash/noop'
import { defer, firstValueFrom, Subject } from 'rxjs'
import { validateBasketMutation } from '#/graphql/generated/documents'
import type { ValidateBasketMutationVariables } from '#/graphql/generated/types'
import type { EpicDependencies } from './AppEpic'

/**
 * The backend keeps the basket that reached it last, so a request is not sent again once a newer one has overtaken it.
 * A slow one can still arrive late: `overwritten$` gives the id of each basket that may have been set back in that way.
 */
export function createPricingRequests({ graphQLMutation }: EpicDependencies) {
  const overwritten$ = new Subject<string>()
  let newest = { isAnswered: false }

  const send = (options: { variables: ValidateBasketMutationVariables }) =>
    defer(() => {
      const request = { isAnswered: false }
      newest = request
      const context = { isOvertaken: () => newest !== request }
      const answer = firstValueFrom(graphQLMutation(validateBasketMutation, { ...options, context }))
      answer.then(() => {
        if (newest.isAnswered) overwritten$.next(options.variables.input.id)
        request.isAnswered = true
      }, noop)
      return answer
    })

  return { send, overwritten$ }
}

export type SendPricing = ReturnType<typeof createPricingRequests>['send']
