/*
 * Checks where `BackAtWork` leads a member after the sign-in, and what it leaves in the browser's
 * storage for whoever comes next.
 */
import { unpackFor } from 'kits/session-native/luggage'
import { nameOf } from 'kits/session-native/member'
import { getWantedPath, keepWantedPath } from 'kits/session-native/wantedPath'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { BackAtWork } from './BackAtWork'

// The kept path gives way where the sign-in ended at a page such as `/welcome`, and is used up in
// either case.
test.each([
  ['/', '/posts/5'],
  ['/login', '/posts/5'],
  ['/welcome', '/welcome'],
])('who wanted to see a post and comes back from a single sign-on at %s is at %s', (start, path) => {
  keepWantedPath('/posts/5')
  const { history } = renderWithTenant(<BackAtWork memberId={1}>signed in</BackAtWork>, { start })
  expect(history.location.pathname).toBe(path)
  expect(getWantedPath()).toBeUndefined()
})

test.each([
  [1, 'their emojis'],
  [2, null],
])('after a session of the first member that has ended by itself, member %i finds: %s', (memberId, found) => {
  // Makes member 1 the last one known here, so that member 2 counts as somebody else.
  unpackFor(1, () => '/')
  localStorage.setItem('epr_suggested', 'their emojis')
  renderWithTenant(<BackAtWork memberId={memberId}>signed in</BackAtWork>)
  expect(localStorage.getItem('epr_suggested')).toBe(found)
  expect(localStorage.getItem('owner-of session')).toBe(nameOf(memberId))
})
