/*
 * Checks how a record is merged from three versions: what somebody has written, the stored one
 * they began with, and what the server has now. The large table compares the merged values and
 * clashing keys of `takeOverChanges`, the small one the result of `findChanges`, and the test
 * between them calls the merge rule for `berths` directly. They share one set of rules and one
 * stored record, over which each row lays its own keys.
 */
import { expect, test } from 'vitest'
import { mergeEntries } from './mergeEntries'
import { findChanges, type RecordRules, takeOverChanges } from './takeOverChanges'

interface Pier {
  name: string
  picture: string
  file: File | null
  /**
   * By the rules below, `options` is merged key by key. `archive` has no rules of its own, so it
   * is one value: 1 day here against 2 there clashes as `options.archive`, not as
   * `options.archive.days`.
   */
  options: { wiki?: boolean; archive?: { days: number }; sort?: string; flag?: string; flagFile?: string }
  guests: string[]
  berths: { id: number | string; name: string; depth?: number }[]
}
/**
 * A change to one key of a pair takes the other along. Berths are compared by name, since an entry
 * written here as 'new' and the one that the server numbered 3 share no id.
 */
const rules: RecordRules<Pier> = {
  records: { options: { together: [['flag', 'flagFile']] } },
  together: [['picture', 'file']],
  merge: { berths: mergeEntries((one, other) => one.name === other.name) },
}
const berth = (id: number | string, name: string, depth?: number) => ({ id, name, depth })
const file = new File([''], 'pier.png')

/**
 * This is `before` in both tables and the base of the other versions. Rows are spread over it one
 * level deep, so `options` in a row replaces all options: `{ archive: { days: 9 } }` means that
 * `wiki` was removed here, and that removal has to survive the merge.
 */
const stored: Pier = {
  name: 'Pier',
  picture: '/old.png',
  file: null,
  options: { wiki: true, archive: { days: 9 } },
  guests: ['Ada'],
  berths: [berth(1, 'North', 3), berth(2, 'South')],
}

// The columns are the title, what is written here, what the server has now, the expected values
// and the clashing keys. In the row for `flag`, the pair was changed on both sides: the own `flag`
// wins, their `flagFile` goes, and both are named as clashes, while their `wiki: false` is taken
// over because nobody here touched it.
test.each<[string, Partial<Pier>, Partial<Pier>, Partial<Pier>, string[]]>([
  ['values that nobody here touched', {}, { name: 'Quay', guests: [] }, { name: 'Quay', guests: [] }, []],
  ['a value that both changed', { name: 'Mole' }, { name: 'Quay' }, { name: 'Mole' }, ['name']],
  ['a value that both changed alike', { name: 'Quay' }, { name: 'Quay' }, { name: 'Quay' }, []],
  [
    'each key of a record within, without filling gaps',
    { options: { archive: { days: 9 } } },
    { options: { archive: { days: 30 }, wiki: true, sort: 'title' } },
    { options: { archive: { days: 30 }, sort: 'title' } },
    [],
  ],
  [
    'a key of a record within that both changed',
    { options: { wiki: false, archive: { days: 1 } } },
    { options: { wiki: true, archive: { days: 2 } } },
    { options: { wiki: false, archive: { days: 1 } } },
    ['options.archive'],
  ],
  [
    'keys of a record within that belong together',
    { options: { ...stored.options, flag: '/own.png' } },
    { options: { ...stored.options, wiki: false, flagFile: 'theirs' } },
    { options: { archive: { days: 9 }, wiki: false, flag: '/own.png' } },
    ['options.flag', 'options.flagFile'],
  ],
  ['a list, as one value', { guests: ['Ada', 'Ben'] }, { guests: [] }, { guests: ['Ada', 'Ben'] }, ['guests']],
  [
    'keys that belong together',
    { picture: 'data:', file },
    { picture: '/new.png' },
    { picture: 'data:', file },
    ['picture', 'file'],
  ],
  [
    'the entries of a list: new ones here, a changed, a removed and an added one there',
    { berths: [berth('new', 'East'), berth(1, 'Far north', 3)] },
    { berths: [berth(3, 'West'), berth(1, 'North', 4)] },
    { berths: [berth('new', 'East'), berth(3, 'West'), berth(1, 'Far north', 4)] },
    [],
  ],
  [
    'a new entry that the server has got, though its answer was lost',
    { berths: [berth('a', 'East'), berth('b', 'East'), ...stored.berths] },
    { berths: [...stored.berths, berth(3, 'East')] },
    { berths: [...stored.berths, berth(3, 'East'), berth('b', 'East')] },
    [],
  ],
  [
    'the same, written on since',
    { berths: [berth('a', 'East', 5), ...stored.berths] },
    { berths: [...stored.berths, berth(3, 'East', 4)] },
    { berths: [...stored.berths, berth(3, 'East', 5)] },
    [],
  ],
  [
    'entries that are added at the end and removed here, while others add some',
    { berths: [berth(2, 'South'), berth('new', 'East')] },
    { berths: [...stored.berths, berth(3, 'West')] },
    { berths: [berth(2, 'South'), berth('new', 'East'), berth(3, 'West')] },
    [],
  ],
  [
    'an order that was arranged here',
    { berths: [berth(2, 'South'), berth(1, 'North', 3)] },
    { berths: [berth(1, 'North', 4), berth(2, 'South'), berth(3, 'West')] },
    { berths: [berth(2, 'South'), berth(3, 'West'), berth(1, 'North', 4)] },
    [],
  ],
])('a record that changes while it is written: %s', (_, written, now, expected, clashes) => {
  // The merge starts from the server's version, so a row's expected keys are laid over `theirs`,
  // and whatever it doesn't name must have followed the server.
  const theirs = { ...stored, ...now }
  const taken = takeOverChanges({ ...stored, ...written }, stored, theirs, rules)
  expect([taken.values, taken.clashes]).toEqual([{ ...theirs, ...expected }, clashes])
})

test('what was sent as new comes back under a number, and keeps what was typed since', () => {
  const sent = [berth('new', 'East'), ...stored.berths]
  const written = [berth('new', 'Far east'), ...stored.berths]
  const answer = [...stored.berths, berth(3, 'East')]
  // The entry sent stands as `before`, so 'Far east' counts as typed after sending. The answer's
  // 'East' has the name that was sent, which links the two: the result has id 3 and the newer
  // name, in the order of the answer.
  expect(rules.merge!.berths!(written, sent, answer)).toEqual([...stored.berths, berth(3, 'Far east')])
})

// The last column is the whole result, not laid over anything. A picked file brings the unchanged
// `picture` along, as the two are a pair, while `options` shrinks to the one key that differs.
test.each<[string, Partial<Pier>, object]>([
  ['the same values, in another order', { options: { archive: { days: 9 }, wiki: true } }, {}],
  ['a picked picture, with all that belongs to it', { file }, { picture: '/old.png', file }],
  ['an option', { options: { ...stored.options, wiki: false } }, { options: { wiki: false } }],
])('what counts as changed: %s', (_, written, expected) => {
  expect(findChanges({ ...stored, ...written }, stored, rules)).toEqual(expected)
})
