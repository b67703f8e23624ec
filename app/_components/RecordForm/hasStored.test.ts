/*
 * Runs `hasStored` over one table of cases: what was written, what stood there before, what a
 * later version holds, and the expected verdict. Equal values pass at once; tidied texts, filled
 * gaps and the forms that `isStoredField` accepts count only where the later version differs from
 * the one before. Many rows have a counterpart with the opposite verdict, so a rule that is made
 * too lenient fails here as well as one that is too strict.
 */
import { expect, test } from 'vitest'
import { isStoredField } from '~/_components/Profile/isStoredField'
import { hasStored } from './hasStored'

/**
 * Its number as id and the lack of `typeSpecificProps` keep it from being compared as a choice,
 * where the id alone would decide.
 */
const file = { id: 7, type: 'file', name: 'a.pdf' }
/**
 * Same id as `stored` below, but without `__typename` in the icon: a plain comparison would tell
 * them apart.
 */
const found = { id: 'room-3', label: 'Pier', typeSpecificProps: { id: 3, svgIcon: { name: 'faAnchor' } } }
const stored = { ...found, typeSpecificProps: { id: 3, svgIcon: { __typename: 'SvgIcon', name: 'faAnchor' } } }
/**
 * The same label under another id, so a match by label would show up as a wrong `true`.
 */
const other = { id: 'room-4', label: 'Pier', typeSpecificProps: null }

// Take 'Pilot ' over 'Pilot': before and now are equal, so the spaces are still to be sent and the
// verdict is false. ' Pilot ' over 'Cook' is true, as 'Cook' has given way to 'Pilot'.
test.each<[string, unknown, unknown, unknown, boolean]>([
  ['a text without the spaces around it', ' Pilot ', 'Cook', 'Pilot', true],
  ['a text whose markup is tidied', '<p>Tides</p><p></p>', '<p>Sea</p>', '<p>Tides</p>', true],
  ['mere spaces that haven’t arrived', 'Pilot ', 'Pilot', 'Pilot', false],
  ['an id as a text', { room: 3 }, { room: 2 }, { room: '3' }, true],
  ['an emptied field as null', { job: '' }, { job: null }, { job: null }, true],
  [
    'a new entry whose gaps are filled',
    [{ name: 'job', label: { post: '' }, values: '' }],
    [],
    [{ name: 'job', label: { post: null, search: '' }, values: null }],
    true,
  ],
  ['another text', 'Pilot', 'Cook', 'Sailor', false],
  ['one of two keys', { job: 'Pilot', phone: '7' }, { job: 'Cook', phone: '1' }, { job: 'Pilot', phone: '1' }, false],
  [
    'names that are written as one text',
    'users-1,groups-2',
    null,
    [{ user_id: 1, alias: 'ada' }, { group_id: 2 }],
    true,
  ],
  ['others’ names', 'users-1', null, [{ user_id: 3, alias: 'eve' }], false],
  [
    'values of a data set',
    'a,b',
    [],
    [
      { name: 'A', value: 'a' },
      { name: 'B', value: 'b' },
    ],
    true,
  ],
  ['a file with its picture', [{ ...file, saved: file }], [], [{ ...file, thumbnailUrl: '/7.png' }], true],
  ['a file without its new caption', [{ ...file, note: 'New' }], [], [file], false],
  ['chosen rooms with other keys', [other, found], [other], [other, stored], true],
  ['a chosen form with other keys', { form: found }, { form: other }, { form: stored }, true],
  ['another choice', [found], [], [other], false],
  [
    'a folder by its new name',
    [{ id: 1, name: 'Tides', form: found }],
    [],
    [{ id: 1, name: 'Tides', form: stored }],
    true,
  ],
  [
    'a folder by its old name',
    [{ id: 1, name: 'Tides', form: found }],
    [],
    [{ id: 1, name: 'Sea', form: stored }],
    false,
  ],
  [
    'mere spaces beside a choice with other keys',
    [{ id: 1, name: 'Tides ', form: found }],
    [{ id: 1, name: 'Tides', form: found }],
    [{ id: 1, name: 'Tides', form: stored }],
    false,
  ],
  ['a tile with its old switch', [{ id: 'l1', isOpen: true }], [], [{ id: 'l1', isOpen: false }], false],
])('tells whether a save has arrived: %s', (_, written, before, now, expected) => {
  // Without the last argument nothing counts as stored in another form, and 'users-1,groups-2'
  // could never match a list of objects.
  expect(hasStored(written, before, now, isStoredField)).toBe(expected)
})
