/*
 * Checks where a member opens: room 3 is given in each case, yet only the first path makes use of
 * it.
 */
import { expect, test } from 'vitest'
import { getMemberPath } from './getMemberPath'

test.each([
  ['/rooms/3/members', '/rooms/3/members/7'],
  ['/rooms/3/chat', '/members/7/profile'],
  ['/search', '/search/members/7?q=ann'],
  ['/members/1/profile', '/members/7/profile'],
])('from a list at %s a member opens at %s', (pathname, path) => {
  expect(getMemberPath({ pathname, search: '?q=ann' }, 7, 3)).toBe(path)
})
