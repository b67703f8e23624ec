/*
 * Checks which option a folder from the address picks: first by its whole value, then by the inner
 * number of a suboption.
 */
import { expect, test } from 'vitest'
import { findFolder } from './findFolder'

const options = [
  { value: 'all' },
  { value: 3 },
  { value: '3-71', suboption: true },
  { value: '3-7', suboption: true },
  { value: 'x-8' },
]

// '7' finds '3-7' and not '3-71', as whole numbers are compared. '1' is merely part of 71, and
// 'x-8' isn't a suboption, so both find nothing.
test.for([
  ['all', 'all'],
  ['3', '3'],
  ['3-71', '3-71'],
  ['7', '3-7'],
  ['1', ''],
  ['8', ''],
  ['', ''],
])('folder "%s" of the address means "%s"', ([folder, found]) => {
  expect(findFolder(options, folder!)).toBe(found)
})
