/*
 * Tests chats through GraphQL: reading page by page while others write, unread counts, and who may
 * read, write or delete. `startChats` gives each test its own tenant, with `send` to post a
 * message whose uuid is also its text, and `unread` to read one room's count from those of a
 * member.
 */
import { startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'

const [ada, ben, chiara, eva] = [1, 2, 3, 5]

function startChats() {
  const { tenant, ask } = startTenant()
  const send = (userId: number, roomId: number, uuid: string) =>
    ask(
      userId,
      `mutation { sendChatMessage(input: { roomId: ${roomId}, uuid: "${uuid}", content: "${uuid}" }) { id } }`,
    )
  const unread = async (userId: number, roomId: number) =>
    (await ask(userId, '{ getAllMyUnreadNotifications }'))[`l${roomId}`]
  return { tenant, ask, send, unread }
}
const GONE = 'Room Not found or unauthorized'

test('a chat is read backwards while new messages come, and each is stored once', async () => {
  const { tenant, ask, send, unread } = startChats()
  const held = tenant.data.chats[0]!.messages.map(({ id }) => id)
  // Ids run through all chats, so the next one follows the highest of any room.
  const next = 1 + Math.max(...tenant.data.chats.flatMap(({ messages }) => messages.map(({ id }) => id)))
  const read: number[] = []
  let cursor = ''
  do {
    const page = await ask(
      eva,
      `{ getChatMessages(roomId: 101, pageSize: 50 ${cursor}) { messages { id } cursor { page lastId hasMore } } }`,
    )
    // Pages run from new to old but each is in ascending order, so an older page goes in front.
    read.unshift(...page.messages.map(({ id }: { id: number }) => id))
    const { page: number, lastId, hasMore } = page.cursor
    cursor = hasMore ? `, cursor: { page: ${number}, lastId: ${lastId} }` : ''
    // Sent again after every page with the same uuid: the first call stores it, the later ones get
    // the same id back.
    expect(await send(ada, 101, 'hello')).toEqual({ id: next })
  } while (cursor)
  // The new message neither shows up nor shifts the pages, which would repeat or skip a message.
  expect(read).toEqual(held)
  expect(await unread(eva, 101)).toBe(1)
  await ask(eva, 'mutation { markAllChatMessagesRead(roomId: 101) }')
  // Reading is recorded for each member: Ben still has the one that Eva has marked.
  expect([await unread(eva, 101), await unread(ben, 101)]).toEqual([0, 1])
})

test('a chat is for its members, and its messages for their authors', async () => {
  const { tenant, ask, send } = startChats()
  const { id } = await ask(chiara, `mutation { createChatRoom(input: { userIds: [${eva}], name: "Regatta" }) { id } }`)
  expect((await ask(chiara, '{ getMySettings { roomsIdsAdminOf } }')).roomsIdsAdminOf).toContain(id)
  // Ada isn't in the chat, and reading and writing are refused in the same words.
  expect([await send(ada, id, 'a'), await ask(ada, `{ getRoom(roomId: ${id}) { id } }`)]).toEqual([GONE, GONE])
  // Must come before the message is sent, as the event would otherwise pass unheard.
  const heard = tenant.events.subscribe('chatMessageSent')({ roomId: id })
  const message = await send(eva, id, 'mine')
  const { value } = await heard.next()
  // The event holds a function that decides for each listener: an outsider gets null, a member the
  // message.
  const toldTo = (userId: number) => (value.chatMessageSent as (_: unknown, caller: object) => unknown)({}, { userId })
  expect([ada, chiara].map(toldTo)).toEqual([null, expect.objectContaining({ content: 'mine' })])
  // Administering the room doesn't let Chiara delete what Eva wrote.
  expect(await ask(chiara, `mutation { deleteChatMessage(chatMessageId: ${message.id}) { id } }`)).toContain('yourself')
  await ask(chiara, `mutation { deleteRoom(roomId: ${id}) { deleted } }`)
  expect(await send(eva, id, 'late')).toBe(GONE)

  const direct = `mutation { createChatRoom(input: { userIds: [${ben}], isDM: true, name: "" }) { id name } }`
  // A direct chat is stored without a name, and Chiara sees that of the other member.
  expect(await ask(chiara, direct)).toEqual({ id: 104, name: 'Ben Okafor' })
})
