/*
 * Gives each chat its room, and the room its way to read pages.
 */
import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { tellOfFilms } from '~/graphql/hooks/attachments/query/useVideoProperties'
import { type ChatRoom, createChatRoom } from './createChatRoom'
import { holdChat, takeLeftWords } from './heldChats'
import { readChatPage } from './readChatPage'

/**
 * The client is asked for at each read and not kept, since a room may be held longer than the
 * component that made it.
 */
const createRoom = (getClient: () => ApolloClient, roomId: number) =>
  createChatRoom(async (cursor) => {
    const client = getClient()
    const page = await readChatPage(client, roomId, cursor)
    // Pages are read past the cache, so what it should know of their attachments is told to it
    // here.
    tellOfFilms(
      client.cache,
      page.messages.flatMap(({ attachments }) => attachments ?? []),
    )
    return page
  }, takeLeftWords(roomId))

/** What is known of a chat; the same record for all who ask during a session. */
export function useChatRoom(roomId: number): ChatRoom {
  const client = useApolloClient()
  return holdChat(client, roomId, (getClient) => createRoom(getClient, roomId))
}
