import { ServerError } from '@apollo/client'
import { HttpError } from 'kits/http/HttpError'
import { deleteCookies, setCookie } from 'kits/session-native/keyStore'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createRefusal } from '~/graphql/client/failurePhrase'
import { untilAnswered } from './untilAnswered'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  deleteCookies(['session_key'])
})

const lineFailure = new TypeError('Failed to fetch')
const refusedBy = (status: number, bodyText = '<html>') =>
  new ServerError('Response not successful', { response: new Response(null, { status }), bodyText })
const errors = (message: string) => JSON.stringify({ errors: [{ message }] })
const words = errors('Not now')

test('who signs in next asks nothing for the member before', async () => {
  const ask = vi.fn().mockRejectedValue(lineFailure)
  const asked = expect(untilAnswered(ask)).rejects.toThrow()
  await vi.advanceTimersByTimeAsync(3000)
  const count = ask.mock.calls.length
  expect(count).toBeGreaterThan(1)
  setCookie('session_key', 'another')
  await vi.advanceTimersByTimeAsync(20_000)
  await asked
  expect(ask).toHaveBeenCalledTimes(count)
})

test.each([
  ['an answer that lacks what was asked for', createRefusal()],
  ['a page of a proxy', refusedBy(403)],
  ['a refusal in words', refusedBy(500, words)],
])('%s is an answer, too', async (_, failure) => {
  const ask = vi.fn().mockRejectedValue(failure)
  await expect(untilAnswered(ask)).rejects.toThrow()
  expect(ask).toHaveBeenCalledOnce()
})

test.each([
  ['without a line', lineFailure, 6, 12],
  ['by a server in trouble', refusedBy(502), 2, 4],
  ['by one whose database is away', refusedBy(500, errors('Internal server error')), 2, 4],
  ['by one that has too much to do', refusedBy(429, words), 2, 4],
  ['by a network that wants a sign-in of its own', refusedBy(200, '{}'), 2, 4],
  ['by a proxy that leads elsewhere', new HttpError('The server redirects'), 2, 4],
])('%s a read is repeated, ever more rarely', async (_, failure, least, most) => {
  const ask = vi.fn().mockRejectedValue(failure)
  const asked = untilAnswered(ask)
  await vi.advanceTimersByTimeAsync(240_000)
  ask.mockClear()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(ask.mock.calls.length).toBeGreaterThanOrEqual(least)
  expect(ask.mock.calls.length).toBeLessThanOrEqual(most)
  ask.mockResolvedValue('there')
  await vi.advanceTimersByTimeAsync(30_000)
  expect(await asked).toBe('there')
})
