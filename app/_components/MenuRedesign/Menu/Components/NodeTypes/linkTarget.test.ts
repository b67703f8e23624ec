import { expect, test } from 'vitest'
import { isLinkSelected, linkTarget } from './linkTarget'

test.each([
  ['/rooms/5?tab=files', { to: '/rooms/5?tab=files', isOutside: false }],
  ['people', { to: '/people', isOutside: false }],
  ['', { to: '/', isOutside: false }],
  [undefined, { to: '/', isOutside: false }],
  [`${location.origin}/rooms/5`, { to: '/rooms/5', isOutside: false }],
  ['//elsewhere.example/a', { to: 'http://elsewhere.example/a', isOutside: true }],
  ['https://elsewhere.example/rooms/5', { to: 'https://elsewhere.example/rooms/5', isOutside: true }],
  ['javascript:alert(1)', undefined],
  ['https://[', undefined],
])('%j leads to %j', (href, target) => expect(linkTarget(href)).toEqual(target))

const addresses = [
  '/',
  '/home/posts/12',
  '/homework',
  '/posts',
  '/posts?status=draft',
  '/posts/7',
  '/rooms',
  '/rooms/5',
  '/rooms/5/posts/9',
  '/rooms/5-crew-lounge/members',
  '/rooms/50',
]
const room = ['/rooms/5', '/rooms/5/posts/9', '/rooms/5-crew-lounge/members']
const home = ['/', '/home/posts/12', '/posts', '/posts/7']
test.each([
  ['/', home],
  ['', home],
  ['/posts?status=draft', ['/posts?status=draft']],
  ['/rooms/5', room],
  ['/rooms/5-crew-lounge/?tab=files', room],
  ['https://elsewhere.example/', []],
])('the link to %j is selected at %j', (href, selected) => {
  const isSelected = (address: string) => {
    const { pathname, search } = new URL(address, location.href)
    return isLinkSelected(href, { pathname, search })
  }
  expect(addresses.filter(isSelected)).toEqual(selected)
})
