/*
 * Checks that a notification whose other texts are null still reaches the screen with its title.
 */
import { act, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { useNotifyUserSubscription } from './notificationsHooksIndex'

function Frame() {
  useNotifyUserSubscription()
  return null
}

test('news may be a title alone', async () => {
  const { tenant } = renderWithTenant(<Frame />)
  // The subscription starts only once the user is known, so the event has to wait until the tenant
  // counts one subscriber.
  await vi.waitFor(() => expect(tenant.events.count('notifyUser')).toBe(1))
  const nothing = { body: null, iconUrl: null, route: null }
  act(() => tenant.events.publish('notifyUser', { appId: 7, userId: 1, title: 'Fire drill at noon', ...nothing }))
  await screen.findByText('Fire drill at noon')
})
