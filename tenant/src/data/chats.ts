/*
 * Builds the tenant's chats and fills them with messages dated back from now. The football group
 * repeats its four weeks of lines over 18 weeks, and the others get one short talk each. After
 * that some football messages are altered to show special cases, and last of all the read marks
 * are set, since they need the final message ids; an empty chat gets 0.
 */
import { range } from 'es-toolkit'
import { now } from '../now.ts'
import { type Attachment, checklist, photo } from './attachments.ts'
import { football, type Line, talks } from './chatTexts.ts'
import type { Room } from './rooms.ts'

export interface ChatMessage {
  id: number
  /** Made by the client that has sent it. */
  uuid: string
  userId: number
  timestamp: number
  editedTimestamp: number | null
  /** HTML. */
  content: string
  attachments: Attachment[]
  deleted: boolean
}

/** A room with messages in place of posts. */
export interface Chat extends Room {
  type: 'chat' | 'directMessage'
  /** The oldest first. */
  messages: ChatMessage[]
  /** By member: the last message that they have seen. */
  readUpTo: Record<number, number>
}

/**
 * Goes by the presence of `messages`, not by `type`, so an ordinary room must never carry that
 * field.
 */
export const isChat = (room: Room): room is Chat => 'messages' in room

/**
 * Without `ownerIds` all members own the chat, as in direct messages. Subscribers get a list of
 * their own, which can change without touching the members.
 */
export const createChat = (
  id: number,
  type: Chat['type'],
  name: string,
  memberIds: number[],
  ownerIds = memberIds,
): Chat => ({
  id,
  type,
  name,
  memberIds,
  ownerIds,
  subscriberIds: [...memberIds],
  folders: [],
  iconUrl: '',
  isPrivate: true,
  typeSpecificProps: { roomSettings: { hidePostsFromHomefeed: true } },
  messages: [],
  readUpTo: {},
})

const MINUTE = 60
const WEEK = 7 * 24 * 60 * MINUTE
const WEEKS = 18

const film = (origin: string): Attachment => ({
  id: 20,
  name: 'voyage.mp4',
  url: `${origin}/cdn/films/voyage.mp4`,
  extension: 'mp4',
  type: 'video',
  visible: true,
  inline: false,
})

/** Everybody has read everything. */
export function createChats(origin: string): Chat[] {
  const chats = [
    createChat(101, 'chat', 'Football on Thursdays', [1, 2, 3, 4, 5], [2]),
    createChat(102, 'directMessage', '', [1, 2]),
    createChat(103, 'directMessage', '', [1, 5]),
    createChat(104, 'directMessage', '', [2, 3]),
    createChat(105, 'chat', 'Crew dinner', [5, 1, 2], [5]),
  ]
  // Counts on across all chats: football takes 1 to 132, and chat 102 goes on with 133.
  let id = 0
  const say = (chat: Chat, lines: Line[], from: number) => {
    for (const [place, [speaker, content]] of lines.entries()) {
      id++
      chat.messages.push({
        id,
        uuid: `00000000-0000-4000-8000-${String(id).padStart(12, '0')}`,
        userId: chat.memberIds[speaker]!,
        timestamp: from + place * 2 * MINUTE,
        editedTimestamp: null,
        content,
        attachments: [],
        deleted: false,
      })
    }
  }
  const [crew] = chats as [Chat]
  const start = now() - 25 * MINUTE
  // The oldest week comes first, so ids and times rise together; the last one begins at `start`.
  for (const week of range(WEEKS)) say(crew, football[week % football.length]!, start - (WEEKS - 1 - week) * WEEK)
  for (const chat of chats) say(chat, talks[chat.id] ?? [], start)

  // counted from the end, so that the first page shows all kinds
  const change = (fromEnd: number, more: Partial<ChatMessage>) => Object.assign(crew.messages.at(-fromEnd)!, more)
  // Gives two neighbours of the same week one timestamp, so only their ids tell their order.
  change(40, { timestamp: crew.messages.at(-41)!.timestamp })
  change(38, { editedTimestamp: crew.messages.at(-38)!.timestamp + MINUTE })
  change(33, { deleted: true })
  change(21, { attachments: [photo(origin, 'summer', 31)] })
  change(12, { attachments: [film(origin)], content: '' })
  change(7, { attachments: [{ ...checklist(origin), id: 32, name: 'Results.csv' }] })
  for (const chat of chats)
    chat.readUpTo = Object.fromEntries(chat.memberIds.map((member) => [member, chat.messages.at(-1)?.id ?? 0]))
  return chats
}
