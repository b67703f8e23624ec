import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { newestAnswer } from '~/graphql/polyfill/useLazyQuery'

interface Question<Variables> {
  variables: Variables
  skip?: boolean
}

/**
 * Reads collections. Their tiles and audiences have the ids of links, members and groups: in the cache one collection
 * would show what another one says of them. `answer` stays while the server is asked once more, and where that fails.
 */
export function useUncached<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  question: Question<Variables>,
) {
  const { data, previousData, loading, error, refetch } = useQuery<Data, OperationVariables>(query, {
    ...question,
    fetchPolicy: 'no-cache',
    context: newestAnswer,
  })
  return { answer: data ?? previousData, loading, error, refetch }
}
