import { expect, test } from 'vitest'
import { ownPath } from './ownPath'

test.each<[address: unknown, path: string]>([
  ['/rooms/5?tab=files#top', '/rooms/5?tab=files#top'],
  ['rooms/5', '/rooms/5'],
  [`${location.origin}/rooms/5`, '/rooms/5'],
  ['', '/'],
  [undefined, '/'],
  [['/rooms/5'], '/'],
  // everything that a browser would take for another place
  ['https://elsewhere.example/rooms/5', '/'],
  ['//elsewhere.example/rooms/5', '/'],
  ['/\\elsewhere.example', '/'],
  ['\t//elsewhere.example', '/'],
  ['/.//elsewhere.example', '/elsewhere.example'],
  ['javascript:alert(1)', '/'],
  [`blob:${location.origin}/5`, '/'],
  ['https://[', '/'],
])('%j leads to %s', (address, path) => {
  history.replaceState(null, '', '/posts/7')
  expect(ownPath(address)).toBe(path)
})
