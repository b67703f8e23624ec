import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { changeEnds } from '~/graphql/client/freshRecordLink'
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

/** For an answer that is put together of several: as long as something is changed meanwhile, it is read anew. */
export async function unlessChanged<Result>(read: () => Promise<Result>): Promise<Result> {
  let hasChanged = false
  const changes = changeEnds.subscribe(({ isAside }) => {
    hasChanged ||= !isAside
  })
  const result = await read().finally(() => changes.unsubscribe())
  return hasChanged ? unlessChanged(read) : result
}
