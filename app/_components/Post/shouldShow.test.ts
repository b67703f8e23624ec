/*
 * Checks field visibility against the security setting, the mode and whether the member is an
 * admin, then which fields a search offers once a post is saved. The table runs with `saved:
 * null`, so there a search result depends on security alone.
 */
import { expect, test } from 'vitest'
import type { SavedPost } from './PostContext/types'
import { shouldShow } from './shouldShow'

const field = { saved: null, name: 'place', type: 'input' }

test.each([
  ['all', 'shown', 'shown', 'shown'],
  [null, 'shown', 'shown', 'shown'],
  ['owners_only', 'hidden', 'hidden', 'hidden'],
  ['owners_only_view', 'shown', 'hidden', 'shown'],
  ['owners_only_create_edit', 'hidden', 'shown', 'shown'],
])('%s: while writing %s, while reading %s, in a search %s; the owner sees it everywhere', (security, ...expected) => {
  const show = (mode: 'add' | 'edit' | 'view' | 'search', isAdmin = false) =>
    shouldShow({ ...field, mode, security, isAdmin }) ? 'shown' : 'hidden'
  expect([show('add'), show('view'), show('search')]).toEqual(expected)
  // Editing follows the same rule as adding, so the table needs a single column for writing.
  expect(show('edit')).toBe(show('add'))
  expect([show('add', true), show('view', true), show('search', true)]).toEqual(['shown', 'shown', 'shown'])
})

test('a search offers the fields that the post has entries for', () => {
  // The entry counts by its key: `place` is offered although its value is null, `time` has no key
  // and is not.
  const saved = { content: { form: { place: { value: null } } } } as unknown as SavedPost
  const show = (name: string, type = 'input') =>
    shouldShow({ saved, name, type, mode: 'search', security: 'all', isAdmin: false })
  expect([show('place'), show('time'), show('time', 'label'), show('viewer_input')]).toEqual([true, false, true, true])
})
