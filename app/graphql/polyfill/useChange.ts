import type { ApolloCache, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'

type Answer<Data> = NonNullable<Data[keyof Data]>

const answerOf = <Data>(data: Data | null | undefined) =>
  Object.values(data ?? {})[0] as Answer<Data> | null | undefined

let changes = 0

/**
 * A mutation whose caller tells the member how it went: its promise brings the record that the server answers with, and
 * rejects when there is none, which is how some servers refuse.
 *
 * What is given as `show` changes the cache at once. It lies over what the cache holds until the answer comes: a refusal
 * takes away this change alone, whatever else has changed meanwhile.
 */
export function useChange<Data, Variables extends OperationVariables>(document: TypedDocumentNode<Data, Variables>) {
  const [mutate, { loading, error, client }] = useMutation(document)
  const change = useCallback(
    async (variables: Variables, show?: (cache: ApolloCache) => void): Promise<Answer<Data>> => {
      const { cache } = client
      const layer = `change${++changes}`
      if (show) cache.batch({ optimistic: layer, update: show })
      try {
        const options = {
          variables,
          update: (stored, { data }) => void (answerOf(data) && show?.(stored)),
        } as useMutation.MutationFunctionOptions<Data, Variables>
        const { data } = await mutate(...([options] as Parameters<typeof mutate>))
        const answer = answerOf(data as Data)
        if (!answer) throw new Error('The server has refused this change')
        return answer
      } finally {
        if (show) cache.removeOptimistic(layer)
      }
    },
    [mutate, client],
  )
  return [change, { loading, error }] as const
}
