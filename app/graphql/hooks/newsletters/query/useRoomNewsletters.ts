import { GET_ROOM_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getRoomNewsletters'
import { useFreshRead } from '~/graphql/polyfill/useFreshRead'

/** The newsletters with the posts of a room, for those who administer it. */
export const useRoomNewsletters = ({ roomId }: { roomId: number | string }) =>
  useFreshRead(GET_ROOM_NEWSLETTERS, 'getRoomNewsletters', { roomId: Number(roomId) })
