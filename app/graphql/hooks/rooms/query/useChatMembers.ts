import { useQuery } from '@apollo/client/react'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'

/** What the cache holds of who is in a chat. Of other rooms, which may have thousands of members, it holds no such list. */
export const useChatMembers = ({ roomId }: { roomId: number }) =>
  useQuery(GET_ROOM, { variables: { roomId }, fetchPolicy: 'cache-only' }).data?.getRoom?.members
