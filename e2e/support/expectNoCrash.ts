import type { Sandbox } from '../../sandbox/createSandbox'
import { expect } from './fixture'

/** A screen that fails to draw is caught and replaced by the error screen, so only its report gives it away. */
export function expectNoCrash(sandbox: Sandbox) {
  expect(sandbox.events('UBO.MOBILE.Flow.Error.Mobile').map(({ properties }) => properties)).toEqual([])
}
