import { type EmojiData, getEmojiByUnified } from 'emoji-picker-react/data'
import { memoize } from 'es-toolkit'
import { mapValues } from 'es-toolkit/object'

const folder = '/node_modules/emoji-picker-react/dist/data'
const languages = import.meta.glob<EmojiData>(
  ['/node_modules/emoji-picker-react/dist/data/emojis-*.mjs', '!**/emojis-en*.mjs'],
  { import: 'default', exhaustive: true },
)

/** The English names count, too; the last one is shown. */
const withEnglishNames = memoize(
  (data: EmojiData): EmojiData => ({
    ...data,
    emojis: mapValues(data.emojis, (list) =>
      list.map((emoji) => ({ ...emoji, n: [...(getEmojiByUnified(emoji.u)?.names ?? []), ...emoji.n] })),
    ),
  }),
)

/** All emoji with their names in the language of the page; nothing where only the English ones are there. */
export async function readEmojiData() {
  const language = document.documentElement.lang.toLowerCase()
  const read = [language, language.split('-')[0]].map((code) => languages[`${folder}/emojis-${code}.mjs`]).find(Boolean)
  try {
    return read && withEnglishNames(await read())
  } catch {
    return undefined // without a connection
  }
}

export { searchEmojis } from 'emoji-picker-react/data'
