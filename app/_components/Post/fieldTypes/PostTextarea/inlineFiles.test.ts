/*
 * Tests the two translations between stored text, with `INLINE_IMAGE:` and an id, and shown text,
 * with addresses. They have to undo each other for stored images and leave all other markup as it
 * is.
 */
import { expect, test } from 'vitest'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { replaceInlineImagesWithPlaceholders, replaceInlinePlaceholdersWithUrls } from './inlineFiles'

const stored = (id: number, url: string, blobUrl = '') => ({ id: '', blobUrl, saved: { id, url } as Attachment })
/**
 * Id 1 begins like 12, and one address begins with the whole of another, so replacing by mere
 * parts of a string would fail. The last file is neither stored nor cancelled, and keeps its web
 * address.
 */
const files = [
  stored(1, 'https://cdn/1.png?a=1&b=2'),
  stored(12, 'https://cdn/1.png'),
  stored(3, 'https://cdn/3.png', 'blob:3'),
  { id: 'x', blobUrl: 'https://web/given-up.png', isCancelled: true },
  { id: 'y', blobUrl: 'https://web/locked.png' },
]
const image = (src: string) => `<img class="fr-dii" src="${src}">`

test.each([
  ['one id that begins like another', 'INLINE_IMAGE:12', 'https://cdn/1.png'],
  ['an address with codes', 'INLINE_IMAGE:1', 'https://cdn/1.png?a=1&amp;b=2'],
  ['a file that the post lacks', 'INLINE_IMAGE:7', 'INLINE_IMAGE:7'],
  ['an image of the web', 'https://web/locked.png', 'https://web/locked.png'],
])('%s is shown and stored again, wherever it stands', (_, src, url) => {
  // The address also stands as plain words and the source in an `alt`; both must stay while the
  // two `src` values change.
  const text = (address: string) => `<p>${image(address)} ${url}</p><br/>&nbsp;<b alt='${src}'>${image(address)}</b>`
  expect(replaceInlinePlaceholdersWithUrls(text(src), files)).toBe(text(url))
  expect(replaceInlineImagesWithPlaceholders(text(url), files)).toBe(text(src))
})

// An empty result means that the whole tag goes, so that `ab` is left.
test.each([
  ['on its way', 'blob:new', ''],
  ['given up', 'https://web/given-up.png', ''],
  ['stored, but still shown from the device', 'blob:3', image('INLINE_IMAGE:3')],
])('an image %s', (_, src, written) =>
  expect(replaceInlineImagesWithPlaceholders(`a${image(src)}b`, files)).toBe(`a${written}b`),
)

test('text without pictures stays as it was written', () => {
  // Capitals, single quotes, an open tag and an image within a comment would show any parsing and
  // writing anew.
  const text = `<P title='INLINE_IMAGE:1'>1 < 2 &copy;<br/><!-- <img src="https://cdn/1.png"> -->https://cdn/1.png`
  expect(replaceInlinePlaceholdersWithUrls(text, files)).toBe(text)
  expect(replaceInlineImagesWithPlaceholders(text, files)).toBe(text)
})
