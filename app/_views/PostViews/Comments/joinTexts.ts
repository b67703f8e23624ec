import { LCS } from 'node-diff3'

/** A tag, a word with the space before it, or the space at an end. */
const PIECES = /<(?:"[^"]*"|[^">])*>|(?:\s|&nbsp;)*(?:(?!&nbsp;)[^\s<])+|(?:\s|&nbsp;)+/g
const SPACES = /(?:\s|&nbsp;)+/g

/** As a browser writes it, whoever has written it before. */
const tidy = (html: string) => new DOMParser().parseFromString(html, 'text/html').body.innerHTML

/** Links and mentions. Where tags don't go together, one of these could take in the words behind it. */
const unitsOf = (html: string) =>
  Array.from(
    new DOMParser().parseFromString(html, 'text/html').querySelectorAll('a, span'),
    ({ textContent }) => textContent,
  )

const split = (html: string): string[] => html.match(PIECES) ?? []
/** Editors and servers don't agree on spaces. */
const wordOf = (piece: string) => piece.replace(SPACES, '')
const areAlike = (one: string[], other: string[]) =>
  one.length === other.length && one.every((piece, at) => wordOf(piece) === wordOf(other[at]!))

/** How many words two texts have alike at their start, up to the next tag. The blank behind them is before another word. */
function countSameWords(one: string[], other: string[]) {
  const end = one.findIndex(
    (piece, at) =>
      !wordOf(piece) || piece.startsWith('<') || at >= other.length || wordOf(piece) !== wordOf(other[at]!),
  )
  return end < 0 ? one.length : end
}

/** The word was sent before its last letters were written. */
const goesOn = (before: string, now: string) =>
  !before.startsWith('<') && !!wordOf(before) && wordOf(now).startsWith(wordOf(before))

/** Where each piece of a text stands in a later version; nothing for those that have gone. */
function findPlaces(before: string[], now: string[]) {
  const places = new Map<number, number>()
  for (let same = LCS(before.map(wordOf), now.map(wordOf)); same.chain; same = same.chain)
    places.set(same.buffer1index, same.buffer2index)
  const taken = new Set(places.values())
  let start = 0
  for (const [at, piece] of before.entries()) {
    for (let place = start; !places.has(at) && place < now.length && !taken.has(place); place++)
      if (goesOn(piece, now[place]!)) places.set(at, place)
    start = (places.get(at) ?? start - 1) + 1
  }
  return places
}

const isWordAtEnd = (html: string) => /[^\s>;]$|&(?!nbsp;)\w+;$/.test(html)
const isWordAtStart = (html: string) => /^(?!&nbsp;)[^\s<]/.test(html)
const append = (html: string, more: string) => html + (isWordAtEnd(html) && isWordAtStart(more) ? ' ' : '') + more

/** Of a part that both have changed. */
function joinPart(mine: string, before: string, theirs: string) {
  if (mine.startsWith(theirs)) return mine // goes on from there; the other way round, ours may be a word that has just been begun
  const isAddedByBoth = mine.startsWith(before) && theirs.startsWith(before)
  const added = mine.slice(before.length)
  const isInWord = isWordAtEnd(before) && isWordAtStart(added) // else half a word would stand behind theirs
  return append(theirs, isAddedByBoth && !isInWord ? added : mine)
}

/**
 * Makes one of two versions of an HTML text that go back to the same one: `theirs`, with what was changed here since. Where
 * both have changed the same words, both versions stay, ours behind theirs.
 */
export function joinTexts(mine: string, before: string, theirs: string) {
  const [own, old, other] = [mine, before, theirs].map((html) => split(tidy(html))) as [string[], string[], string[]]
  const [ownPlaces, otherPlaces] = [findPlaces(old, own), findPlaces(old, other)]
  let joined = ''
  let [ownStart, oldStart, otherStart] = [0, 0, 0]
  const joinUpTo = (ownEnd: number, oldEnd: number, otherEnd: number) => {
    const parts = [own.slice(ownStart, ownEnd), old.slice(oldStart, oldEnd), other.slice(otherStart, otherEnd)] as const
    const [ownPart, oldPart, otherPart] = parts
    if (areAlike(ownPart, oldPart)) joined += otherPart.join('')
    else if (areAlike(otherPart, oldPart)) joined += ownPart.join('')
    else {
      // Both may have the same words since: sent from here, without an answer.
      const same = countSameWords(ownPart, otherPart)
      joined += otherPart.slice(0, same).join('')
      joined += joinPart(ownPart.slice(same).join(''), oldPart.join(''), otherPart.slice(same).join(''))
    }
    ;[ownStart, oldStart, otherStart] = [ownEnd + 1, oldEnd + 1, otherEnd + 1]
  }
  for (const [at, piece] of old.entries()) {
    const [ownPlace, otherPlace] = [ownPlaces.get(at), otherPlaces.get(at)]
    if (ownPlace === undefined || otherPlace === undefined) continue
    const [ownPiece, otherPiece] = [own[ownPlace]!, other[otherPlace]!]
    const isOwn = wordOf(ownPiece) !== wordOf(piece)
    if (isOwn && wordOf(otherPiece) !== wordOf(piece)) continue // both have gone on with it
    joinUpTo(ownPlace, at, otherPlace)
    joined = append(joined, isOwn || otherPiece === piece ? ownPiece : otherPiece)
  }
  joinUpTo(own.length, old.length, other.length)
  const whole = tidy(joined)
  const known = [...unitsOf(mine), ...unitsOf(theirs)]
  return whole === joined || unitsOf(whole).every((unit) => known.includes(unit)) ? whole : theirs + mine
}
