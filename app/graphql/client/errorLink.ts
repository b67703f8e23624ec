import { CombinedGraphQLErrors, ServerError } from '@apollo/client'
import { ErrorLink } from '@apollo/client/link/error'
import type { GraphQLFormattedError } from 'graphql'
import { restartAt } from 'kits/session-native/reload'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

/** Servers send GraphQL errors also under a status like 401, which the HTTP link reports as a failure. */
const errorsOf = (error: unknown): readonly GraphQLFormattedError[] => {
  if (CombinedGraphQLErrors.is(error)) return error.errors
  const errors = ServerError.is(error) && parseJSON(error.bodyText)?.errors
  return Array.isArray(errors) ? errors : []
}

/** Reports failures and signs out a dead session. Only messages are logged: answers and headers hold members' data. */
export const errorLink = new ErrorLink(({ error }) => {
  const errors = errorsOf(error)
  if (errors.some(({ extensions }) => extensions?.code === 'UNAUTHENTICATED')) restartAt('/logout')
  for (const { message, locations, path } of errors)
    console.error(`[GraphQL error]: Message: ${message}, Location: ${JSON.stringify(locations)}, Path: ${path}`)
  if (!CombinedGraphQLErrors.is(error)) console.error('[Network error]:', error.message)
})
