import { expect, test, vi } from 'vitest'
import { leadTo } from './leadTo'

test.each([
  ['is reached all the same', [], ['smooth', 'instant']],
  ['is left by who scrolls on', ['wheel'], ['smooth']],
])('a place that is pushed out of view while the page glides there %s', (_, signs, expected) => {
  const place = document.body.appendChild(document.createElement('div'))
  const scroll = vi.fn()
  place.scrollIntoView = scroll
  leadTo(place)
  window.dispatchEvent(new Event('scrollend')) // of an earlier way
  vi.spyOn(place, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 2000, 100, 100))
  for (const name of [...signs, 'scrollend']) window.dispatchEvent(new Event(name))
  expect(scroll.mock.calls.map(([{ behavior }]) => behavior)).toEqual(expected)
})
