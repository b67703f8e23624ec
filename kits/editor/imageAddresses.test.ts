/*
 * Runs the address exchange over small HTML strings: finding which images got new addresses,
 * writing these in, and leaving the rest untouched. Many cases are look-alikes, such as `src` in
 * plain text, in a comment or inside another attribute.
 */
import { expect, test } from 'vitest'
import { changeImages, exchangeAddresses, findNewAddresses, NO_IMAGE } from './imageAddresses'

const picture = (src: string, alt = 'a &gt; b') => `<img class="fr-dii" alt="${alt}" src="${src}">`

test('the addresses of images are exchanged, and nothing else', () => {
  const before = `<p>src="blob:1"${picture('blob:1')}x${picture('/kept.png')}</p>`
  const addresses = findNewAddresses(before, before.replace(picture('blob:1'), picture('/a?b=1&amp;c')))!
  // The map holds decoded addresses, so the escaped ampersand of the markup is a plain one here.
  // `/kept.png` is the same on both sides and gets no entry.
  expect([...addresses]).toEqual([['blob:1', '/a?b=1&c']])
  expect(exchangeAddresses(`${before}${picture('blob:1')}y`, addresses)).toBe(
    `<p>src="blob:1"${picture('/a?b=1&amp;c')}x${picture('/kept.png')}</p>${picture('/a?b=1&amp;c')}y`,
  )
  expect(exchangeAddresses(before, new Map([['blob:1', NO_IMAGE]]))).toBe(`<p>src="blob:1"x${picture('/kept.png')}</p>`)
})

test.each([
  ['other words', `x${picture('blob:1')}`, `y${picture('/a')}`],
  ['another description', picture('blob:1'), picture('/a', 'c')],
  ['no picture', picture('blob:1'), ''],
])('a text with %s is another text', (_, before, after) => expect(findNewAddresses(before, after)).toBeUndefined())

// Without a second column the text must come back unchanged.
test.each([
  ["<IMG alt='1 > 0' src = 'old' />", '<img alt="1 &gt; 0" src="new">'],
  ['<img src=old>', '<img src="new">'],
  ['<img data-src="old" src="old2">'],
  ['<img alt=\'<img src="old">\' src="other">'],
  ['<!-- <img src="old"> -->'],
  ["<p title=it's>it's<br/>&nbsp;1 < 2 <b title='>'>", undefined],
])('however an image is written: %s', (html, expected = html) => {
  // The apostrophe in the unquoted `title` must not open a quoted value, or the end of that tag
  // would be missed.
  const text = `<p title=it's>A&nbsp;<br/>${html}`
  expect(changeImages(text, (address) => (address === 'old' ? 'new' : undefined))).toBe(text.replace(html, expected))
})
