/*
 * Checks which keys captions keep when the list changes, as a kept key keeps its track element.
 */
import { expect, test } from 'vitest'
import { followTracks } from './followTracks'

const named = (types: string[]) => types.map((type) => ({ type, file: `/${type}.vtt` }))

// `de` and `en` start with keys 1 and 2, so the first new key is 3.
test.each([
  { change: 'another one comes first', after: ['da', 'de', 'en'], keys: [3, 1, 2] },
  { change: 'the first goes', after: ['en'], keys: [2] },
  { change: 'the first is renamed', after: ['Deutsch', 'en'], keys: [1, 2] },
  { change: 'the first is renamed, and comes last', after: ['en', 'Fins'], keys: [2, 1] },
  { change: 'all go', after: [], keys: [] },
])('of two captions, $change', ({ after, keys }) => {
  const before = followTracks([], named(['de', 'en']))
  expect(followTracks(before, named(after)).map(({ key }) => key)).toEqual(keys)
})
