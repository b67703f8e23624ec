import { LCS } from 'node-diff3'

/** Begins a line. All other white space counts as a blank. */
export const LINE = '\n'
/** Stands for a picture, or whatever else is seen without being a letter. */
export const THING = '\uFFFC'

const WORDS = /\uFFFC|[^\s\uFFFC]+/g
const isLetter = (sign = ' ') => !/\s/.test(sign)

/** What stands at a place of a text: a caret whose author types or pauses, or an end of what is selected. */
export type Mark = 'typing' | 'pausing' | 'start' | 'end'

/** The nearest words that both texts have, before the place and behind it, and what is between them. */
function findSurroundings(old: string, next: string, place: number) {
  const [words, later] = [old, next].map((text) => [...text.matchAll(WORDS)]) as [RegExpExecArray[], RegExpExecArray[]]
  const [found, foundLater] = [words, later].map((each) => each.map(([word]) => word)) as [string[], string[]]
  let [start, end, nextStart, nextEnd] = [0, old.length, 0, next.length]
  for (let same = LCS(found, foundLater); same.chain; same = same.chain) {
    const { index, 0: word } = words[same.buffer1index]!
    const nextIndex = later[same.buffer2index]!.index
    if (index >= place) [end, nextEnd] = [index, nextIndex]
    else if (index + word.length > place) return { within: nextIndex + place - index }
    else {
      ;[start, nextStart] = [index + word.length, nextIndex + word.length]
      break
    }
  }
  return { before: old.slice(start, place), after: old.slice(place, end), nextStart, nextEnd }
}

/** Behind as many of these letters as a text has side by side, else at its end. */
function findBehind(text: string, letters: string) {
  for (let count = Math.min(letters.length, 50); count > 0; count--) {
    const at = text.indexOf(letters.slice(-count))
    if (at >= 0) return at + count
  }
  return text.length
}

/**
 * Where a place of a text is in a later version of it: a caret stays behind the letters that it stood behind. Who pauses at
 * the end of the text is at its end again, whatever was written there elsewhere.
 */
export function followPlace(old: string, next: string, place: number, mark: Mark) {
  if (old === next) return place
  const { within, before = '', after = '', nextStart = 0, nextEnd = 0 } = findSurroundings(old, next, place)
  if (within !== undefined) return within
  const between = next.slice(nextStart, nextEnd)
  const first = between.startsWith(before) ? nextStart + before.length : undefined
  const last = between.endsWith(after) ? nextEnd - after.length : undefined
  const isAtEnd = mark === 'pausing' && !old.slice(place).trim()
  if (last !== undefined && (mark === 'start' || isAtEnd)) return last
  const closest = first ?? last ?? nextStart + findBehind(between, before)
  if (mark === 'end' || isLetter(old[place - 1])) return closest
  // Behind a blank, or in a new line, a word of its own is about to come. It stays before the word that it's put before.
  const isBeforeWord = isLetter(old[place])
  const isApart = (at?: number) =>
    at !== undefined && next[at - 1] === old[place - 1] && (isBeforeWord || !isLetter(next[at]))
  for (const at of isBeforeWord ? [last, first] : [first, last]) if (isApart(at)) return at!
  for (let at = nextStart; at <= nextEnd; at++) if (isApart(at)) return at
  return closest
}
