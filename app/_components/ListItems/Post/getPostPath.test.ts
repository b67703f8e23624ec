/*
 * Runs through the places where a list can stand and the address at which post 7 opens from there.
 */
import { expect, test } from 'vitest'
import { getPostPath } from './getPostPath'

// Some rows have their query dropped: archived, prerequisites and scheduled.
// '/collection/archived' has no room and so falls through to the plain address.
test.each([
  ['/', {}, '/home/posts/7?unread=1'],
  ['/home/posts/3', {}, '/home/posts/7?unread=1'],
  ['/private_posts/3', {}, '/private_posts/7?unread=1'],
  ['/bookmarks/0/posts', {}, '/bookmarks/0/posts/7?unread=1'],
  ['/featured_posts', {}, '/featured_posts/7?unread=1'],
  ['/search/members/2', {}, '/search/posts/7?unread=1'],
  ['/rooms/5/archived/3', { roomId: '5' }, '/rooms/5/archived/7'],
  ['/collection/archived', {}, '/posts/7?unread=1'],
  ['/prerequisites/R-12', { altPostId: 'R-12' }, '/prerequisites/R-12/posts/7'],
  ['/rooms/5/posts/5', { roomId: '5' }, '/rooms/5/posts/7?unread=1'],
  ['/scheduled/3', {}, '/scheduled/7'],
  ['/posts', {}, '/posts/7?unread=1'],
])('a post listed at %s opens beside that list', (pathname, params, path) => {
  // The query is the same for all rows, so whether it is kept depends on the place alone.
  expect(getPostPath({ pathname, search: '?unread=1' }, params, 7)).toBe(path)
})
