/*
 * Each row draws a place as a bar in an old and a later text; followPlace has to carry it from the
 * first to the second.
 */
import { expect, test } from 'vitest'
import { followPlace, type Mark } from './followPlace'

// Rows without a mark count as typing. In 'one |' place 4 becomes 8: at 4 the caret would touch
// "two".
test.each<[string, old: string, next: string, mark?: Mark]>([
  ['words on both sides', 'one th| five', 'one two th| four five'],
  ['a word that begins with the same letters', 'one t|', 'one two t|'],
  ['the same word elsewhere', 'one two one|', 'one one two one|'],
  ['a blank, and a word of its own to come', 'one |', 'one two |'],
  ['a blank between words', 'one | three', 'one two | three'],
  ['a new line', 'one\n|', 'one\ntwo\n|'],
  ['the start of a line', 'one\n|two', 'one\nnew\n|two'],
  ['a correction', 'one tow|', 'one two|'],
  ['a correction in the middle of the word', 'one to|w three', 'one to|o three'],
  ['a pause at the end', 'one|', 'one two\nthree|', 'pausing'],
  ['a pause elsewhere', 'one| three', 'one| two three', 'pausing'],
  ['the start of what is selected', 'one |two', 'one new |two', 'start'],
  ['the end of what is selected', 'one two| three', 'one two| new three', 'end'],
  ['all gone', 'one|', '|'],
])('%s', (_, old, next, mark = 'typing') => {
  const [letters, later] = [old, next].map((text) => text.replace('|', '')) as [string, string]
  // Nothing but letters precedes the bar, so its index is also the place in the text without it.
  const place = followPlace(letters, later, old.indexOf('|'), mark)
  expect(`${later.slice(0, place)}|${later.slice(place)}`).toBe(next)
})
