import { readFileSync } from 'node:fs'
import path from 'node:path'
import { buildSchema, execute, OperationTypeNode, validate } from 'graphql'
import { customerOf } from '../chain/customerTokens'
import { findMarket } from '../data/markets'
import { ORIGINS } from '../origins'
import { parseGraphqlBody } from '../readRequest'
import type { Context } from '../resolvers/Context'
import { MUTATIONS, QUERIES } from '../resolvers/rootFields'
import { json, notFound, type Route } from './route'

const schema = buildSchema(readFileSync(path.join(__dirname, '../../src/graphql/schema.graphql'), 'utf8'))

async function answer(body: string, contextValue: Context): Promise<Response> {
  let request
  try {
    request = parseGraphqlBody(body)
  } catch (error) {
    return json({ errors: [{ message: `Malformed request: ${String(error)}` }] }, 400)
  }

  const { document, operation, operationName, variables: variableValues } = request
  const errors = validate(schema, document)
  if (errors.length > 0) return json({ errors })

  const rootValue = operation?.operation === OperationTypeNode.MUTATION ? MUTATIONS : QUERIES
  return json(await execute({ schema, document, operationName, variableValues, rootValue, contextValue }))
}

export const graphqlRoutes: Route[] = [
  {
    origin: ORIGINS.services,
    method: 'POST',
    path: /^\/graphql\/(\w+)$/,
    async handle({ params: [code], headers, body }, state) {
      const market = findMarket(code)
      if (!market) return notFound()

      const response = await answer(body, { state, market, customer: customerOf(state, headers) })
      // What the CDN in front of the real backend adds.
      response.headers.set('akamai-cache-status', 'Miss from child, RefreshHit from parent')
      return response
    },
  },
]
