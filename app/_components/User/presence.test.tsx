/*
 * Tests profile icons with a live status and without. The first test sets two live icons in a fake
 * provider that has heard of only one member, then checks what each shows and that both have
 * registered. The second leaves the provider out and looks at which icons draw a sign, a dot or
 * nothing.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { type ReactNode, useState } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { OnlinePresenceContext, type UserActivity } from '~/graphql/hooks/user/OnlinePresenceContext'
import { LiveProfileIcon, ProfileIcon } from '.'

const ada = { id: 1, displayName: 'Ada' }

const registerUser = vi.fn()
/** Draws anew with each registration, as a provider that keeps them in its state does. */
function Presence({ heard, children }: { heard: UserActivity[]; children: ReactNode }) {
  const [, setRegistered] = useState<number[]>([])
  const usersActivity = {
    get: (id?: number) => heard.find((activity) => activity.id === id),
    subscribe: () => () => {},
  }
  const register = (id: number) => {
    registerUser(id)
    // A known id gives back the same array, so React has nothing to redraw. A new array each time
    // could go round forever, as each draw makes a new `register`.
    setRegistered((known) => (known.includes(id) ? known : [...known, id]))
  }
  return (
    <OnlinePresenceContext value={{ usersActivity, registerUser: register, updateUserActivity() {} }}>
      {children}
    </OnlinePresenceContext>
  )
}

test('a followed member shows the status that came for them, others are not available', async () => {
  renderWithTenant(
    <Presence heard={[{ id: 1, status: 'offline_mobile' }]}>
      <LiveProfileIcon user={ada} />
      <LiveProfileIcon user={{ id: 2, displayName: 'Ben' }} />
    </Presence>,
  )
  screen.getByRole('img', { name: 'Not available' })
  await userEvent.hover(screen.getByRole('img', { name: 'Available on mobile device' }))
  expect((await screen.findByRole('tooltip')).textContent).toBe('Available on mobile device')
  // Compared as sets, since a redraw may register the same member again.
  expect(new Set(registerUser.mock.calls.flat())).toEqual(new Set([1, 2]))
})

// Each plain object inherits a `constructor`, so this status would find something in an object
// used as a map, though no icon is meant.
test('a status without a sign becomes a dot, and without a wish for it there is neither', () => {
  const { container } = renderWithTenant(
    <>
      <ProfileIcon user={ada} showOnlineStatus userActivity={{ status: 'constructor' }} />
      <ProfileIcon user={ada} userActivity={{ status: 'busy' }} />
      <LiveProfileIcon user={ada} showOnlineStatus={false} />
    </>,
  )
  expect(screen.queryByRole('img')).toBeNull()
  // The dot of the first icon. The third shows that an explicit false wins over the status live
  // icons ask for by default.
  expect(container.querySelectorAll('.presence')).toHaveLength(1)
})
