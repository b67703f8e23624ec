/*
 * Checks when an infinite list asks for its next page, and when it says that it is empty. `scroll`
 * reports the end as in or out of view, `answer` settles the latest request by hand, and
 * `rerender` plays the parent that passes new rows and flags. The steps of the first test build on
 * each other, since each count includes the earlier requests.
 */
import { act, screen } from '@testing-library/react'
import { range } from 'es-toolkit'
import { renderWithTenant } from 'tests/renderWithTenant'
import { watchViews } from 'tests/watchViews'
import { expect, test, vi } from 'vitest'
import { InfiniteScroll } from '.'

test('each arrival at the end asks for one page, and a page that comes for the next while the end is in view', async () => {
  const scroll = watchViews()
  let answer = { come: () => {}, fail: () => {} }
  const ask = vi.fn(
    () => new Promise<void>((resolve, reject) => (answer = { come: resolve, fail: () => reject(new Error('away')) })),
  )
  const list = (
    count: number | undefined,
    state: { loading?: boolean; loadingFetchMore?: boolean; hasMore?: boolean },
  ) => (
    <InfiniteScroll
      data={count === undefined ? undefined : range(count)}
      listItemComponent={(row) => <p key={row}>Row {row}</p>}
      fetchMore={() => ask()}
      hasMore
      {...state}
    />
  )
  const { rerender } = renderWithTenant(list(undefined, { loading: true }))
  scroll(true)
  expect(ask).toHaveBeenCalledTimes(0) // the first page is under way

  // `isFirstLoad` turns false and changes the key of `ListEnd`, so the `scroll(true)` from before
  // is forgotten with the old end.
  rerender(list(20, {}))
  expect(ask).toHaveBeenCalledTimes(0) // its rows may have pushed the end out of view
  scroll(false)
  scroll(true)
  expect(ask).toHaveBeenCalledTimes(1)

  // With both flags set `isFirstLoad` stays false, so the rows remain. Leaving the view clears
  // `hasAsked`, but `isWaiting` still holds back a second request.
  rerender(list(20, { loading: true, loadingFetchMore: true }))
  scroll(false)
  scroll(true)
  expect(ask).toHaveBeenCalledTimes(1)
  expect(screen.getAllByText(/Row/)).toHaveLength(20)
  rerender(list(40, {}))
  await act(async () => answer.come())
  expect(ask).toHaveBeenCalledTimes(1)
  scroll(true)
  expect(ask).toHaveBeenCalledTimes(2) // the rows were too few to fill the view
  await act(async () => answer.come())
  scroll(true)
  expect(ask).toHaveBeenCalledTimes(3) // the page had no row

  rerender(list(40, { loadingFetchMore: true }))
  rerender(list(40, {}))
  // A failure keeps the same end mounted with `hasAsked` set, so only leaving the view and coming
  // back asks again.
  await act(async () => answer.fail())
  scroll(true)
  expect(ask).toHaveBeenCalledTimes(3)
  scroll(false)
  scroll(true)
  expect(ask).toHaveBeenCalledTimes(4)

  rerender(list(65, { hasMore: false }))
  await act(async () => answer.come())
  scroll(true)
  expect(ask).toHaveBeenCalledTimes(4)
  // The end is already in view, so `hasMore` alone sets off the fifth request.
  rerender(list(65, { hasMore: true }))
  expect(ask).toHaveBeenCalledTimes(5)
})

test('an empty list says so, and a missing one says nothing', () => {
  const list = (data: string[] | null, hideNoResults = false) => (
    <InfiniteScroll
      data={data}
      listItemComponent={(row) => row}
      fetchMore={async () => {}}
      noResultsText="Nobody"
      hideNoResults={hideNoResults}
    />
  )
  const { rerender } = renderWithTenant(list([]))
  expect(screen.getByText('Nobody')).toBeTruthy()
  rerender(list([], true))
  expect(screen.queryByText('Nobody')).toBeNull()
  rerender(list(null))
  expect(screen.queryByText('Nobody')).toBeNull()
})
