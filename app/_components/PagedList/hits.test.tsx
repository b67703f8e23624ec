/*
 * Follows the status region of `Hits` through a chain of rerenders under fake timers, to pin down
 * when a count is announced. `hear` draws a filter with its rows, lets time pass and returns what
 * was said since. The steps build on one another: each starts from the filter and rows that the
 * one before left, so their order matters.
 */
import { act, screen } from '@testing-library/react'
import { range } from 'es-toolkit/math'
import type { ComponentProps } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { Hits } from './Hits'

type List = Omit<ComponentProps<typeof Hits>, 'children'>

test('how many hits there are is said once for each filter that a member sets, and for nothing else', async () => {
  const draw = (list: List) => <Hits {...list}>{null}</Hits>
  const { rerender } = renderWithTenant(draw({ filter: '', entries: range(9), loading: false }))
  vi.useFakeTimers()
  const region = screen.getByRole('status')
  const said: (string | null)[] = []
  // Emptying the region is no announcement, so empty texts aren't gathered.
  new MutationObserver(() => region.textContent && said.push(region.textContent)).observe(region, {
    ...{ childList: true, subtree: true, characterData: true },
  })
  const hear = async (filter: string, count: number | undefined, rest: Partial<List> = {}, wait = 1000) => {
    await act(async () =>
      rerender(draw({ filter, entries: count === undefined ? count : range(count), loading: false, ...rest })),
    )
    // A count is due within the default 1000 ms; after 100 ms, as in the step with 'fir', nothing
    // has been said yet.
    await act(() => vi.advanceTimersByTimeAsync(wait))
    return said.splice(0)
  }
  const loading = true
  const error = new Error('Away')

  expect(await hear('', 10), 'news').toEqual([])
  expect(await hear('fire', 10, { loading }), 'the rows of before').toEqual([])
  expect(await hear('fire', 9)).toEqual(['9 results'])
  expect(await hear('fire', 9, { loading }), 'a reload').toEqual([])
  expect(await hear('fire', 9)).toEqual([])
  expect(region.textContent, 'what may be old by now').toBe('')
  expect(await hear('fir', 9, {}, 100), 'a letter on the way').toEqual([])
  // Nine as before, but for another filter: it is said again though the number is the same, and
  // only once, since 'fir' was replaced in time.
  expect(await hear('fires', 9), 'as many').toEqual(['9 results'])
  expect(await hear('zz', 0, { hasMore: true }), 'a page without rows').toEqual([])
  expect(await hear('zz', 0)).toEqual(['No results'])
  expect(await hear('ship', undefined, { error }), 'a failure').toEqual([])
  expect(await hear('ship', 1), 'what has come after it').toEqual(['1 result'])
  expect(await hear('', 30, { hasMore: true })).toEqual(['30 results, more below'])
  expect(await hear('', 60, { hasMore: true }), 'a further page').toEqual([])
})
