import { useQuery } from '@apollo/client/react'
import { GET_ROOM_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getRoomNewsletters'
import type { NewsletterDetails } from '../NewsletterDetails'

const none: NewsletterDetails[] = []

/** The newsletters with the posts of a room, for those who administer it. */
export function useRoomNewsletters({ roomId }: { roomId: number | string }) {
  const { loading, error, data, refetch } = useQuery(GET_ROOM_NEWSLETTERS, {
    variables: { roomId: Number(roomId) },
    fetchPolicy: 'cache-and-network',
  })
  return { loading, error, data: data?.getRoomNewsletters ?? none, isAnswered: !!data, refetch }
}
