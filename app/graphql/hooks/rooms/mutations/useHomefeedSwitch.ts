import type { TypedDocumentNode, Unmasked } from '@apollo/client'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'

/** Sets one of the flags that decide whether home feeds show a room's posts. It never rejects: it tells of a refusal. */
export function useHomefeedSwitch<Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  answerWith: (room: { __typename: 'Room'; id: number }) => Unmasked<Data>,
) {
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(document)
  const set = () => {
    const id = Number(roomId)
    return mutate({ variables: { roomId: id }, optimisticResponse: answerWith({ __typename: 'Room', id }) })
  }
  return [set, { loading, error }] as const
}
