/*
 * Tests a message as its reader uses it: which buttons it offers in each state, and how edits are
 * typed, saved, refused and closed. The server is played by the tenant of renderWithTenant, which
 * answers or holds back mutations and records what was sent. Texts are compared both as typed and
 * as the escaped HTML that goes out.
 */
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { MoveEditMessageContextProvider, RoomContextProvider } from '~/_views/ChatView/ChatContext'
import type { ChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import Message from './Message'

const [ada, ben] = [1, 2].map((id) => ({
  __typename: 'User' as const,
  id,
  avatarSrc: null,
  displayName: `Member ${id}`,
}))
/**
 * By default a sent message of member 1, who is also the reader in the room context below, so it
 * counts as own and can be changed.
 */
const message = (change: Partial<ChatMessage>): ChatMessage => ({
  __typename: 'ChatMessage',
  id: 7,
  appId: 1,
  uuid: 'a',
  timestamp: 1_700_000_000,
  editedTimestamp: null,
  content: 'hello',
  attachments: [],
  user: ada!,
  roomId: 101,
  deleted: false,
  unsent: false,
  ...change,
})
const file = (change: object) => ({ __typename: 'Attachment', id: 1, type: 'file', url: '/a', ...change })
const show = (change: Partial<ChatMessage>, isMobile = false) =>
  renderWithTenant(
    <RoomContextProvider value={{ roomId: 101, userId: 1, isClosed: false }}>
      <MoveEditMessageContextProvider>
        <Message message={message(change)} groupTimestamp={1_700_000_000} isMobile={isMobile} />
      </MoveEditMessageContextProvider>
    </RoomContextProvider>,
  )
/**
 * An icon button is known by its aria-label, others by their text.
 */
const buttons = () =>
  screen.getAllByRole('button').map((button) => button.getAttribute('aria-label') ?? button.textContent)

test.each<[string, Partial<ChatMessage>, string[], description?: string]>([
  ['an own message', {}, ['Edit message', 'Delete message'], 'hello'],
  ['one that waits for the server', { id: 0 }, []],
  ['one that has not reached it', { id: 0, unsent: true }, ['Retry', 'Delete message'], 'hello'],
  ['a message of somebody else', { user: ben }, []],
  [
    'an own file',
    { content: '', attachments: [file({ name: 'a.pdf' })] as never },
    ['Click to download', 'Delete message'],
    'a.pdf',
  ],
])('%s offers what can be done with it, by buttons that name it', async (_name, change, expected, description) => {
  show(change)
  // The first button is skipped: the message starts a group, so the author's part comes before its
  // own buttons.
  expect(buttons().slice(1)).toEqual(expected)
  for (const name of expected) await screen.findByRole('button', { name, description })
})

const edit = async () => {
  screen.getByRole('button', { name: 'Edit message' }).focus() // no pointer lies over the message
  await userEvent.keyboard('{Enter}')
  return screen.findByRole<HTMLTextAreaElement>('textbox', { name: 'Edit message' })
}

test('an edit keeps its text until the server has taken it', async () => {
  const { tenant, sent } = show({ content: 'if a &lt;b' })
  // Refuses just the first attempt; the reply set further down takes the second.
  tenant.reply('UpdateChatMessage', { error: 'Not now', times: 1 })
  const input = await edit()
  await userEvent.type(input, ' & c{Enter}')
  await screen.findByText('Not now')
  // The stored &lt; is shown as a plain character in the editor, and the refused text is still
  // there.
  expect(input.value).toBe('if a <b & c')

  tenant.reply('UpdateChatMessage', { body: { data: { updateChatMessage: message({}) } } })
  await userEvent.keyboard('{Enter}')
  // Null only once both the editor and the failure notice have gone.
  await waitFor(() => expect(screen.queryByRole('textbox') ?? screen.queryByText('Not now')).toBeNull())
  // The refused attempt was recorded too, so the last one counts.
  expect(sent.filter((each) => 'UpdateChatMessage' in each).at(-1)).toEqual({
    UpdateChatMessage: { input: { chatMessageId: 7, content: 'if a &lt;b &amp; c' } },
  })
})

test('an answer closes only the edit that sent it, with all that was typed; later ones go out after it', async () => {
  const { tenant, sent } = show({})
  // Requests of other kinds give an empty array and drop out, which leaves the saved texts in
  // order.
  const saved = () =>
    sent.flatMap(({ UpdateChatMessage }) => (UpdateChatMessage as { input: { content: string } })?.input.content ?? [])
  const hold = () => tenant.hold('UpdateChatMessage', { body: { data: { updateChatMessage: message({}) } } })
  // Gives late effects 50 ms to show, for checks that something has not happened.
  const settle = () => act(() => new Promise((done) => setTimeout(done, 50)))

  const answerFirst = hold()
  const input = await edit()
  // The first Enter sends "hello you" and the second has nothing new to send. The third must wait
  // for the first answer, and " and" is never sent by this line.
  await userEvent.type(input, ' you{Enter}{Enter} two{Enter} and')
  await settle()
  expect(saved()).toEqual(['hello you'])
  // Has to be set before the first answer is released, because that lets the second save go out.
  const answerSecond = hold()
  answerFirst()
  await expect.poll(saved).toEqual(['hello you', 'hello you two'])
  answerSecond()
  await settle()
  // The second answer confirms "hello you two" while " and" is still unsaved, so the editor stays
  // open.
  expect(input.value).toBe('hello you two and')

  const answerThird = hold()
  // Escape closes the editor while its save is under way. The answer then arrives in a new edit,
  // which has to stay open with its "!".
  await userEvent.keyboard('{Enter}{Escape}')
  await userEvent.type(await edit(), '!')
  answerThird()
  await settle()
  expect(screen.getByRole<HTMLTextAreaElement>('textbox').value).toBe('hello you two and!')
  // The "!" was typed but not sent.
  expect(saved()).toHaveLength(3)
})

test('only a message with files can lose its text', async () => {
  const { unmount } = show({})
  await userEvent.clear(await edit())
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Save changes' }).disabled).toBe(true)
  // Without this the first message would stay on the page and the queries for a single button
  // would find two.
  unmount()

  const { sent } = show({ attachments: [file({})] as never })
  await userEvent.clear(await edit())
  await userEvent.click(screen.getByRole('button', { name: 'Save changes' }))
  expect(sent).toContainEqual({ UpdateChatMessage: { input: { chatMessageId: 7, content: '' } } })
})
