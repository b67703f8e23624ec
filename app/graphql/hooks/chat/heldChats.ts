import type { ApolloClient } from '@apollo/client'
import { isEqual } from 'es-toolkit/predicate'
import { createStore, type Store } from 'kits/react-tools/createStore'
import { getWaitingNames, type Parcel, peek, takeBack } from 'kits/session-native/luggage'
import { getStay, type Owner } from 'kits/session-native/stay'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import type { ChatRoom, LeftWords } from './createChatRoom'
import { type FailedMessages, findFailed } from './failedMessages'
import type { ChatMessage } from './messages'

type Chats = Map<number, ChatRoom>
interface Held {
  /** Absent where a chat was asked for before anybody was known. */
  member: Owner | undefined
  /** The one at hand: when the tenant gets another name, another takes its place. */
  client: ApolloClient
  chats: Chats
  /** What an earlier page couldn't send, in chats that haven't been opened since. */
  left: Map<number, readonly ChatMessage[]>
  failed: Store<{ messages: FailedMessages }>
  endWork: () => void
}
const held = new WeakMap<ApolloClient, Held>()
let newest: Held | undefined

/** Of the member who is signed in, or was until now: their screens may outlast the session. */
function findHeld(client: ApolloClient) {
  const last = held.get(client)
  return last?.member === getStay().owner ? last : undefined
}

/** Under these names both wait until the chat is opened again. */
const draftsOf = (roomId: number) => `chat-${roomId}-drafts`
const outboxOf = (roomId: number) => `chat-${roomId}-outbox`
const isOfChat = (name: string) => /^chat-\d+-(drafts|outbox)$/.test(name)

/** It goes on waiting: a chat that was opened for it would have the browser ask at every leaving. */
function peekAtOutboxes() {
  const ids = getWaitingNames().flatMap((name) => name.match(/^chat-(\d+)-outbox$/)?.[1] ?? [])
  return new Map(ids.map((id) => [Number(id), peek<ChatMessage[]>(outboxOf(Number(id))) ?? []]))
}

/** What an earlier page has left of a chat, once. */
export const takeLeftWords = (roomId: number): LeftWords => ({
  drafts: takeBack(draftsOf(roomId)),
  outbox: takeBack(outboxOf(roomId)),
})

const packChats = (chats: Chats) =>
  [...chats].flatMap(([roomId, room]) => {
    if (!room.hasUnsentWords()) return []
    const { drafts, store } = room
    const { outbox } = store.get()
    const place = { screen: `/rooms/${roomId}/chat`, outlastsLeaving: true }
    const parcels: Parcel[] = []
    if (drafts.size) parcels.push({ name: draftsOf(roomId), content: [...drafts], ...place })
    if (outbox.length) parcels.push({ name: outboxOf(roomId), content: outbox, ...place })
    return parcels
  })

const areUnsentIn = (chats: Chats) =>
  [...chats.values()].some((room) => !room.store.get().isClosed && room.hasUnsentWords())

function noteFailed({ chats, left, failed }: Held) {
  const messages = findFailed(chats, left)
  if (!isEqual(messages, failed.get().messages)) failed.set({ messages })
}

/**
 * The browser asks before the page takes unsent words along, unless the session has ended: then they wait for their member.
 */
function watchPage(client: ApolloClient) {
  const getChats = (): Chats => findHeld(client)?.chats ?? new Map()
  window.addEventListener('beforeunload', (event) => {
    if (areUnsentIn(getChats())) event.preventDefault()
  })
  // The member signs out. Where the server's answer is lost, the session's keys stay, but nothing that was written.
  client.onClearStore(async () => {
    const last = held.get(client)
    if (!last) return
    last.chats.clear()
    last.left.clear()
    noteFailed(last)
  })
}

/** What this member has opened since the sign-in. */
function hold(client: ApolloClient): Held {
  const known = findHeld(client)
  if (known) return known
  const last = held.get(client)
  if (!last) watchPage(client)
  const member = getStay().owner
  if (!last && member && newest?.member === member) newest.client = client
  else {
    last?.endWork()
    const chats: Chats = new Map()
    const left = peekAtOutboxes()
    const failed = createStore({ messages: findFailed(chats, left) })
    newest = { member, client, chats, left, failed, endWork: keepUnsavedWork({ pack: () => packChats(chats) }) }
  }
  held.set(client, newest)
  return newest
}

/**
 * The same record for all who ask during a session, by the room: what couldn't be sent is there again when the member comes
 * back. `create` gets what tells the client at hand.
 */
export function holdChat(client: ApolloClient, roomId: number, create: (getClient: () => ApolloClient) => ChatRoom) {
  const current = hold(client)
  const { chats, left } = current
  const known = chats.get(roomId)
  if (known) return known
  const room = create(() => current.client)
  chats.set(roomId, room)
  left.delete(roomId)
  room.store.subscribe(() => noteFailed(current))
  return room
}

/** Of all chats of the member: see `FailedMessages`. */
export const getFailedMessages = (client: ApolloClient) => hold(client).failed

/** Whether a sign-out would take unsent words of any chat along, be it open, left or not opened since the last page. */
export const hasUnsentMessages = (client: ApolloClient) =>
  areUnsentIn(hold(client).chats) || getWaitingNames().some(isOfChat)
