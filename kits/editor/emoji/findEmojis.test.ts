/*
 * Runs the search on the real emoji data and checks mainly what comes first, since that is what a
 * hasty member picks.
 */
import { expect, test } from 'vitest'
import { findEmojis } from './findEmojis'

test.each([
  ['slightly_smiling_face', '🙂'],
  ['stuck-out-tongue', '😛'],
  ['kissing-heart', '😘'],
  ['heart', '❤️'],
  ['joy:', '😂'],
  ['+1', '👍'],
  ['thumbs', '👍'],
  ['red_heart', '❤️'],
  ['fire', '🔥'],
  ['party pop', '🎉'],
])('"%s" finds %s first', async (text, emoji) => {
  const found = (await findEmojis(text)).map((each) => each.emoji)
  expect(found[0]).toBe(emoji)
  // An emoji put in front by its known name must not come again among the results.
  expect(new Set(found).size).toBe(found.length)
})

// '::' holds no word at all; 'constructor' would trip a lookup in a plain object.
test.each(['zzzz', '::', 'constructor'])('"%s" finds nothing', async (text) => {
  expect(await findEmojis(text)).toEqual([])
})

test('the words of the member’s language count beside the English ones', async () => {
  // The language is read from the page at each search, so setting it here is enough. It is put
  // back afterwards.
  document.documentElement.lang = 'de-DE'
  for (const text of ['winkende hand', 'waving hand'])
    expect((await findEmojis(text))[0]).toEqual({ emoji: '👋', name: 'winkende Hand' })
  document.documentElement.lang = ''
})
