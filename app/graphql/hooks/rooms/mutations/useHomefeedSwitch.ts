import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { mapValues } from 'es-toolkit'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { readMeAgain } from '../readAgain'

/**
 * Sets one of the flags that decide whether home feeds show a room's posts. It shows at once, and never rejects: it tells
 * of a refusal.
 */
export function useHomefeedSwitch<Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  flag: Partial<Record<'showPostsInHomefeed' | 'defaultHidePostsFromHomefeed' | 'homefeedRemovalLocked', boolean>>,
) {
  const client = useApolloClient()
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(document)
  const set = () => {
    const id = Number(roomId)
    const fields = mapValues(flag, (value) => () => value)
    return changeInTurn(
      client.cache,
      `home feeds of room ${id}`,
      (cache) => void changeRoom(cache, id, fields),
      async () => {
        const answer = await mutate({ variables: { roomId: id } })
        if (answer.data) void readMeAgain(client)
        return answer
      },
    )
  }
  return [set, { loading, error }] as const
}
