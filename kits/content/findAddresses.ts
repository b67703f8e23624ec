import { LinkifyIt } from 'linkify-it'

const detector = new LinkifyIt({ fuzzyLink: true })

/** The web and mail addresses in a word. */
export function findAddresses(word: string) {
  // Few words can hold one, and looking closer takes its time.
  if (!/[^.]\.[^.]|\/\//.test(word) || word.length > 10_000) return []
  // A tag may hold a dot, and so do two sentences without a blank between them.
  const isDoubtful = /^#|^[^/]*\.\p{Lu}/u.test(word)
  return detector.match(word)?.filter(({ schema }) => schema || !isDoubtful) ?? []
}
