/*
 * Types into the home feed's filter box, switches to unread posts before the pause is over, and
 * checks that the text neither reaches the address nor comes back with the box.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { HomeList } from './HomeList'

test('what was typed when the unread filter takes the place of the box filters nothing', async () => {
  const { history } = renderWithTenant(
    <UnreadNotificationsContextProvider>
      <HomeList />
    </UnreadNotificationsContextProvider>,
  )
  const box = await screen.findByPlaceholderText('Filter')
  vi.useFakeTimers() // on a busy machine the text would filter the list before the switch is pressed
  fireEvent.change(box, { target: { value: 'harbour' } })
  fireEvent.click(screen.getByRole('switch'))
  // Longer than the 800 ms that HomeList waits, so a filter that was still pending would have
  // added its q to the address by now.
  await act(() => vi.advanceTimersByTimeAsync(900))
  expect(history.location.search).toBe('?unread=1')
  fireEvent.click(screen.getByRole('switch'))
  expect(screen.getByPlaceholderText<HTMLInputElement>('Filter').value).toBe('')
})
