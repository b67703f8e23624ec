import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { newestAnswer } from './useLazyQuery'

interface Question<Data, Variables extends OperationVariables> {
  query: TypedDocumentNode<Data, Variables>
  variables: Variables
  context?: object
  /** `no-cache` where the cache may not learn of the answer. */
  fetchPolicy?: 'network-only' | 'no-cache'
}

/** Asks the server itself, after a change: a request that is under way already may not know of it. */
export const readAnew = <Data, Variables extends OperationVariables>(
  client: ApolloClient,
  { query, variables, context, fetchPolicy = 'network-only' }: Question<Data, Variables>,
) =>
  client.query<Data>({
    query,
    variables,
    context: { ...newestAnswer, ...context },
    fetchPolicy,
  })
