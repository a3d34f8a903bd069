import { defer, firstValueFrom, Subject } from 'rxjs'
import { validateBasketMutation } from '#/graphql/generated/documents'
import type { ValidateBasketMutationVariables } from '#/graphql/generated/types'
import type { EpicDependencies } from './AppEpic'

/**
 * The backend keeps the basket that reached it last, which may be an older one if its request was still under way when
 * the newest was sent. So the newest goes out once more after such a request has ended. While the newest is still
 * unanswered, `send` repeats it and gives the last answer. Later, `overwritten$` gives the id of the basket to price.
 */
export function createPricingRequests({ graphQLMutation }: EpicDependencies) {
  const overwritten$ = new Subject<string>()
  let newest = { isAnswered: false }
  let mayBeOverwritten = false

  const send = (options: { variables: ValidateBasketMutationVariables }) =>
    defer(() => {
      const request = { isAnswered: false }
      newest = request
      const isOvertaken = () => newest !== request
      const context = { isOvertaken }
      const ask = () => firstValueFrom(graphQLMutation(validateBasketMutation, { ...options, context }))

      async function price() {
        let answer = await ask()
        while (mayBeOverwritten && !isOvertaken()) {
          mayBeOverwritten = false
          answer = await ask()
        }
        return answer
      }

      function end(isAnswered: boolean) {
        if (!isOvertaken()) request.isAnswered = isAnswered
        else if (!newest.isAnswered) mayBeOverwritten = true
        // An older request that fails as late as this has most likely never reached the backend.
        else if (isAnswered) overwritten$.next(options.variables.input.id)
      }

      const answer = price()
      answer.then(
        () => end(true),
        () => end(false),
      )
      return answer
    })

  return { send, overwritten$ }
}

export type SendPricing = ReturnType<typeof createPricingRequests>['send']
