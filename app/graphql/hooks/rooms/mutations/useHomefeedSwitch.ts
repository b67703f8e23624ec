import type { TypedDocumentNode, Unmasked } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { readMeAgain } from '../readAgain'

/** Sets one of the flags that decide whether home feeds show a room's posts. It never rejects: it tells of a refusal. */
export function useHomefeedSwitch<Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  answerWith: (room: { __typename: 'Room'; id: number }) => Unmasked<Data>,
) {
  const client = useApolloClient()
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(document)
  const set = async () => {
    const id = Number(roomId)
    const optimisticResponse = answerWith({ __typename: 'Room', id })
    const answer = await mutate({ variables: { roomId: id }, optimisticResponse })
    if (answer.data) void readMeAgain(client)
    return answer
  }
  return [set, { loading, error }] as const
}
