/*
 * Runs the chat's list and composer together against a simulated tenant, whose replies can be made
 * to fail or be held back. The tests write as another user, then look at what the screen shows,
 * what the status region tells and which operations the client has sent. Several depend on order:
 * a subscription has to be listening before a message is written, and a held reply is released
 * only after the state in question has been reached.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { MoveEditMessageContextProvider, RoomContextProvider } from '../../ChatContext'
import { ChatFooter } from '../ChatFooter/ChatFooter'
import { ChatBody } from './ChatBody'

const ben = 2
/**
 * Writes as the other user, straight into the tenant, so the client learns of it only through its
 * subscription.
 */
const write = (tenant: Tenant, roomId: number, content: string) =>
  tenant.rootValue.sendChatMessage({ input: { roomId, uuid: crypto.randomUUID(), content } }, { userId: ben })
/**
 * Both parts share the two contexts, as typing in the footer affects what the body counts as read.
 * Pass a tenant to prepare its replies before the first read.
 */
function openChat(roomId: number, tenant = createTenant()) {
  const client = renderWithTenant(
    <RoomContextProvider value={{ roomId, userId: 1, isClosed: false }}>
      <MoveEditMessageContextProvider>
        <ChatBody roomId={roomId} />
        <ChatFooter roomId={roomId} />
      </MoveEditMessageContextProvider>
    </RoomContextProvider>,
    { tenant },
  )
  // Counts anew at each call, so it can be polled.
  const marks = () => client.sent.filter((operation) => 'MarkAllChatMessagesRead' in operation).length
  return { ...client, marks }
}

test('a chat that cannot be read says so until a new try succeeds; later failures take no messages away', async () => {
  const tenant = createTenant()
  const recover = tenant.reply('GetChatMessages', { error: 'Out of order' })
  const { sent } = openChat(102, tenant)
  await screen.findByText('Error Loading Chat messages')
  write(tenant, 102, 'Anybody there?')
  await screen.findByText('Anybody there?')
  // The subscription delivers new messages although the first read failed, but the notice has to
  // stay, as the older ones are still missing.
  screen.getByText('Error Loading Chat messages') // this is not all
  recover()
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await screen.findByText('Good idea. I will call him.')
  // The button that had the focus is gone after the retry, so the list has to take it over.
  expect(document.activeElement).toBe(screen.getByRole('region', { name: 'Messages' }))
  expect(screen.queryByText('Error Loading Chat messages')).toBeNull()

  const readAgain = async () => {
    const reads = () => sent.filter((operation) => 'GetChatMessages' in operation).length
    const before = reads()
    // This event makes the chat read again. Waiting for the count to rise ensures that the reply
    // prepared just before is the one used.
    act(() => void document.dispatchEvent(new Event('resume')))
    await expect.poll(reads).toBe(before + 1)
  }
  tenant.reply('GetChatMessages', { error: 'Out again' })
  await readAgain()
  await screen.findByText('Out again')
  tenant.reply('GetChatMessages', { error: 'Room Not found or unauthorized' })
  await readAgain()
  // Its arrival gives a wrongly shown error time to appear before the next line looks for it.
  write(tenant, 102, 'Still here?')
  await screen.findByText('Still here?')
  expect(screen.queryByText(/Room Not found/), 'its header tells').toBeNull()
  expect(screen.getByText('Good idea. I will call him.')).toBeTruthy()
})

test('a chat counts as read when it shows, and again when its reader turns to the end after a new message', async () => {
  const { tenant, marks } = openChat(105)
  await screen.findByText('No messages yet')
  // An empty chat has no last message that could be marked.
  expect(marks()).toBe(0)
  write(tenant, 105, 'Who brings music?')
  await screen.findByText('Who brings music?')
  expect(marks()).toBe(1)

  const list = screen.getByRole('region', { name: 'Messages' })
  write(tenant, 105, 'And cake?')
  await screen.findByText('And cake?')
  // The list is laid out in reverse: 0 is its end, and negative values lie further up.
  list.scrollTop = -500
  fireEvent.pointerMove(list)
  expect(marks(), 'away from the end').toBe(1)
  list.scrollTop = -0.5 // on a zoomed page
  fireEvent.pointerMove(list)
  await expect.poll(marks, { timeout: 4000 }).toBe(2) // such checks wait for one another
  fireEvent.pointerMove(list)
  // Long enough for a delayed check to have run, so a needless mark would be counted.
  await new Promise((done) => setTimeout(done, 2100))
  expect(marks(), 'nothing new').toBe(2)
  write(tenant, 105, 'And chairs?')
  await screen.findByText('And chairs?')
  await userEvent.keyboard('I')
  await expect.poll(marks, { timeout: 4000, message: 'an answer begins' }).toBe(3)
})

test('what others write while an own message is on its way counts as read once its author types on', async () => {
  const { tenant, marks } = openChat(102)
  await screen.findByText('Good idea. I will call him.')
  const answer = tenant.hold('SendChatMessage')
  await userEvent.type(screen.getByRole('textbox'), 'Thanks{Enter}')
  await screen.findByText('Thanks')
  await userEvent.keyboard('N')
  await new Promise((done) => setTimeout(done, 2100)) // such checks wait for one another
  // Taken only after the wait, so that a mark caused by the first typed letter is not mistaken for
  // the later one.
  const before = marks()
  write(tenant, 102, 'Welcome')
  await screen.findByText('Ben Okafor: Welcome')
  answer()
  // The status region still held the other user's message; it empties once the own one is
  // confirmed as the newest.
  await expect.poll(() => screen.getByRole('status').textContent, { message: 'it has arrived' }).toBe('')
  await userEvent.keyboard('o')
  await expect.poll(marks, { timeout: 4000 }).toBe(before + 1)
})

test('what is written while a chat opens stands there at once, and screen readers tell of later news only', async () => {
  const tenant = createTenant()
  const answer = tenant.hold('GetChatMessages')
  openChat(102, tenant)
  // A message written before the subscription listens would not reach the client.
  await expect.poll(() => tenant.events.count('chatMessageSent')).toBe(1)
  write(tenant, 102, 'Too early?')
  await screen.findByText('Too early?')
  answer()
  await screen.findByText('Good idea. I will call him.')
  const told = () => screen.getAllByRole('status').map(({ textContent }) => textContent)
  // Neither the loaded messages nor the one that came during loading are read out.
  expect(told()).toEqual([''])
  // The status region gets the text without its tags.
  write(tenant, 102, 'Just in <b>time</b>')
  await screen.findByText('Ben Okafor: Just in time')

  write(tenant, 102, 'And here')
  await screen.findByText('Ben Okafor: And here')
  const { messages } = tenant.data.chats.find(({ id }) => id === 102)!
  // Swaps the last two, so 'Just in time' becomes the newest after the next read. It was told
  // before and must not be told again.
  messages.push(...messages.splice(-2).reverse()) // of one second, in whose order nobody has to send them
  act(() => void document.dispatchEvent(new Event('resume')))
  await expect.poll(told, { message: 'nothing twice' }).toEqual([''])
})

test('who reads further up stays there when an own message fails', async () => {
  const { tenant } = openChat(102)
  await screen.findByText('Good idea. I will call him.')
  const refuse = tenant.hold('SendChatMessage', { error: 'Out of order' })
  await userEvent.type(screen.getByRole('textbox'), 'Thanks{Enter}')
  await screen.findByText('Thanks')
  const list = screen.getByRole('region', { name: 'Messages' })
  // Scrolled up before the refusal arrives, because the Retry button then changes the height of
  // the rows below the reader.
  list.scrollTop = -500
  refuse()
  await screen.findByRole('button', { name: 'Retry' })
  expect(list.scrollTop).toBe(-500)
})

test('who is typing while a chat opens stays in view beside their last message, until the next one comes', async () => {
  const tenant = createTenant()
  const answer = tenant.hold('GetChatMessages')
  openChat(102, tenant)
  await expect.poll(() => tenant.events.count('userIsTypingInRoom')).toBe(1)
  tenant.rootValue.notifyUserIsTypingInRoom({ roomId: 102 }, { userId: ben })
  await screen.findByText(/is typing/)
  answer()
  await screen.findByText('Good idea. I will call him.')
  // Lets pending effects run first; otherwise the check could pass just before the typing notice
  // is taken away.
  await act(async () => {}) // what follows from it, too
  screen.getByText(/is typing/)
  write(tenant, 102, 'He is in')
  await screen.findByText('He is in')
  expect(screen.queryByText(/is typing/)).toBeNull()
})
