/*
 * Plays the server by hand, so that the test settles the order in which a read and a mutation are
 * answered. Each operation that passes the link lands in asked with its name and a function that
 * answers it. The read goes out first, the mutation is answered before it, and the outdated read
 * must then lead to a second GetRoom.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { Subject } from 'rxjs'
import { expect, test } from 'vitest'
import { SUBSCRIBE_TO_FOLDER } from '~/graphql/gql/src/rooms/mutation/subscribeToFolder'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'
import { freshRoomLink } from './freshRoomLink'

test('a room that was asked for before a change of it is asked for again', async () => {
  const asked: { name?: string; answer: (data: object) => void }[] = []
  const server = new ApolloLink(({ operationName }) => {
    const reply = new Subject<ApolloLink.Result>()
    const answer = (data: object) => {
      reply.next({ data })
      reply.complete()
    }
    asked.push({ name: operationName, answer })
    return reply
  })
  const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.from([freshRoomLink, server]) })
  const room = (name: string) => ({ getRoom: { __typename: 'Room', id: 4, name } })
  const read = client.query({ query: GET_ROOM, variables: { roomId: 4 }, fetchPolicy: 'no-cache' })
  const change = client.mutate({ mutation: SUBSCRIBE_TO_FOLDER, variables: { folderId: 7 }, fetchPolicy: 'no-cache' })
  // The link counts this as a change because of the __typename Folder: its counter goes from 0 to
  // 1 while the read, begun at 0, is still open.
  asked[1]!.answer({ subscribeToFolder: { __typename: 'Folder', id: 7, subscribed: true } })
  await change
  asked[0]!.answer(room('as it was'))
  await expect.poll(() => asked.map(({ name }) => name)).toEqual(['GetRoom', 'SubscribeToFolder', 'GetRoom'])
  asked[2]!.answer(room('as it is'))
  expect((await read).data?.getRoom?.name).toBe('as it is')
})
