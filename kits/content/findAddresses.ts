import { LinkifyIt } from 'linkify-it'

/** A tag, a mention or a path, which may hold a "www." as well. */
const isOther = /(^|\s)[#@/]\S*$/

/** Knows an address without "https://" by its ending, if that is a common one, or by its "www.". */
export const detector = new LinkifyIt({ fuzzyLink: true }).add('www.', {
  validate: (text, end, self) => (isOther.test(text.slice(0, end)) ? 0 : self.testSchemaAt(text, '//', end)),
  normalize(match) {
    match.url = `http://${match.url}`
  },
})

/** The web and mail addresses in a word. */
export function findAddresses(word: string) {
  // Few words can hold one, and looking closer takes its time.
  if (!/[^.]\.[^.]|\/\//.test(word) || word.length > 10_000) return []
  // A tag may hold a dot, and so do two sentences without a blank between them.
  const isDoubtful = /^#|^[^/]*\.\p{Lu}/u.test(word)
  return detector.match(word)?.filter(({ schema }) => schema || !isDoubtful) ?? []
}
