/*
 * Tests the home feed tab of member management as a user sees it, against a tenant made for each
 * test. Replies are steered by operation name, and always before the action that sends the
 * request. The tests check both the page and, where it matters, the tenant's own data.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import MemberManagementView from '..'

const CHIARA = 3
/**
 * The hash in the start address opens the home feed tab at once. Passing undefined as tenant gives
 * a new one, which lets a test choose just the user.
 */
const open = (tenant = createTenant(), userId = 1) =>
  renderWithTenant(<MemberManagementView />, { tenant, userId, start: '/membermanagement#homefeed-dashboard' })
const REVERTED = 'Your changes have been reverted.'
const switchOf = (name: string) => screen.findByLabelText<HTMLInputElement>(name)
/**
 * The first row is the table's header and is cut off. The switches carry their names in
 * aria-label, so a row's text is the room name alone.
 */
const shownRooms = () =>
  screen
    .getAllByRole('row')
    .slice(1)
    .map((row) => row.textContent)

test('a room is hidden, but not locked when the server refuses; other administrators see it so', async () => {
  const { tenant, unmount } = open(undefined, CHIARA)
  const { id: roomId } = tenant.data.rooms.find(({ name }) => name === 'Harbour news')!
  const readers = () => tenant.data.members.filter(({ homefeedRoomIds }) => homefeedRoomIds.includes(roomId)).length
  // Without readers at the start, the zero expected after hiding would prove nothing.
  expect(readers()).toBeGreaterThan(0)
  await userEvent.click(await switchOf('Hide: Harbour news'))
  await waitFor(() => expect(readers()).toBe(0))
  // Lets the first change settle, so that what follows is about the lock alone.
  await waitFor(async () => expect((await switchOf('Hide: Harbour news')).ariaBusy).not.toBe('true'))

  // The refusal is held back until refuse is called, which leaves time to see the switch already
  // on and still busy.
  const refuse = tenant.hold('SetHomefeedRemovalLocked', { error: 'Not today', times: 1 })
  const lock = await switchOf('Lock: Harbour news')
  await userEvent.click(lock)
  await waitFor(() => expect([lock.checked, lock.ariaBusy]).toEqual([true, 'true']))
  refuse()
  await screen.findByText(/setHomefeedRemovalLocked/i)
  screen.getByText(REVERTED)
  expect(lock.checked).toBe(false)

  unmount()
  // Same tenant, but the default user: what shows now comes from the server's data and not from
  // the first visitor's page.
  open(tenant)
  const shown = [await switchOf('Hide: Harbour news'), await switchOf('Lock: Harbour news')]
  expect(shown.map(({ checked }) => checked)).toEqual([true, false])
})

test('where only the answer gets lost, nobody reads that the change is reverted', async () => {
  const { tenant } = open()
  loseAnswer(tenant, 'SetHomefeedRemovalLocked')
  await userEvent.click(await switchOf('Lock: Harbour news'))
  await screen.findByText(/can’t be reached/)
  // With the answer lost, the server may well have made the change, so the page must not claim
  // that it was undone.
  expect(screen.queryByText(REVERTED)).toBeNull()
})

test('the search finds rooms by their names, and a list that can’t be read is no empty one', async () => {
  const tenant = createTenant()
  // Only the first read fails, so the retry gets the real list.
  tenant.reply('GetAllRooms', { error: 'The line is cut', times: 1 })
  open(tenant)
  await screen.findByText('The line is cut')
  expect(screen.queryByRole('table')).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await switchOf('Hide: Galley')
  const all = shownRooms()

  const field = screen.getByRole('textbox')
  // Capitals find "Galley" too; three more letters make "GALLeon", which matches no room.
  await userEvent.type(field, 'GALL')
  expect(shownRooms()).toEqual(['Galley'])
  await userEvent.type(field, 'eon')
  await screen.findByText('No results found')
  await userEvent.clear(field)
  expect(shownRooms()).toEqual(all)

  // another visit
  await userEvent.click(screen.getByRole('tab', { name: 'Copy permissions' }))
  // Leaving the tab removes the table, so coming back counts as a new visit and reads again. That
  // read fails, yet the rooms read before must still show beside the message.
  expect(screen.queryByRole('table')).toBeNull()
  tenant.reply('GetAllRooms', { error: 'The line is cut again', times: 1 })
  await userEvent.click(screen.getByRole('tab', { name: 'Home feeds' }))
  await screen.findByText('The line is cut again')
  expect(shownRooms()).toEqual(all)
})
