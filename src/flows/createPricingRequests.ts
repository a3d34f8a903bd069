import { defer, firstValueFrom, Subject } from 'rxjs'
import { validateBasketMutation } from '#/graphql/generated/documents'
import type { ValidateBasketMutationVariables } from '#/graphql/generated/types'
import type { EpicDependencies } from './AppEpic'

/**
 * The backend keeps the basket that reached it last, so a request is not sent again once a newer one has overtaken it.
 * It can still arrive late: `overwritten$` gives the id of each basket that may have been set back in that way.
 */
export function createPricingRequests({ graphQLMutation }: EpicDependencies) {
  const overwritten$ = new Subject<string>()
  let newest = { isAnswered: false }
  let isOneAstray = false

  const send = (options: { variables: ValidateBasketMutationVariables }) =>
    defer(() => {
      const request = { isAnswered: false }
      newest = request
      const isOvertaken = () => newest !== request
      const context = { isOvertaken }
      const ask = () => firstValueFrom(graphQLMutation(validateBasketMutation, { ...options, context }))

      async function price() {
        const answer = await ask()
        if (!isOneAstray || isOvertaken()) return answer
        // After an outage, a request that the app gave up on can reach the backend together with this one, and last.
        isOneAstray = false
        return ask()
      }

      const answer = price()
      answer.then(
        () => {
          if (newest.isAnswered) overwritten$.next(options.variables.input.id)
          request.isAnswered = true
        },
        () => {
          if (isOvertaken() && !newest.isAnswered) isOneAstray = true
        },
      )
      return answer
    })

  return { send, overwritten$ }
}

export type SendPricing = ReturnType<typeof createPricingRequests>['send']
