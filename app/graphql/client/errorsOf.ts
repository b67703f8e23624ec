import { CombinedGraphQLErrors, ServerError } from '@apollo/client'
import type { GraphQLFormattedError } from 'graphql'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

/**
 * What the server has answered in place of data; nothing when no answer came. Servers send GraphQL errors also under a
 * status like 401, which the HTTP link reports as a failure.
 */
export const errorsOf = (error: unknown): readonly GraphQLFormattedError[] => {
  if (CombinedGraphQLErrors.is(error)) return error.errors
  const errors = ServerError.is(error) && parseJSON(error.bodyText)?.errors
  return Array.isArray(errors) ? errors : []
}
