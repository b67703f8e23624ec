import { CombinedGraphQLErrors } from '@apollo/client'
import { takeOverTab } from 'kits/session-native/hiddenPage'
import { unpackFor } from 'kits/session-native/luggage'
import { endStay } from 'kits/session-native/stay'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createSaveQueue } from './saveQueue'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** A text that is written, and a server whose answers the test gives. */
function write() {
  let [typed, local, stored, isDraft] = ['', '', '', true]
  const requests: { text: string; answer: (isTaken?: boolean, failure?: Error) => Promise<unknown> }[] = []
  const status = vi.fn()
  let stillDraft = true
  const queue = createSaveQueue({
    collect: () => {
      local = typed
    },
    hasChanges: () => local !== stored,
    hasToLook: () => false,
    isReady: () => isDraft,
    save: () =>
      new Promise<void>((resolve, reject) => {
        const text = local
        const answer = (isTaken = true, failure = new Error('refused')) => {
          if (isTaken) {
            stored = text
            resolve()
          } else reject(failure)
          return vi.advanceTimersByTimeAsync(0)
        }
        requests.push({ text, answer })
      }),
    getPause: () => 3000,
    onFailure: async () => {
      isDraft = stillDraft
    },
    onStatus: status,
  })
  return {
    queue,
    requests,
    status,
    sent: () => requests.map(({ text }) => text),
    /** `isReported`: the field has told of it already. */
    type(text: string, isReported = true) {
      typed = text
      if (!isReported) return
      local = text
      queue.request()
    },
    end: () => {
      stillDraft = false
    },
  }
}
const createRefusedAnswer = () => new CombinedGraphQLErrors({ errors: [{ message: 'This is too long' }] })
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

test('one request at a time, and the next as soon as the member has paused', async () => {
  const { type, sent, requests } = write()
  type('a')
  await pass(2999)
  type('ab')
  await pass(2999)
  expect(sent()).toEqual([])
  await pass(1)
  type('abc')
  await pass(9000)
  expect(sent()).toEqual(['ab'])
  await requests[0]!.answer()
  expect(sent()).toEqual(['ab', 'abc'])
  await requests[1]!.answer()
  await pass(60_000)
  expect(sent()).toEqual(['ab', 'abc'])
})

test('the last words of a page that goes wait for nothing, and if it comes back, they count', async () => {
  const { queue, type, sent, requests, status } = write()
  type('a')
  await pass(3000)
  type('a word', false)
  queue.flushAtLast()
  expect(sent()).toEqual(['a', 'a word'])
  await requests[1]!.answer()
  queue.flushAtLast()
  expect(sent()).toHaveLength(2)
  await requests[0]!.answer(false)
  expect(status).toHaveBeenLastCalledWith({ savingDraft: false })
})

test('what arrives while nobody sees the page is saved at once, behind the save under way', async () => {
  const { type, sent, requests } = write()
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  type('photo')
  await pass(0)
  type('two photos')
  await pass(0)
  expect(sent()).toEqual(['photo'])
  await requests[0]!.answer()
  expect(sent()).toEqual(['photo', 'two photos'])
})

test('the copy of a hidden page is renewed between two saves', async () => {
  unpackFor(1, () => '/')
  takeOverTab()
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  const { type, requests } = write()
  const sentByThen: number[] = []
  const endWork = keepUnsavedWork({ pack: () => void sentByThen.push(requests.length) })
  type('a')
  await pass(0)
  type('ab')
  await pass(0)
  await requests[0]!.answer()
  expect([sentByThen, requests.length]).toEqual([[1], 2])
  endWork()
})

test('a failed save is repeated with growing pauses until it arrives', async () => {
  const { type, sent, requests, status } = write()
  type('a')
  await pass(3000)
  await requests[0]!.answer(false)
  expect(status).toHaveBeenLastCalledWith({ savingDraft: false, errorSaving: new Error('refused') })
  type('ab')
  await pass(5000)
  expect(sent()).toEqual(['a', 'ab'])
  await requests[1]!.answer(false)
  await pass(5000)
  await requests[2]!.answer()
  await pass(60_000)
  expect(sent()).toEqual(['a', 'ab', 'ab'])
})

test('what the server refuses is sent again ever more rarely, and at once after a pause when it has changed', async () => {
  const { type, sent, requests } = write()
  type('a')
  await pass(3000)
  const refuse = () => requests.at(-1)!.answer(false, createRefusedAnswer())
  for (let seconds = 0; seconds < 3600; seconds++) {
    await refuse()
    await pass(1000)
  }
  const tries = sent().length
  for (let seconds = 0; seconds < 3600; seconds++) {
    await refuse()
    await pass(1000)
  }
  expect(sent().length - tries).toBeLessThan(26) // a pause takes 2.5 to 5 minutes by then
  type('ab')
  await pass(3000)
  expect(sent().at(-1)).toBe('ab')
})

test('flushing takes what fields hold back, after the save under way, and tells whether all has arrived', async () => {
  const { type, queue, sent, requests } = write()
  type('a')
  await pass(3000)
  type('ab', false)
  const flushed = queue.flush()
  await pass(0)
  expect(sent()).toEqual(['a'])
  await requests[0]!.answer()
  type('abc', false) // on, while the last words are under way
  await requests[1]!.answer()
  expect(sent()).toEqual(['a', 'ab', 'abc'])
  await requests[2]!.answer()
  expect(await flushed).toBe(true)

  type('abcd', false)
  const refused = queue.flush()
  await pass(0)
  await requests[3]!.answer(false)
  expect(await refused).toBe(false)
  await pass(5000)
  expect(sent(), 'goes on trying').toHaveLength(5)
})

test('nothing is saved beside a publishing, or once the post is no draft any more', async () => {
  const { type, queue, sent, requests, end } = write()
  type('a')
  await pass(3000)
  type('ab', false)
  const publish = vi.fn(async () => type('abc'))
  const published = queue.alone(publish)
  await pass(5000)
  expect(publish).not.toHaveBeenCalled()
  await requests[0]!.answer()
  await published
  await pass(2999)
  expect(sent()).toEqual(['a'])
  await pass(1)
  expect(sent()).toEqual(['a', 'abc'])

  end() // somebody has published it meanwhile
  await requests[1]!.answer(false)
  type('abcd')
  await pass(60_000)
  expect([sent().length, queue.isStopped, await queue.flush()]).toEqual([2, false, false])
})

test('who flushes lets that go first which has to be alone', async () => {
  const { type, queue, requests } = write()
  type('a')
  await pass(3000)
  type('ab', false)
  void queue.flush()
  let sentBefore = 0
  void queue.alone(async () => {
    sentBefore = requests.length
  })
  await requests[0]!.answer()
  expect([sentBefore, requests.length]).toEqual([1, 2])
})

test('who flushes during a publishing waits for its end, and has nothing to save after a good one', async () => {
  for (const isPublished of [true, false]) {
    const { type, queue, sent, requests } = write()
    type('a')
    let end = () => {}
    const published = queue.alone(async () => {
      await new Promise<void>((resolve) => {
        end = resolve
      })
      if (isPublished) queue.stop()
    })
    const onFlush = vi.fn()
    void queue.flush().then(onFlush)
    await pass(60_000)
    expect([sent(), onFlush.mock.calls, queue.isBusy]).toEqual([[], [], true])
    end()
    await published
    await pass(0)
    expect(queue.isBusy).toBe(false)
    if (!isPublished) await requests[0]!.answer()
    expect([sent(), onFlush.mock.calls]).toEqual([isPublished ? [] : ['a'], [[true]]])
    await pass(60_000)
    expect(sent()).toEqual(isPublished ? [] : ['a'])
  }
})

test('who types without a pause is saved all the same', async () => {
  const { type, sent, requests } = write()
  for (let letters = 1; letters <= 12; letters++) {
    type('a'.repeat(letters))
    await pass(1000)
  }
  expect(sent()).toEqual(['a'.repeat(10)])
  await requests[0]!.answer()
})

test('what waits for the next sign-in isn’t sent beside that', async () => {
  unpackFor(1, () => '/')
  const { type, queue, sent, requests } = write()
  type('a')
  await pass(3000)
  await requests[0]!.answer(false)
  endStay('over')
  await pass(60_000)
  await queue.flush()
  queue.flushAtLast()
  const send = vi.fn()
  await expect(queue.begin(send)).rejects.toThrow()
  expect(send).not.toHaveBeenCalled()
  expect(sent()).toEqual(['a'])
})

test('what was to be published after a save that has outlasted its member’s stay isn’t, by whoever signs in next', async () => {
  unpackFor(1, () => '/')
  const { type, queue, requests } = write()
  type('a')
  await pass(3000)
  const publish = vi.fn()
  const outcome = expect(queue.alone(publish)).rejects.toThrow()
  endStay('over')
  await requests[0]!.answer()
  await outcome
  expect(publish).not.toHaveBeenCalled()
})
