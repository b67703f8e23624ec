/*
 * Finds emoji by a typed smiley or by words. Smileys lead through a name to the emoji in `known`,
 * without loading anything. Words are searched one by one in the emoji data, the hits are
 * intersected and ranked, and a match in `known` goes before them.
 */
import { sortBy } from 'es-toolkit/array'

export interface Emoji {
  emoji: string
  name: string
}

/** Names that members know from elsewhere, and the search doesn't. */
const known = new Map([
  ['slightly smiling face', '🙂'],
  ['confused', '😕'],
  ['disappointed', '😞'],
  ['stuck out tongue', '😛'],
  ['smile', '😄'],
  ['kissing heart', '😘'],
  ['heart', '❤️'],
  ['sunglasses', '😎'],
  ['joy', '😂'],
])
/**
 * Matched exactly, capitals included: 'LOL' counts, 'lol' doesn't. Each name must be a key of
 * `known`, or the smiley yields nothing.
 */
const smileys = new Map([
  [':)', 'slightly smiling face'],
  [':-)', 'slightly smiling face'],
  [':/', 'confused'],
  [':(', 'disappointed'],
  [':-(', 'disappointed'],
  [':p', 'stuck out tongue'],
  [':-p', 'stuck out tongue'],
  [':b', 'stuck out tongue'],
  [':-b', 'stuck out tongue'],
  [':D', 'smile'],
  [':-D', 'smile'],
  [':*', 'kissing heart'],
  [':-*', 'kissing heart'],
  ['<3', 'heart'],
  ['8)', 'sunglasses'],
  ['haha', 'joy'],
  ['LOL', 'joy'],
])

const byName = (name = ''): Emoji[] => {
  const emoji = known.get(name)
  return emoji ? [{ emoji, name }] : []
}

export const emojiOfSmiley = (text: string) => byName(smileys.get(text))

const MOST = 30

/** Those whose names hold all the words, the closest first. "stuck_out" and "joy:" are read as people mean them. */
export async function findEmojis(text: string): Promise<Emoji[]> {
  // Underscores, hyphens and colons part words, while "+" belongs to them, so that '+1' stays
  // whole.
  const words = text.toLowerCase().match(/[\p{L}\p{N}+]+/gu)
  if (!words) return []
  // Loaded on demand: the emoji data is fetched only once there is a word to search.
  const { readEmojiData, searchEmojis } = await import('./emojiData')
  const emojiData = await readEmojiData()
  const [first = [], ...others] = words.map((word) => searchEmojis(word, { emojiData }))
  // Compares by identity, which relies on the search giving the same object for the same emoji
  // each time.
  const found = first.filter((emoji) => others.every((list) => list.includes(emoji)))

  const wanted = words.join(' ')
  // Smaller is closer. For 'fire', the name 'fire' gets 0 and 'fire engine' 1; then come other
  // names that equal it (2) or start with it (3), and last those that merely hold the words (4).
  const distance = ({ name, names }: (typeof found)[number]) => {
    if (name === wanted) return 0
    if (name.startsWith(wanted)) return 1
    if (names.includes(wanted)) return 2
    return names.some((each) => each.startsWith(wanted)) ? 3 : 4
  }
  const best = byName(wanted)
  const rest = sortBy(found, [distance]).filter(({ emoji }) => emoji !== best[0]?.emoji)
  /** As it is spelt: the search knows small letters alone. */
  const all = Object.values(emojiData?.emojis ?? {}).flat()
  const nameOf = ({ unified, name }: (typeof found)[number]) => all.find(({ u }) => u === unified)?.n.at(-1) ?? name
  // The first cut spares looking up names that won't be shown, as each lookup walks through the
  // whole list; the second makes room for `best`.
  return [...best, ...rest.slice(0, MOST).map((each) => ({ emoji: each.emoji, name: nameOf(each) }))].slice(0, MOST)
}
