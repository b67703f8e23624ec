/*
 * Tests buttons of the list headers against a made-up tenant whose answers can be delayed, refused
 * or held back. The personalize button is followed to the address it leads to. The room header is
 * pressed through joining and subscribing, with its buttons checked both before and after the
 * server answers.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { HomePersonalizeButton, RoomListHeader } from '.'

// The last path holds /posts/12 as well, so it shows that the beginning of the path decides the
// hash and not the open post.
test.each([
  ['/', '#homefeed'],
  ['/posts/12', '#homefeed'],
  ['/notifications/posts/12', '#notifications'],
])('from %s the member comes to the settings at %s', async (pathname, hash) => {
  const { history } = renderWithTenant(<HomePersonalizeButton pathname={pathname} noText />)
  await userEvent.click(await screen.findByRole('button', { name: 'Personalize' }))
  expect(history.location).toMatchObject({ pathname: '/members/1/profile', hash })
})

/**
 * Feeds the header from the live query, so that it goes through loading and through each change
 * that a mutation makes to the room.
 */
function Room() {
  const { data, loading } = useRoom({ roomId: 2 })
  return <RoomListHeader room={data} loading={loading} />
}

test('only who is known not to be in a room may join it, and hears of a refusal', async () => {
  const tenant = createTenant()
  const room = tenant.data.rooms.find(({ id }) => id === 2)!
  // Member 1 is the one signed in, so without this the header would offer Subscribe from the
  // start.
  room.memberIds = room.memberIds.filter((id) => id !== 1)
  // The 200 ms leave time to see the button before the refusal arrives, and with one refusal only
  // the second press gets through.
  tenant.reply('JoinRoom', { error: 'no', delay: 200, times: 1 })
  renderWithTenant(<Room />, { tenant })
  // The room is still on its way here, so neither Join nor Subscribe may show yet.
  expect(screen.queryByRole('button')).toBeNull()

  await userEvent.click(await screen.findByRole('button', { name: 'Join' }))
  // Joining shows before the server has answered; the refusal then brings Join back for the second
  // try.
  expect(screen.getByRole('button', { name: 'Subscribe' })).toBeTruthy()
  await screen.findByText('You could not join the room. Please try again.')
  await userEvent.click(screen.getByRole('button', { name: 'Join' }))
  await expect.poll(() => room.memberIds).toContain(1)
  expect(screen.queryByRole('button', { name: 'Join' })).toBeNull()
})

test('a subscription is called done once the server has agreed, and no press counts twice', async () => {
  const tenant = createTenant()
  // The answer waits until release is called, so both presses below fall into the time when the
  // request is still open.
  const release = tenant.hold('SubscribeRoomToNotifications', { error: 'Not today' })
  const { sent } = renderWithTenant(<Room />, { tenant })
  await userEvent.click(await screen.findByRole('button', { name: 'Subscribe' }))
  // The label has already turned, yet this press must send nothing: the count below allows a
  // single operation.
  await userEvent.click(screen.getByRole('button', { name: 'Subscribed' }))
  release()
  await screen.findByText('Not today')
  expect(screen.queryByText(/You are/)).toBeNull()
  expect(sent.filter((operation) => Object.keys(operation)[0]?.includes('Notifications'))).toHaveLength(1)

  await userEvent.click(screen.getByRole('button', { name: 'Subscribe' }))
  await screen.findByText('Subscribed to “Safety first”')
  await userEvent.click(screen.getByRole('button', { name: 'Subscribed' }))
  await screen.findByText('No longer subscribed to “Safety first”')
})
