import { expect, test, vi } from 'vitest'
import { leadTo } from './leadTo'

function place(top = 0) {
  const element = document.body.appendChild(document.createElement('div'))
  const scroll = vi.fn()
  element.scrollIntoView = scroll
  const standAt = (y: number) => {
    element.getBoundingClientRect = () => new DOMRect(0, y, 100, 100)
  }
  standAt(top)
  return { element, standAt, getWays: () => scroll.mock.calls.map(([{ behavior }]) => behavior) }
}

test.each([
  ['is reached all the same', [], ['smooth', 'instant']],
  ['is left by who scrolls on', ['wheel'], ['smooth']],
])('a place that is pushed out of view while the page glides there %s', (_, signs, expected) => {
  const { element, standAt, getWays } = place()
  leadTo(element)
  window.dispatchEvent(new Event('scrollend')) // of an earlier way
  standAt(2000)
  for (const name of [...signs, 'scrollend']) window.dispatchEvent(new Event(name))
  expect(getWays()).toEqual(expected)
})

test('who is led on to a far place is not taken back to the last one', () => {
  const [last, next] = [place(), place(9000)]
  leadTo(last.element)
  leadTo(next.element)
  last.standAt(-9000)
  window.dispatchEvent(new Event('scrollend'))
  expect([last.getWays(), next.getWays()]).toEqual([['smooth'], ['instant']])
})
