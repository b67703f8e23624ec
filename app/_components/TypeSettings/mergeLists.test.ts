/*
 * Tests the three-way merge: what the server has lost since goes, what it has gained is added, and
 * a written value that is no list stays untouched.
 */
import { expect, test } from 'vitest'
import { mergeLists } from './mergeLists'

test.each([
  [['north'], undefined, ['south'], ['north', 'south']],
  [['north'], null, 'south', ['north', 'south']],
  [['north'], '', ['south'], ['north', 'south']],
  [['north', 'east'], 'north', ['south'], ['east', 'south']],
  ['(cn=*)', '', ['south'], '(cn=*)'],
])('%j over %j, where the server now has %j', (written, before, now, merged) => {
  expect(mergeLists(written, before, now)).toEqual(merged)
})
