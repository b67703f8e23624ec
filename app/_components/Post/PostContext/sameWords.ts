import { isEqual, isPlainObject } from 'es-toolkit'
import { decodeReferences } from 'kits/content/decodeReferences'

type Versions = [ours: unknown, theirs: unknown]

/** What a text says, without its markup. Its pictures and films count as words. */
const toWords = (html: string, gap: string) =>
  decodeReferences(html.replace(/<[^>]* src="([^"]*)"[^>]*>/g, ' $1 ').replace(/<[^>]*>/g, gap))

/** Of an entry of a form, or the part itself. */
export const valueOfPart = (part: unknown) => (isPlainObject(part) ? (part as { value: unknown }).value : part)

/** Compares what parts of a post say; all but texts must be equal. */
const compare =
  (areAlike: (ours: string, theirs: string) => boolean) =>
  (...versions: Versions) => {
    const [ours, theirs] = versions.map(valueOfPart)
    return typeof ours === 'string' && typeof theirs === 'string' ? areAlike(ours, theirs) : isEqual(ours, theirs)
  }

/** Only the markup may differ: servers tidy what they store. */
export const saysTheSame = compare((...texts) => {
  const [ours, theirs] = texts.map((text) => toWords(text, '').replace(/\s/g, ''))
  return ours === theirs
})

/** Whoever wrote `theirs` had `ours` before them, and wrote on. */
export const goesOnFrom = compare((ours, theirs) => {
  const words = new Set(toWords(theirs, ' ').split(/\s+/))
  return toWords(ours, ' ')
    .split(/\s+/)
    .every((word) => words.has(word))
})
