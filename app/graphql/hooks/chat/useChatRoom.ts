import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { isSessionDead } from 'kits/session-native/deadSession'
import { type Parcel, takeBack } from 'kits/session-native/luggage'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { PhraseError } from '~/_translate/PhraseError'
import { GET_CHAT_MESSAGES, newestMessages } from '~/graphql/gql/src/chat/query/getChatMessages'
import { tellOfFilms } from '~/graphql/hooks/attachments/query/useVideoProperties'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { type ChatRoom, createChatRoom, type LeftWords } from './createChatRoom'

type Chats = Map<number, ChatRoom>
const held = new WeakMap<ApolloClient, { session: string | undefined; chats: Chats; endWork: () => void }>()

/** Under these names both wait for the member's next sign-in. */
const draftsOf = (roomId: number) => `chat-${roomId}-drafts`
const outboxOf = (roomId: number) => `chat-${roomId}-outbox`

const packChats = (chats: Chats) =>
  [...chats].flatMap(([roomId, room]) => {
    if (!room.hasUnsentWords()) return []
    const { drafts, store } = room
    const { outbox } = store.get()
    const screen = `/rooms/${roomId}/chat`
    const parcels: Parcel[] = []
    if (drafts.size) parcels.push({ name: draftsOf(roomId), content: [...drafts], screen })
    if (outbox.length) parcels.push({ name: outboxOf(roomId), content: outbox, screen })
    return parcels
  })

function createRoom(client: ApolloClient, roomId: number) {
  const left: LeftWords = { drafts: takeBack(draftsOf(roomId)), outbox: takeBack(outboxOf(roomId)) }
  return createChatRoom(async (last) => {
    const cursor = last && { page: last.page, lastId: last.lastId }
    const variables = { ...newestMessages(roomId), ...(cursor && { cursor }) }
    // held here alone: the cache would take longer over a page than the screen does
    const { data } = await readAnew(client, { query: GET_CHAT_MESSAGES, variables, fetchPolicy: 'no-cache' })
    const page = data?.getChatMessages
    if (!page) throw new PhraseError('messages_not_loaded', 'Error Loading Chat messages')
    const messages = page.messages ?? []
    tellOfFilms(
      client.cache,
      messages.flatMap(({ attachments }) => attachments ?? []),
    )
    return { messages, cursor: page.cursor }
  }, left)
}

/**
 * What has been opened during this session, by the room. The browser asks before the page takes unsent words along, unless
 * the session has ended: then they wait for their member.
 */
function getChats(client: ApolloClient): Chats {
  const session = getSessionHeaders()['x-vexlo-session-key']
  const last = held.get(client)
  // a dead session's keys are gone before its page is
  if (last && (last.session === session || isSessionDead())) return last.chats
  if (!last) {
    window.addEventListener('beforeunload', (event) => {
      if ([...getChats(client).values()].some((room) => !room.store.get().isClosed && room.hasUnsentWords()))
        event.preventDefault()
    })
    // The member signs out. Where the server's answer is lost, the session's keys stay, but nothing that was written.
    client.onClearStore(async () => held.get(client)?.chats.clear())
  }
  const chats: Chats = new Map()
  last?.endWork()
  held.set(client, { session, chats, endWork: keepUnsavedWork({ pack: () => packChats(chats) }) })
  return chats
}

/** The same record for all who ask during a session: what couldn't be sent is there again when the member comes back. */
export function useChatRoom(roomId: number): ChatRoom {
  const client = useApolloClient()
  const chats = getChats(client)
  const room = chats.get(roomId) ?? createRoom(client, roomId)
  chats.set(roomId, room)
  return room
}
