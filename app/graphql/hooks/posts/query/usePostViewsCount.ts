import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useApolloClient, useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { GET_POST_VIEWS } from '~/graphql/gql/src/posts/query/getPostViews'
import { GET_POST_VIEWS_COUNT } from '~/graphql/gql/src/posts/query/getPostViewsCount'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { readWholePost } from './readWholePost'

/** Of so many members the list of those who have read a post is short. */
const FEW_MEMBERS = 500

/**
 * Asks for the number alone, since thousands may have read the post. In a room that is known to be small the list comes
 * along: comments count by it, and needn't wait for a second answer.
 */
export function usePostViewsCount({ postId }: { postId: number }, fetchPolicy?: WatchQueryFetchPolicy) {
  const client = useApolloClient()
  const query = useMemo((): typeof GET_POST_VIEWS_COUNT => {
    const roomId = readWholePost(client, postId)?.room?.id
    const room = roomId && client.readQuery({ query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId } })?.getRoom
    return room && (room.totalMembers ?? Infinity) <= FEW_MEMBERS ? GET_POST_VIEWS : GET_POST_VIEWS_COUNT
  }, [client, postId])
  const { loading, error, data } = useQuery(query, { variables: { postId }, fetchPolicy })
  return { loading, error, data: data?.getPostViews?.total ?? 0 }
}
