import { FakePhone, type PhoneOptions } from '../scripts/fake-phone/FakePhone'
import { LAUNCH } from '../scripts/fake-phone/steps'
import type { Release } from '../scripts/phones/exportBundle'

/** Launches a release on a phone of its own. */
export const launch = (release: Release, options: PhoneOptions = {}) =>
  FakePhone.lend(release, options, (phone) => phone.perform(LAUNCH))
