/*
 * Checks how long `fetchAnswer` waits for a request with `keepalive` once the page is back. A
 * stubbed `fetch` stays open until the test answers it, and `pageshow` events play the return of
 * the page.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isLineLost } from './failurePhrase'
import { fetchAnswer } from './fetchAnswer'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * Browsers set `persisted` when they bring a page back from their cache, not on an ordinary load.
 */
const show = (persisted: boolean) =>
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted } as Partial<PageTransitionEvent>))

test('what a page has sent as it went counts as lost soon after the browser has brought it back', async () => {
  let answer = (_: Response) => {}
  vi.stubGlobal('fetch', () => new Promise<Response>((done) => (answer = done)))
  const send = () => {
    const outcome = vi.fn()
    fetchAnswer('https://acme.example/graphql', { method: 'POST', keepalive: true }).then(
      ({ status }) => outcome(status),
      (failure) => outcome(isLineLost(failure) ? 'lost' : failure),
    )
    return outcome
  }
  const first = send()
  // An ordinary load starts no countdown: a minute later the request is still open.
  show(false)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(first).not.toHaveBeenCalled()
  show(true)
  await vi.advanceTimersByTimeAsync(1000)
  expect(first.mock.calls).toEqual([['lost']])

  const second = send()
  show(true)
  // Half a second after the return the request isn't given up yet, so the answer counts, and the
  // rest of the wait changes nothing.
  await vi.advanceTimersByTimeAsync(500)
  answer(new Response('{}')) // kept for the page
  await vi.advanceTimersByTimeAsync(1000)
  expect(second.mock.calls).toEqual([[200]])
})
