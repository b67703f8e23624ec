import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { HomeList } from './HomeList'

test('what was typed when the unread filter takes the place of the box filters nothing', async () => {
  const { history } = renderWithTenant(
    <UnreadNotificationsContextProvider>
      <HomeList />
    </UnreadNotificationsContextProvider>,
  )
  await userEvent.type(await screen.findByPlaceholderText('Filter'), 'harbour')
  await userEvent.click(await screen.findByRole('switch'))
  await new Promise((done) => setTimeout(done, 900))
  expect(history.location.search).toBe('?unread=1')
  await userEvent.click(screen.getByRole('switch'))
  expect(screen.getByPlaceholderText<HTMLInputElement>('Filter').value).toBe('')
})
