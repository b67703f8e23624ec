/*
 * Checks that a link outside any text gets the same lookups and navigation as one within.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, it } from 'vitest'
import { ContentLink } from './linkIndex'

it('a single link names its room and opens pages in the client', async () => {
  const { tenant, history } = renderWithTenant(
    <>
      <ContentLink url="/rooms/1-news" />
      <ContentLink url="/search?q=#ropes" />
    </>,
  )
  const room = tenant.data.rooms.find(({ id }) => id === 1)!
  // The name arrives with the looked-up room, so it is awaited; "1-news" still leads to room 1.
  await userEvent.click(await screen.findByRole('link', { name: room.name }))
  expect(history.location.pathname).toBe('/rooms/1-news')
  await userEvent.click(screen.getByRole('link', { name: '/search' }))
  // In a plain address `#` starts the hash, which leaves `q` empty.
  expect(history.location).toMatchObject({ pathname: '/search', search: '?q=', hash: '#ropes' })
})
