import { createAction } from '@reduxjs/toolkit'

/** The three steps of an operation that a flow carries out. */
export function createAsyncActions<Request, Success, Failure>(base: string) {
  return {
    request: createAction<Request>(`${base}:REQUEST`),
    success: createAction<Success>(`${base}:SUCCESS`),
    failure: createAction<Failure>(`${base}:ERROR`),
  }
}
