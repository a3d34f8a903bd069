import noop from 'lodash/noop'
import { parseCountryConfigs } from '#/platform/configuration-file/schema'
import { platform, platformVersion, version } from '#/services/application/identity'
import { installApolloLink } from '#/services/backend/apolloClient'
import { createApolloLink } from '#/services/backend/createApolloLink'
import { getCountryConfig, setAllConfigs, setCountryCode } from '#/services/market/currentMarket'
import sandboxConfigs from '../config/sandbox/config.json'

/** Puts code that runs outside the provider tree in a sandbox market, behind the app's real link chain. */
export function connectBackend({ market = 'AU', language = 'en' } = {}): void {
  setAllConfigs(parseCountryConfigs(sandboxConfigs))
  setCountryCode(market)

  const config = {
    url: getCountryConfig(market).GRAPH_URL,
    application: platform,
    applicationVersion: platformVersion,
    version,
    language,
    countryCode: market,
    sessionID: 'test-session',
    environment: 'Blue',
  }
  installApolloLink(createApolloLink(config, { onTokenRejected: noop, onUpdateRequired: noop }, noop, noop))
}
