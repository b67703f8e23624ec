import { CombinedGraphQLErrors, ServerError } from '@apollo/client'
import type { GraphQLFormattedError } from 'graphql'
import { HttpError, isPutOff } from 'kits/http/HttpError'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

/** Absent where no answer came, or GraphQL errors under a good status. */
export const statusOf = (failure: unknown) =>
  ServerError.is(failure) ? failure.statusCode : failure instanceof HttpError ? failure.status : undefined

/**
 * What the server has answered in place of data; nothing when no answer came. Servers send GraphQL errors also under a
 * status like 401, which the HTTP link reports as a failure.
 */
export const errorsOf = (error: unknown): readonly GraphQLFormattedError[] => {
  if (CombinedGraphQLErrors.is(error)) return error.errors
  const errors = ServerError.is(error) && !isPutOff(error.statusCode) && parseJSON(error.bodyText)?.errors
  return Array.isArray(errors) ? errors : []
}
