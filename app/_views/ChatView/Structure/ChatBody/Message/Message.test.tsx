import { screen } from '@testing-library/react'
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
    <RoomContextProvider value={{ roomId: 101, userId: 1 }}>
      <MoveEditMessageContextProvider>
        <Message message={message(change)} groupTimestamp={1_700_000_000} isMobile={isMobile} />
      </MoveEditMessageContextProvider>
    </RoomContextProvider>,
  )
const buttons = () =>
  screen.getAllByRole('button').map((button) => button.getAttribute('aria-label') ?? button.textContent)

test.each<[string, Partial<ChatMessage>, string[]]>([
  ['an own message', {}, ['Delete message']],
  ['one that waits for the server', { id: 0 }, []],
  ['one that has not reached it', { id: 0, unsent: true }, ['Retry', 'Delete message']],
  ['a message of somebody else', { user: ben }, []],
  ['own files', { content: '', attachments: [file({})] as never }, ['Click to download', 'Delete message']],
])('%s offers what can be done with it', (_name, change, expected) => {
  show(change)
  expect(buttons().slice(1)).toEqual(expected)
})
