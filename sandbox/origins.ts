export const ORIGINS = {
  /** GraphQL, translations, flags, telemetry and the map services. */
  services: 'http://localhost:4100',
  /** The ordering site, which also hosts every picture. */
  site: 'http://localhost:4101',
  /** Sites that are not the chain's, such as a bank. */
  outside: 'http://localhost:4102',
  identity: 'http://localhost:4103',
} as const

/** Another origin whose text begins with the ordering site's. Nothing listens there; only journeys reach it. */
export const LOOK_ALIKE_ORIGIN = `${ORIGINS.site}0`
