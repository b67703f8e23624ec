/*
 * Follows the notices about chat messages that may not have arrived, for two chats: one with a
 * message left over from before, and one where sending fails during the test. They differ by the
 * chat's name, which `notices` reads together with the text, hence no space between the two.
 */
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { handOver, unpackFor } from 'kits/session-native/luggage'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { useSendChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { FailedChatMessages } from './FailedChatMessages'

const SendButton = () => {
  const { sendChatMessage } = useSendChatMessage({ roomId: 101 })
  return (
    <button type="button" onClick={() => void sendChatMessage('Hello')}>
      Send
    </button>
  )
}
/**
 * Takes the last button of that name, so with two notices `Close` belongs to the lower one.
 */
const press = (name: string) => userEvent.click(screen.getAllByRole('button', { name }).at(-1)!)
const notices = () => screen.queryAllByRole('button', { name: /may not have arrived/ }).map((each) => each.textContent)

test('a closed notice stays away until another message of its chat fails, and none tells of the open chat', async () => {
  unpackFor(1, () => '/')
  handOver('chat-105-outbox', [{ uuid: 'a', timestamp: 1 }])
  const { tenant, history } = renderWithTenant(
    <>
      <SendButton />
      <FailedChatMessages />
    </>,
  )
  const dinner = 'Crew dinnerYour message may not have arrived.'
  const expectNotices = (...expected: string[]) => waitFor(() => expect(notices()).toEqual(expected))
  async function failToSend() {
    // A promise runs its executor at once, so `fail` is the real `reject` by the time `Send` is
    // pressed. Until it is called, the message is on its way and no notice may come.
    let fail = (_: Error) => {}
    vi.spyOn(tenant, 'execute').mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
    const before = notices()
    await press('Send')
    expect(notices(), 'it is on its way').toEqual(before)
    await act(async () => fail(new Error('no line')))
  }
  await expectNotices(dinner)
  await failToSend()
  await expectNotices(dinner, 'Football on ThursdaysYour message may not have arrived.')
  await press('Close')
  await expectNotices(dinner)
  act(() => history.push('/rooms/101/chat'))
  act(() => history.push('/rooms/105-crew-dinner/chat'))
  await expectNotices()
  // `SendButton` writes to room 101 whatever chat is open. This second failure there brings the
  // closed notice back, now in the plural, while room 105 stays unmentioned because it is open.
  await failToSend()
  await expectNotices('Football on ThursdaysYour messages may not have arrived.')
})
