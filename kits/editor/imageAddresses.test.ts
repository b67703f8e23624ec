import { expect, test } from 'vitest'
import { exchangeAddresses, findNewAddresses } from './imageAddresses'

const picture = (src: string, alt = 'a > b') => `<img class="fr-dii" alt="${alt}" src="${src}">`

test('the addresses of images are exchanged, and nothing else', () => {
  const before = `<p>src="blob:1"${picture('blob:1')}x${picture('/kept.png')}</p>`
  const addresses = findNewAddresses(before, before.replace(picture('blob:1'), picture('/a?b=1&c')))!
  expect([...addresses]).toEqual([['blob:1', '/a?b=1&c']])
  expect(exchangeAddresses(`${before}${picture('blob:1')}y`, addresses)).toBe(
    `<p>src="blob:1"${picture('/a?b=1&c')}x${picture('/kept.png')}</p>${picture('/a?b=1&c')}y`,
  )
})

test.each([
  ['other words', `x${picture('blob:1')}`, `y${picture('/a')}`],
  ['another description', picture('blob:1'), picture('/a', 'c')],
  ['no picture', picture('blob:1'), ''],
])('a text with %s is another text', (_, before, after) => expect(findNewAddresses(before, after)).toBeUndefined())
