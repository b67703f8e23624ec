import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'

/** The same one each time, for effects and memos. */
const nothing = [] as never

/** Shows at once what is held, and asks the server at each opening. `data` is an empty list until it is there. */
export function useFreshRead<Data, Field extends keyof Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  field: Field,
  variables?: Variables,
) {
  const { loading, error, data, refetch } = useQuery<Data, OperationVariables>(query, {
    variables,
    fetchPolicy: 'cache-and-network',
  })
  const answer = data?.[field]
  return { loading, error, data: answer ?? nothing, isAnswered: !!answer, refetch }
}
