/*
 * Exercises a chat room against a server played by the test, which holds each request until it is
 * told to answer or fail. That makes it possible to let pages, news, edits and own messages
 * overtake one another and then compare what the store shows. The cases go from loading and
 * rejoining pages, through retries and the outbox, to drafts of edits.
 */
import { expect, test, vi } from 'vitest'
import { createChatRoom } from './createChatRoom'
import { type ChatMessage, inOrder, type MessageList } from './messages'

/**
 * The id also serves as time and text, so `range(1, 3)` shows as '1', '2', '3' in this order.
 */
const message = (id: number, more: Partial<ChatMessage> = {}) =>
  ({ id, uuid: `u${id}`, timestamp: id, content: `${id}`, deleted: false, unsent: false, ...more }) as ChatMessage
/**
 * An own message has no id from the server yet; the uuid is what its later copy is recognised by.
 */
const own = (name: string) => message(0, { uuid: name, content: name })
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => message(from + index))

/** A chat whose server answers when, and with what, the test says. */
function open() {
  // Open requests in the order they were made: `pop` takes the latest and `shift` the oldest.
  // Pushing one back makes it the next that `answer` serves.
  const asked: { cursor?: MessageList['cursor']; answer: (page: MessageList) => void; fail: () => void }[] = []
  const room = createChatRoom(
    (cursor) =>
      new Promise((answer, reject) => asked.push({ cursor, answer, fail: () => reject(new Error('no line')) })),
  )
  // A timer fires only after all promise callbacks that are already waiting, so the store has
  // taken in the answer by then.
  const settle = () => new Promise((done) => setTimeout(done))
  /** Answers the latest request with the messages from one to another, and whether there are older ones. */
  async function answer(from: number, to: number, hasMore = true) {
    const { cursor, answer } = asked.pop()!
    // The cursor names the oldest message of the page, as the next request is for what stands
    // before it.
    answer({
      messages: range(from, to),
      cursor: { __typename: 'Cursor', page: (cursor?.page ?? 1) + 1, lastId: from, hasMore },
    })
    await settle()
  }
  const texts = () => inOrder(room.store.get().messages).map(({ content }) => content)
  return { room, asked, settle, answer, texts, state: room.store.get }
}

test('the newest page has all that came while it was on its way', async () => {
  const { room, answer, texts } = open()
  void room.open()
  room.addNewMessage(message(4))
  // The page that comes later still holds the old text of 2, and the news must win. An update for
  // 9, which no page brings, must not create a message.
  room.updateMessage({ id: 2, content: 'mended' })
  room.updateMessage({ id: 9, content: 'unknown' })
  await answer(1, 3, false)
  expect(texts()).toEqual(['1', 'mended', '3', '4'])
})

test('a chat shows with the first page that comes, and a later one adds what was missing', async () => {
  const { room, asked, answer, texts, state } = open()
  void room.open()
  const first = asked.pop()!
  void room.catchUp()
  const second = asked.pop()!
  // Only the first request is back in the queue, so it is answered while the second is still open.
  asked.push(first)
  await answer(1, 3)
  expect([texts(), state().loading]).toEqual([['1', '2', '3'], false])
  asked.push(second)
  await answer(2, 4)
  expect(texts()).toEqual(['1', '2', '3', '4'])
})

test('after lost news the newest page joins the rest, or replaces it where messages would be missing', async () => {
  const { room, asked, answer, texts, state, settle } = open()
  void room.open()
  await answer(11, 13)
  void room.fetchMore()
  await answer(8, 10)
  void room.catchUp()
  expect(state().loading).toBe(false)
  // 12 to 14 overlaps the held 8 to 13, so both join, and the cursor stays at 8, where the older
  // messages go on.
  await answer(12, 14)
  expect(texts()).toEqual(['8', '9', '10', '11', '12', '13', '14'])
  expect(state().cursor?.lastId).toBe(8)

  // asked for before the list begins anew: it would leave a hole
  void room.fetchMore()
  const older = asked.pop()!
  void room.catchUp()
  // 20 to 22 doesn't touch the held messages, which end at 14. The list begins anew, and the older
  // page asked for from 8 must be dropped: 5 to 7 would stand right before 20.
  await answer(20, 22)
  older.answer({ messages: range(5, 7) })
  await settle()
  expect(texts()).toEqual(['20', '21', '22'])
  expect(state()).toMatchObject({ loadingFetchMore: false, cursor: { lastId: 20 } })

  void room.catchUp()
  // A failed catch-up reports its error but leaves the three messages in place.
  asked.pop()!.fail()
  await settle()
  expect(texts()).toHaveLength(3)
  expect(String(state().error)).toContain('no line')
})

test('after an outage all pages that are held are read again, one after another, and nothing else moves', async () => {
  const { room, asked, settle, texts, state } = open()
  // What the server holds. Without a cursor it gives 10 to 12, then 7 to 9, then 4 to 6.
  let chat = range(1, 12)
  /** Answers the latest request as a server with pages of three does. */
  async function serve() {
    const { cursor, answer } = asked.pop()!
    const older = cursor ? chat.filter(({ id }) => id < Number(cursor.lastId)) : chat
    const messages = older.slice(-3)
    const page = { __typename: 'Cursor', page: (cursor?.page ?? 1) + 1, lastId: messages[0]!.id } as const
    // Copies, as a network would give: only so can the identity check at the end show that
    // unchanged messages keep their old objects.
    answer({ messages: structuredClone(messages), cursor: { ...page, hasMore: older.length > 3 } })
    await settle()
  }
  const change = (id: number, more: Partial<ChatMessage>) => {
    chat = chat.map((each) => (each.id === id ? { ...each, ...more } : each))
  }
  void room.open()
  await serve()
  for (const _ of 'ab') {
    void room.fetchMore()
    await serve()
  }
  const before = state()
  const held = (id: number) => state().messages.find((each) => each.id === id)
  expect(texts()).toEqual(['4', '5', '6', '7', '8', '9', '10', '11', '12'])

  change(5, { content: 'mended' })
  change(6, { deleted: true })
  // 8 vanishes without a trace while 6 is only marked. The room can tell that 8 is gone only from
  // a page that spans its place, which is the second one: 7, 9, 10.
  chat = chat.filter(({ id }) => id !== 8).concat(message(13)) // some servers keep nothing of a deleted one
  void room.catchUp()
  await serve()
  expect(texts(), 'page by page').toEqual(['4', '5', '6', '7', '8', '9', '10', '11', '12', '13'])
  await serve()
  // The third page would have brought 4 to 6, so the edit of 5 isn't known yet.
  asked.pop()!.fail()
  await settle()
  expect(texts(), 'the rest stays').toEqual(['4', '5', '6', '7', '9', '10', '11', '12', '13'])

  void room.catchUp()
  await serve()
  await serve()
  // Holds back the request for 4 to 6 while an edit, a new message and an older page get in before
  // it. The server's copy of 4 still has the old text, so the answer must not overwrite 'newer'.
  const late = asked.pop()!
  room.updateMessage({ id: 4, content: 'newer' })
  room.addNewMessage(message(14))
  void room.fetchMore()
  await serve()
  expect(texts().slice(0, 4)).toEqual(['1', '2', '3', 'newer'])
  asked.push(late)
  await serve()
  expect(texts()).toEqual(['1', '2', '3', 'newer', 'mended', '6', '7', '9', '10', '11', '12', '13', '14'])
  expect([held(6)?.deleted, state().messages.at(-1)?.id, state().cursor?.hasMore]).toEqual([true, 14, false])
  for (const id of [7, 9, 10, 11, 12]) expect(held(id), `${id}`).toBe(before.messages.find((each) => each.id === id))
  while (asked.length) await serve()
  // Twelve from the server, which lost 8 and gained 13, and 14, which came as news.
  expect(texts()).toHaveLength(13)
})

test('news that come before the page that makes up for an outage hide no hole', async () => {
  const { room, answer, texts, state } = open()
  void room.open()
  await answer(11, 13)
  // 40 is now in the list as well as in the page 38 to 40, which looks like an overlap. Yet 14 to
  // 37 are missing, so the list has to begin anew.
  room.addNewMessage(message(40))
  void room.catchUp()
  await answer(38, 40)
  expect(texts()).toEqual(['38', '39', '40'])
  expect(state().cursor?.lastId).toBe(38)
})

test('messages stand by their time whatever their ids, and none gets lost where an answer begins', async () => {
  const { room, asked, texts, state, settle } = open()
  // Time and id are set apart here, and the text shows both: '5-22' has time 5 and id 22. Equal
  // times are ordered by id.
  const at = (timestamp: number, id: number) => message(id, { timestamp, content: `${timestamp}-${id}` })
  const cursor = { __typename: 'Cursor', page: 2, lastId: 900, hasMore: true } as const
  const answer = (...messages: ChatMessage[]) => {
    asked.pop()!.answer({ messages, cursor })
    return settle()
  }
  void room.open()
  await answer(at(1, 900), at(2, 20), at(3, 901))
  for (const news of [at(4, 21), at(5, 902), at(5, 22), at(3, 903)]) room.addNewMessage(news)
  const written = ['1-900', '2-20', '3-901', '3-903', '4-21', '5-22', '5-902']
  expect(texts()).toEqual(written)
  // 903 came last and has the highest id, yet by its time it stands fourth.
  expect(state().messages.at(-1)?.id, 'what is new').toBe(903)

  void room.catchUp()
  // 22 shares its time with the first message of this answer and sorts before it, so its absence
  // doesn't mean that it was deleted.
  await answer(at(5, 902), at(6, 23)) // the server has 22 before them
  expect(texts()).toEqual([...written, '6-23'])

  void room.fetchMore()
  await answer(at(0, 950), at(1, 30))
  expect(texts()).toEqual(['0-950', '1-30', ...written, '6-23'])
})

test('a chat whose first page has failed can be read back once another try succeeds', async () => {
  const { room, asked, answer, settle, state } = open()
  void room.open()
  asked.pop()!.fail()
  await settle()
  // The news gives the list a message but no cursor. The next page has to bring one, or older
  // messages could not be fetched.
  room.addNewMessage(message(13))
  void room.catchUp()
  await answer(11, 13)
  expect(state().cursor).toMatchObject({ lastId: 11, hasMore: true })
})

test('what the page reads by itself is read until the server answers, and told of only by who has opened the chat', async () => {
  vi.useFakeTimers()
  const { room, asked, texts, state } = open()
  const visit = new AbortController()
  const fail = async () => {
    asked.shift()!.fail()
    // Advancing by nothing lets waiting promises run without bringing a retry nearer.
    await vi.advanceTimersByTimeAsync(0)
  }
  void room.open()
  // Two requests are open now. The failure of `open` is shown; the catch-up is tried again within
  // the 20 seconds below, and its success clears the error.
  void room.catchUp(visit.signal)
  await fail()
  expect(String(state().error)).toContain('no line')
  await fail()
  await vi.advanceTimersByTimeAsync(20_000)
  asked.shift()!.answer({ messages: range(1, 2) })
  await vi.advanceTimersByTimeAsync(0)
  expect([texts(), state().error]).toEqual([['1', '2'], undefined])

  // Both catch-ups fail, yet only one retry is open afterwards, and no error shows. Aborting the
  // visit ends the retries as well.
  for (const _ of 'ab') void room.catchUp(visit.signal)
  for (const _ of 'ab') await fail()
  await vi.advanceTimersByTimeAsync(20_000)
  expect([asked.length, state().error], 'one goes on for both').toEqual([1, undefined])
  await fail()
  visit.abort()
  await vi.advanceTimersByTimeAsync(20_000)
  expect([asked.length, state().error]).toEqual([0, undefined])
})

test('an own message waits until the server has it, whichever way that is told', async () => {
  const { room, state, texts, settle, answer } = open()
  const sending = new Map<string, { arrive: (id: number) => void; fail: () => void }>()
  const send = (name: string) =>
    void room.send(
      own(name),
      () =>
        new Promise((done, fail) => {
          sending.set(name, {
            arrive: (id) => done(message(id, { uuid: name, content: name })),
            fail: () => fail('no'),
          })
        }),
    )
  // An exclamation mark stands for a message that could not be sent.
  const outbox = () => state().outbox.map(({ content, unsent }) => `${content}${unsent ? '!' : ''}`)
  for (const name of ['a', 'b', 'c', 'd']) send(name)
  expect(outbox()).toEqual(['a', 'b', 'c', 'd'])

  sending.get('c')!.arrive(3)
  sending.get('a')!.arrive(1)
  sending.get('b')!.fail()
  // The news carries the same uuid, which proves that d arrived. The failure after it must neither
  // return d to the outbox nor count as a refusal, so only b's is counted.
  room.addNewMessage(message(4, { uuid: 'd', content: 'd' }))
  sending.get('d')!.fail() // only its answer was lost
  await settle()
  expect([texts(), outbox()]).toEqual([['a', 'c', 'd'], ['b!']])
  expect(state().refusals).toBe(1)

  void room.open()
  await answer(5, 7)
  expect(outbox()).toEqual(['b!'])
  send('b')
  expect(outbox()).toEqual(['b'])
  const { arrive } = sending.get('b')!
  // Sending b again, on its way or arrived, must not start another request: that would put a new
  // `arrive` into the map, and the comparison below would fail.
  send('b')
  arrive(8)
  await settle()
  send('b')
  expect(sending.get('b')!.arrive).toBe(arrive)
  expect([texts().at(-1), outbox()]).toEqual(['b', []])

  send('f')
  room.addNewMessage(message(9, { uuid: 'f', content: 'f' }))
  room.updateMessage({ id: 9, content: 'mended' })
  sending.get('f')!.arrive(9)
  await settle()
  expect(texts().at(-1), 'a late answer undoes no edit').toBe('mended')

  send('e')
  sending.get('e')!.fail()
  await settle()
  room.drop('e')
  expect(outbox()).toEqual([])
})

test('a message whose answer was lost is found behind all that others have written since, and one that never arrived stays', async () => {
  const { room, asked, answer, texts, state, settle } = open()
  // `u850` is the uuid that `range` gives to message 850, so this one did reach the server; the
  // other uuid is on no page.
  for (const uuid of ['u850', 'never'])
    void room.send(message(0, { uuid, timestamp: 850 }), () => Promise.reject(new Error('no line')))
  void room.open()
  await answer(1300, 1349)
  // Nobody has asked for older pages here: the room reads back by itself to find its two messages.
  // 850 turns up in the page from 800.
  await answer(900, 1299)
  await answer(800, 899)
  expect(state().outbox.map(({ uuid }) => uuid)).toEqual(['never'])
  // The answer says that there are older messages, so the search ends because of the time reached,
  // not for want of pages.
  await answer(500, 799)
  await settle()
  expect(asked, 'it can’t stand before that').toEqual([])
  expect(state().outbox).toHaveLength(1)
  expect(texts(), 'nobody has scrolled back').toHaveLength(50)
})

test.each([
  ['stands on an older page, edited meanwhile', { id: 11 }, 'mended'],
  ['is missing where it would stand', { id: 9, timestamp: 9 }, undefined],
])('the server is asked for a message page by page: it %s', async (_, onOlderPage, content) => {
  const { room, asked, answer, settle } = open()
  void room.open()
  await answer(11, 23)
  // 11 is already held, but the search starts again from the server's newest page and goes on from
  // its cursor, 21.
  const found = room.findMessage(11)
  await answer(21, 23)
  expect(asked[0]?.cursor?.lastId).toBe(21)
  room.updateMessage({ id: 11, content: 'mended' })
  // In the first case the page still has the old text, and the edit made meanwhile wins. In the
  // second it reaches back to 9 without 11, which ends the search although there are more pages.
  asked.pop()!.answer({
    messages: [message(onOlderPage.id, onOlderPage)],
    cursor: { __typename: 'Cursor', page: 3, lastId: 9, hasMore: true },
  })
  await settle()
  expect((await found)?.content).toBe(content)
})

test('the change of a message waits until the server has it, however that is told, and no longer than its message', async () => {
  const { room, answer, settle } = open()
  const { drafts, isEditLeft } = room
  for (const id of [1, 2, 3, 4]) drafts.set(id, `new ${id}`)
  // The server's text differs from the draft, so the edit is settled by the words that were sent,
  // not by comparing the result.
  void room.edit(1, async () => room.takeEdit('new 1', message(1, { content: 'new one' }))) // as the server tidies it
  void room.edit(2, () => Promise.reject(new Error('no'))).catch(() => {})
  const onLeft = vi.fn()
  for (const id of [1, 2]) room.onEditLeft(id, () => onLeft(id))
  // An edit counts as left while no request carries it: 1 and 2 are on their way, 3 was never
  // sent. After the answers 2 joins 3, and only 2 is reported, having just failed.
  expect([1, 2, 3].map(isEditLeft)).toEqual([false, false, true])
  await settle()
  expect([1, 2, 3].map(isEditLeft)).toEqual([false, true, true])
  expect(onLeft.mock.calls).toEqual([[2]])

  void room.open()
  // The news has the draft's words in markup and still settles it.
  room.updateMessage({ id: 3, content: '<p>new 3</p>' }) // only its answer was lost
  await answer(1, 4)
  room.updateMessage({ id: 4, deleted: true })
  room.heldBack.add(() => drafts.set(4, 'new 4!')) // by the composer, which hasn't gone yet
  expect(room.hasUnsentWords()).toBe(true)
  // 1 was taken, 3 came back as news and 4 went with its message, which leaves the refused 2.
  expect([...drafts.keys()]).toEqual([2])

  room.forget()
  room.heldBack.clear()
  expect(room.hasUnsentWords()).toBe(false)
})
