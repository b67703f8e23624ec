import { expect, test, vi } from 'vitest'
import { deliverUnsavedWork, keepUnsavedWork } from './unsavedWork'

test('a sign-out waits for all that is unsaved, failures included, but not for ever', async () => {
  vi.useFakeTimers()
  const done = vi.fn()
  let resolve = () => {}
  const promise = new Promise<void>((done) => {
    resolve = done
  })
  const ends = [
    keepUnsavedWork({ deliver: () => promise }),
    keepUnsavedWork({
      deliver: () => {
        throw new Error('offline')
      },
    }),
  ]
  void deliverUnsavedWork().then(done)
  await vi.advanceTimersByTimeAsync(100)
  expect(done).not.toHaveBeenCalled()
  resolve()
  await vi.advanceTimersByTimeAsync(0)
  expect(done).toHaveBeenCalled()

  for (const end of ends) end()
  const hanging = vi.fn(() => new Promise(() => {}))
  keepUnsavedWork({ deliver: hanging })
  const slow = deliverUnsavedWork()
  await vi.advanceTimersByTimeAsync(10_000)
  await slow
  expect(hanging).toHaveBeenCalledOnce()
})
