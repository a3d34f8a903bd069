import { defer, firstValueFrom, from, Subject, tap } from 'rxjs'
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
  // After an outage, what the app gave up on can arrive together with the newest.
  let isOneAstray = false

  const send = (options: { variables: ValidateBasketMutationVariables }) => {
    const noteOverwritten = () => overwritten$.next(options.variables.input.id)

    return defer(() => {
      const request = { isAnswered: false }
      newest = request
      const isOvertaken = () => newest !== request
      const context = { isOvertaken }
      const answer = firstValueFrom(graphQLMutation(validateBasketMutation, { ...options, context }))
      answer.then(
        () => {
          if (newest.isAnswered) noteOverwritten()
          request.isAnswered = true
        },
        () => {
          if (isOvertaken() && !newest.isAnswered) isOneAstray = true
        },
      )
      return from(answer).pipe(
        tap({
          complete() {
            if (!isOneAstray) return
            isOneAstray = false
            noteOverwritten()
          },
        }),
      )
    })
  }

  return { send, overwritten$ }
}

export type SendPricing = ReturnType<typeof createPricingRequests>['send']
