import { LinkifyIt } from 'linkify-it'

/** Knows an address without "https://" by its ending, if that is a common one, or by its "www.". */
export const detector = new LinkifyIt({ fuzzyLink: true }).add('www.', {
  // after such a sign it stands in a tag, a mention, a path or a longer name
  validate: (text, end, self) => (/[#@/.-]/.test(text.charAt(end - 5)) ? 0 : self.testSchemaAt(text, '//', end)),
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
