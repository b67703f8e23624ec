import { CombinedGraphQLErrors, ServerError } from '@apollo/client'
import type { GraphQLFormattedError } from 'graphql'
import { HttpError } from 'kits/http/HttpError'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

/** Absent where no answer came, or GraphQL errors under a good status. */
export const statusOf = (failure: unknown) =>
  ServerError.is(failure) ? failure.statusCode : failure instanceof HttpError ? failure.status : undefined

/** By these a server, or a gateway before it, says "not now", whatever it writes beside them. */
const putOff: (number | undefined)[] = [408, 425, 429, 502, 503, 504]
export const isPutOff = (status?: number) => putOff.includes(status)

/**
 * What the server has answered in place of data; nothing when no answer came. Servers send GraphQL errors also under a
 * status like 401, which the HTTP link reports as a failure.
 */
export const errorsOf = (error: unknown): readonly GraphQLFormattedError[] => {
  if (CombinedGraphQLErrors.is(error)) return error.errors
  const errors = ServerError.is(error) && !isPutOff(error.statusCode) && parseJSON(error.bodyText)?.errors
  return Array.isArray(errors) ? errors : []
}
