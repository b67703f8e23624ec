import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { errorsOf } from '~/graphql/client/errorsOf'
import { ROOM_GONE } from '~/graphql/client/failurePhrase'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { readCountsAgain } from '~/graphql/hooks/notifications/readCountsAgain'
import { readAnew } from '~/graphql/polyfill/readAnew'

// For changes that are answered without all that they change. These never reject: the change itself has been made.

/**
 * Asks beside the screens' own queries: what they show changes, but doesn't load. Who has signed out meanwhile holds
 * nothing that could be asked for.
 */
async function readAgain<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  question: { query: TypedDocumentNode<Data, Variables>; variables: Variables; context?: object },
) {
  if (!client.readQuery(question)) return
  await readAnew(client, question)
}

const roomOf = (roomId: number) => ({ query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId } })

/** The server may also answer without a room. */
export const saysRoomIsGone = (failure: unknown) => JSON.stringify(errorsOf(failure)).includes(ROOM_GONE)

/** What the member can do in a room changes with what they are in it. A chat is held with its members, and so it is read. */
export const readRoomAgain = (client: ApolloClient, roomId: number, context?: object) => {
  const isChat = !!client.readQuery({ ...roomOf(roomId), query: GET_ROOM })?.getRoom
  return readAgain(client, { ...roomOf(roomId), ...(isChat && { query: GET_ROOM }), context }).catch((failure) => {
    if (saysRoomIsGone(failure)) client.writeQuery({ ...roomOf(roomId), data: { getRoom: null } })
  })
}

/** For a screen that goes: who comes back asks anew. */
export const forgetRoom = ({ cache }: ApolloClient, roomId: number) =>
  cache.evict({ fieldName: 'getRoom', args: { roomId }, broadcast: false }) // else parts of it would ask now

/** What the member may not see now may be open to them later. */
export function forgetMissingRoom(client: ApolloClient, roomId: number) {
  if (!client.readQuery(roomOf(roomId))?.getRoom) forgetRoom(client, roomId)
}

/** Who has left a room may look at it from outside, unless it is private. */
export function readLeftRoomAgain(client: ApolloClient, roomId: number) {
  if (!client.readQuery(roomOf(roomId))?.getRoom?.isPrivate) void readRoomAgain(client, roomId)
}

/** The member's own record names the rooms that they own, and those in their home feed. Unread counts change with these. */
export function readMeAgain(client: ApolloClient) {
  readCountsAgain()
  return readAgain(client, { query: GET_USER, variables: {} }).catch(() => {})
}

/**
 * A room also tells who owns it, and how many members there are. News of such a change come with its answer, and have the
 * lists of members ask for the room as well: one request does for both.
 */
export const readRoomOfMembersAgain = (client: ApolloClient, roomId: number) =>
  readRoomAgain(client, roomId, { queryDeduplication: true })

/** What follows when somebody, who may be the signed-in member, has become another one in a room. */
export function readMembershipAgain(client: ApolloClient, { roomId, userId }: { roomId: number; userId: number }) {
  void readRoomOfMembersAgain(client, roomId)
  if (client.readQuery({ query: GET_USER })?.getMySettings?.id === userId) void readMeAgain(client)
}
