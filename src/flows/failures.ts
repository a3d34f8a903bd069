import { catchError, EMPTY, type Observable } from 'rxjs'
import { errorMessage } from '#/services/errors/errorMessage'
import { reportError } from '#/services/errors/reportError'
import type { Failure } from '#/state/types'

export function toFailure(thrown: unknown): Failure {
  return typeof thrown === 'object' && thrown !== null ? thrown : String(thrown)
}

export function reportFailure(where: string, thrown: unknown): void {
  void reportError('Flow.Error.Generic', { message: `Error in ${where}: ${errorMessage(thrown)}` })
}

/** Ends a step quietly when it fails, after reporting it. */
export function endOnFailure<Value>(where: string) {
  return catchError<Value, Observable<never>>((thrown) => {
    reportFailure(where, thrown)
    return EMPTY
  })
}

/** Runs code that is not the flow's own, such as a screen's callback, so that a throw stops nothing after it. */
export function contained(where: string, run: (() => void) | undefined): void {
  try {
    run?.()
  } catch (thrown) {
    reportFailure(where, thrown)
  }
}
