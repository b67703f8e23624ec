import { deleteCookies, setCookie } from 'kits/session-native/keyStore'
import { expect, onTestFinished, test, vi } from 'vitest'
import { createRefusal } from '~/graphql/client/failurePhrase'
import { untilAnswered } from './untilAnswered'

test('who signs in next asks nothing for the member before', async () => {
  vi.useFakeTimers()
  onTestFinished(() => {
    vi.useRealTimers()
    deleteCookies(['session_key'])
  })
  const ask = vi.fn().mockRejectedValue(new TypeError('Failed to fetch'))
  const asked = expect(untilAnswered(ask)).rejects.toThrow()
  await vi.advanceTimersByTimeAsync(3000)
  const count = ask.mock.calls.length
  expect(count).toBeGreaterThan(1)
  setCookie('session_key', 'another')
  await vi.advanceTimersByTimeAsync(20_000)
  await asked
  expect(ask).toHaveBeenCalledTimes(count)
})

test('an answer that lacks what was asked for is an answer, too', async () => {
  const ask = vi.fn().mockRejectedValue(createRefusal())
  await expect(untilAnswered(ask)).rejects.toThrow()
  expect(ask).toHaveBeenCalledOnce()
})
