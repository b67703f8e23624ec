/*
 * Presses the room buttons against a simulated tenant. `Room` draws both beside a line of digits,
 * so that one text shows what a subscription does to the room and its folders.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { MembersButton, SubscribeButton } from '.'

/**
 * Writes a digit per folder, 1 for a subscribed one: "01" means that only the second is. An
 * `output` has the role `status`, by which the test finds it.
 */
function Room({ id }: { id: number }) {
  const { data: room } = useRoom({ roomId: id })
  return (
    <>
      <SubscribeButton roomId={id} active={!!room.isSubscribed} />
      <MembersButton room={{ id }} />
      <output>{room.folders?.map(({ subscribed }) => Number(subscribed)).join('')}</output>
    </>
  )
}

test('a subscription shows at once, with the folders, and is taken back when the server refuses', async () => {
  const tenant = createTenant()
  renderWithTenant(<Room id={1} />, { tenant })
  const button = screen.getByRole('button', { name: 'Subscribe' })
  const shown = () => `${button.getAttribute('aria-pressed')} ${screen.getByRole('status').textContent}`
  await expect.poll(shown).toBe('false 01')

  // The delay leaves time to see the new state before the refusal, and `times: 1` lets the next
  // press succeed.
  tenant.reply('SubscribeRoomToNotifications', { error: 'Not now', delay: 400, times: 1 })
  await userEvent.click(button)
  expect(shown()).toBe('true 11')
  // Back to 01, not 00: each folder regains the state it had.
  await expect.poll(shown).toBe('false 01')
  expect(screen.getByRole('alert').textContent).toBe('Not now')

  await userEvent.click(button)
  await expect.poll(() => tenant.data.rooms[0]!.subscriberIds).toContain(1)
  expect(shown()).toBe('true 11')
  await userEvent.click(button)
  expect(shown()).toBe('false 00')
})

test('the members of a room are counted unless there are none', async () => {
  renderWithTenant([<Room id={1} key="1" />, <Room id={3} key="3" />])
  const [full, empty] = screen.getAllByRole('button', { name: 'Members' })
  // The number stands beside the button, within the parent that `CountedIcon` draws.
  await expect.poll(() => full!.parentElement!.textContent).toBe('12')
  expect(empty!.parentElement!.textContent).toBe('')
})
