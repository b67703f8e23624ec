/*
 * Checks that statistics on screen are read again in shared rounds, against a tenant whose answers
 * are given by hand. Each statistics request waits in `requests` in the order it was sent, and
 * `answer` settles one by its index, so an old question can be answered after a newer one.
 */
import { act, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { usePostViewerInputStats } from './usePostViewerInputStats'
import { readStatsAgain } from './viewerInputStats'

test('reads what is on screen in rounds, and holds the answer to the latest question', async () => {
  const tenant = createTenant()
  const requests: ((answer: object | Promise<never>) => void)[] = []
  // The post is answered at once, so a round waits for its statistics alone.
  vi.spyOn(tenant, 'execute').mockImplementation(async ({ operationName }) =>
    operationName === 'GetPost' ? { data: { getPost: null } } : new Promise((answer) => requests.push(answer)),
  )
  const answer = (request: number, all: number) =>
    act(async () => requests[request]!({ data: { getPostViewerInputStats: { id: 7, counts: { all } } } }))
  const { client, latest, sent } = renderHookWithTenant(
    () => ['Attending', 'Attending', 0].map((responseFilter) => usePostViewerInputStats({ postId: 7, responseFilter })),
    { tenant, appSettings: { graphql_settings: { useAppSync: true } } },
  )
  const expectShown = (...all: unknown[]) =>
    waitFor(() => expect(latest().map(({ loading, data }) => (loading ? 'loading' : data?.counts?.all))).toEqual(all))
  await act(async () => {})
  // Three hooks ask two different questions: both "Attending" share request 0, and the number 0
  // has request 1.
  expect(requests).toHaveLength(2)

  // The first questions are still open when an answer changes.
  await act(async () => void readStatsAgain(client, 7))
  expect(requests).toHaveLength(4)
  await answer(2, 20)
  await answer(3, 30)
  await answer(0, 0)
  await answer(1, 0)
  await expectShown(20, 20, 30)

  // The first of the twelve changes starts a round, requests 4 and 5. The other eleven share the
  // next one, 6 and 7, which starts only when both have settled, by failure too.
  await act(async () => {
    for (let change = 0; change < 12; change++) void readStatsAgain(client, 7)
  })
  expect(requests).toHaveLength(6)
  await answer(4, 21)
  await act(async () => requests[5]!(Promise.reject(new Error('The line is gone'))))
  // The failed read leaves the 30 of the round before.
  await expectShown(21, 21, 30)
  expect(requests).toHaveLength(8)
  await answer(6, 22)
  await answer(7, 32)
  await expectShown(22, 22, 32)
  expect(requests).toHaveLength(8)

  const reads = sent.filter((request) => !('GetPost' in request))
  expect(sent.length - reads.length, 'the post, once in each round').toBe(3)
  const filters = reads.map(({ getPostViewerInputStats }) => Object(getPostViewerInputStats).input.responseFilter)
  expect(new Set(filters), 'as JSON text, whoever asks').toEqual(new Set(['"Attending"', '0']))
})
