import noop from 'lodash/noop'
import { storage } from '#/platform/storage'

const KEY = 'hasUpdatedPasswordInSession'

/** The provider allows one change of password for each sign-in. Failing storage must not block it. */
export const passwordUpdated = {
  get: async () => (await storage.load(KEY).catch(noop)) === true,
  set: (isUpdated: boolean) => storage.save(KEY, isUpdated).catch(noop),
}
