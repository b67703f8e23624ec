/*
 * Keeps the conversations between members: sends, changes and pages messages, and opens new chats.
 * A message is first stored or changed in the tenant's data, then turned into the form that
 * clients get, and that one object is both published to those in the chat and returned to the
 * caller. Reading and sending begin by looking the chat up for the caller, while changing a
 * message depends on having written it. `readUpTo` holds, for each member, the id of the last
 * message they have read.
 */
import { union, without } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Attachment } from '../../data/attachments.ts'
import { type Chat, type ChatMessage, createChat } from '../../data/chats.ts'
import { chatLink } from '../../data/menu.ts'
import { now } from '../../now.ts'
import { cleanHtml } from '../cleanHtml.ts'
import { fileNow } from '../fileNow.ts'
import { tellCount } from '../posts/postAccess.ts'
import { chatNameFor, findChat, nextRoomId, tellMenusWith } from '../rooms/roomAccess.ts'

type InRoom = { roomId: number }
interface PageWanted extends InRoom {
  pageSize?: number
  cursor?: { page: number; lastId: number } | null
}
interface NewChat {
  userIds: number[]
  isDM?: boolean
  name?: string
}

/** Tells those who are in the chat. */
const tellChat = ({ events }: TenantContext, field: string, { memberIds }: Chat, told: ReturnType<typeof messageFor>) =>
  events.publish(field, { appId: told.appId, roomId: told.roomId }, (_: unknown, { userId }: Caller) =>
    memberIds.includes(userId) ? told : null,
  )

/** Stores a message and tells it to everybody in the chat; one that has come before stays as it is. */
export function addChatMessage(
  tenant: TenantContext,
  chat: Chat,
  { userId, uuid, content = '', attachments = [] }: Partial<ChatMessage> & Pick<ChatMessage, 'userId' | 'uuid'>,
) {
  const { data } = tenant
  // The uuid comes from the sender, so a message that is sent twice is stored once. The repeat
  // gets the stored message back; nothing is published or counted again, and its own content is
  // ignored.
  const known = chat.messages.find((message) => message.uuid === uuid)
  if (known) return messageFor(tenant, chat, known)
  // The id is one above the highest in all chats, not just this one, because `change` finds a
  // message by its id alone. The 0 makes the first id 1 where there are no messages yet. Deleted
  // messages stay in the list, so their ids aren't given out again.
  const message: ChatMessage = {
    id: Math.max(0, ...data.chats.flatMap(({ messages }) => messages.map(({ id }) => id))) + 1,
    uuid,
    userId,
    timestamp: now(),
    editedTimestamp: null,
    content: cleanHtml(content),
    attachments,
    deleted: false,
  }
  // Stored and marked as read by its author before anybody is told, so that whoever then looks at
  // the chat finds it there.
  chat.messages.push(message)
  chat.readUpTo[userId] = message.id
  const told = messageFor(tenant, chat, message)
  tellChat(tenant, 'chatMessageSent', chat, told)
  for (const other of without(chat.memberIds, userId)) tellCount(tenant, other, chat.id, 'new')
  return told
}

/**
 * Makes a new object, so the text of a deleted message is blanked only in what goes out and the
 * stored one stays as it was.
 */
const messageFor = ({ data }: TenantContext, { id: roomId }: Chat, message: ChatMessage) => ({
  ...message,
  // Nobody reads what was deleted.
  ...(message.deleted && { content: '' }),
  attachments: message.deleted ? [] : message.attachments.map((file: Attachment) => fileNow(data, file)),
  appId: data.appSettings.vapp_id,
  roomId,
  user: data.members.find(({ id }) => id === message.userId),
  unsent: false,
})

export const chats = (tenant: TenantContext) => {
  const { data, events } = tenant
  const appId = data.appSettings.vapp_id

  /** Runs a change of the message's author, and tells it. */
  function change(messageId: number, { userId }: Caller, apply: (message: ChatMessage) => void) {
    const chat = data.chats.find(({ messages }) => messages.some(({ id }) => id === messageId))
    const message = chat?.messages.find(({ id }) => id === messageId)
    // An unknown message, a chat the caller is no longer in, another author and a deleted message
    // all end here. So nothing can be edited after its deletion, or deleted twice.
    if (!chat?.memberIds.includes(userId) || message?.userId !== userId || message.deleted)
      throw new GraphQLError('You can change only what you have written yourself')
    // Has to come before `messageFor`, which copies the message as it is at that moment.
    apply(message)
    const told = messageFor(tenant, chat, message)
    tellChat(tenant, 'chatMessageUpdated', chat, told)
    return told
  }

  return {
    getChatMessages({ roomId, pageSize = 50, cursor }: PageWanted, { userId }: Caller) {
      const chat = findChat(data, roomId, userId)
      const { messages } = chat
      // Pages go backwards from the newest message, and the cursor names the oldest one already
      // sent, which isn't repeated. With 120 messages and pages of 50, the ends are 120, 70 and
      // 20, and only the last page has no more before it. New messages don't shift the pages, as
      // the page number plays no part in this.
      const end = cursor ? messages.findIndex(({ id }) => id === cursor.lastId) : messages.length
      const page = messages.slice(Math.max(0, end - pageSize), end)
      return {
        messages: page.map((message) => messageFor(tenant, chat, message)),
        cursor: { page: (cursor?.page ?? 1) + 1, lastId: page[0]?.id, hasMore: end > pageSize },
      }
    },
    sendChatMessage({ input }: { input: InRoom & { uuid: string; content: string } }, { userId }: Caller) {
      const { roomId, uuid, content } = input
      return addChatMessage(tenant, findChat(data, roomId, userId), { userId, uuid, content })
    },
    updateChatMessage: ({ input }: { input: { chatMessageId: number; content: string } }, caller: Caller) =>
      change(input.chatMessageId, caller, (message) => {
        message.content = cleanHtml(input.content)
        message.editedTimestamp = now()
      }),
    deleteChatMessage: ({ chatMessageId }: { chatMessageId: number }, caller: Caller) =>
      change(chatMessageId, caller, (message) => {
        message.deleted = true
      }),
    markAllChatMessagesRead({ roomId }: InRoom, { userId }: Caller) {
      const chat = findChat(data, roomId, userId)
      // 0 lies below every id, so it fits a chat without messages.
      chat.readUpTo[userId] = chat.messages.at(-1)?.id ?? 0
      tellCount(tenant, userId, roomId, 'read')
      return true
    },
    notifyUserIsTypingInRoom({ roomId }: InRoom, { userId }: Caller) {
      // The chat itself isn't needed, but a lookup that fails ends the call before anything is
      // published.
      findChat(data, roomId, userId)
      const notice = { appId, roomId, user: data.members.find(({ id }) => id === userId) }
      events.publish('userIsTypingInRoom', { appId, roomId }, notice)
      return notice
    },

    /** Two members have one conversation, whoever begins it. */
    createChatRoom({ input: { userIds, isDM = false, name = '' } }: { input: NewChat }, { userId }: Caller) {
      // The caller is put first and duplicates are dropped, so it makes no difference whether
      // clients send their own member's id along. Writing to oneself leaves one id, which is
      // refused for a direct message.
      const memberIds = union([userId], userIds)
      const isKnown = (chat: Chat) =>
        chat.type === 'directMessage' && memberIds.every((id) => chat.memberIds.includes(id))
      // Has to precede the search: with the caller alone in the list, `isKnown` would match any
      // direct message they are in.
      if (isDM && memberIds.length !== 2) throw new GraphQLError('Choose whom you want to write to')
      if (!isDM && !name.trim()) throw new GraphQLError('A chat needs a name')
      const known = isDM && data.chats.find(isKnown)
      if (known) return { id: known.id, name: chatNameFor(data, known, userId) }
      const chat = isDM
        ? createChat(nextRoomId(data), 'directMessage', '', memberIds)
        : createChat(nextRoomId(data), 'chat', name, memberIds, [userId])
      data.chats.push(chat)
      const link = chatLink(chat.id)
      // The menu keeps the entry under its id, and the section lists only that id, so both are
      // needed. Members are told last, when the chat and its entry are in place.
      data.menu.menuItems[link.id] = link
      data.menu.menuItems[isDM ? 'directMessagesSection' : 'chatsSection']?.children?.push(link.id)
      tellMenusWith(tenant, chat)
      // Direct messages are stored with an empty name, so the name has to be worked out for the
      // one who reads it.
      return { id: chat.id, name: chatNameFor(data, chat, userId) }
    },
  }
}
