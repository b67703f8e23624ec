/*
 * Checks how picked files travel from upload to list, with `uploadFile` replaced so that each
 * request waits in `requests` until `answer` ends it. That lets a test choose the order in which
 * files arrive. `open` creates the store and keeps plain arrays of ids as lists, filled by
 * `receiveFileItems` through the real `insertAfter`. A list has to be registered by `receive`
 * before its files count as pending or are handed over.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import * as uploads from '~/_helpers/uploadFile'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { insertAfter } from '../fieldTypes/FileAttachments/fileLists'
import { createInFlightAttachments } from './createInFlightAttachments'
import { waitForUploads } from './waitForUploads'

type End = (answer: { attachment?: Partial<Attachment> }) => void
const requests: { name: string; end: End }[] = []
beforeEach(() => {
  requests.length = 0
  vi.spyOn(uploads, 'uploadFile').mockImplementation(
    ({ file }) => new Promise((end) => requests.push({ name: `${file.name}`, end })),
  )
})

/** Ends the newest request for the file; without an id it fails. */
async function answer(name: string, id?: number) {
  // A retry adds a second request under the same name, hence the search from the end.
  requests.findLast((request) => request.name === name)!.end(id ? { attachment: { id } } : {})
  // The timeout lets the promise callbacks of the upload run, so the store is up to date when the
  // test goes on.
  await new Promise((done) => setTimeout(done))
}
const picked = (name: string, fieldName?: string) => ({ id: name, file: new File([], name), fieldName })

/** A post in whose lists the ids of files stand. */
function open(lists: Record<string, number[]> = {}) {
  const tell = vi.fn()
  const store = createInFlightAttachments(tell)
  const receive = (fieldName?: string) =>
    store.get().receiveFileItems(fieldName, (file, { after }) => {
      const entries = (lists[`${fieldName}`] ?? []).map((id) => ({ id }))
      lists[`${fieldName}`] = insertAfter(entries, { id: file.id }, after).map(({ id }) => id)
    })
  // Spreading copies the state as it is now. The methods stay usable, but `pendingFileItems` and
  // `hasPendingFileUploads` have to be read through `get()`.
  return { ...store.get(), get: store.get, store, lists, receive, tell }
}

test('each list takes its files as they are stored, whatever becomes of the others', async () => {
  const { addPendingFileItems, get, receive, lists, tell } = open()
  receive('plans')
  receive()
  addPendingFileItems([picked('a', 'plans'), picked('b', 'plans')])
  addPendingFileItems([picked('c'), picked('d', 'plans'), { ...picked('image'), inline: true }])
  // File d was chosen behind b, and b behind a. As neither is stored, d goes to the front, giving
  // [4]. Then b goes in front of it, [2, 4], and at last a, [1, 2, 4].
  await answer('d', 4)
  await answer('c')
  expect(lists).toEqual({ plans: [4] })
  await answer('b', 2)
  await answer('a', 1)
  await answer('image', 5)
  expect(lists).toEqual({ plans: [1, 2, 4] })
  expect(tell).toHaveBeenLastCalledWith(['c'])

  void get().pendingFileItems[0]!.upload.retry()
  // The second call must not send the file again: `requests` ends with a single further c.
  void get().pendingFileItems[0]!.upload.retry()
  await answer('c', 3)
  expect(lists).toEqual({ plans: [1, 2, 4], undefined: [3] })
  expect(tell).toHaveBeenLastCalledWith([])
  expect(requests.map(({ name }) => name)).toEqual(['a', 'b', 'c', 'd', 'image', 'c'])
})

// 1, 2 and 3 are chosen together where 8 and 9 stand, 4 later
const arrivals: { name: string; steps: (number | ((post: ReturnType<typeof open>) => void))[]; list: number[] }[] = [
  { name: 'the last comes first', steps: [3, 1, 2], list: [8, 9, 1, 2, 3] },
  { name: 'the one in the middle is missing', steps: [1, 3], list: [8, 9, 1, 3] },
  {
    name: 'more are chosen meanwhile',
    steps: [3, ({ addPendingFileItems }) => addPendingFileItems([picked('4', 'plans')], 3), 4, 2, 1],
    list: [8, 9, 1, 2, 3, 4],
  },
  {
    name: 'one is given up, and its late answer ignored',
    steps: [3, ({ removePendingFileItem }) => removePendingFileItem('1'), 1, 2],
    list: [8, 9, 2, 3],
  },
  { name: 'the list gets another order', steps: [1, ({ lists }) => (lists.plans = [1, 9, 8]), 2], list: [1, 2, 9, 8] },
  { name: 'the file before them goes', steps: [3, ({ lists }) => (lists.plans = [8, 3]), 1, 2], list: [8, 3, 1, 2] },
]
// For the first case: 3 looks back over 2 and 1, both on their way, to the stored 9, which gives
// [8, 9, 3]. Then 1 goes behind 9, and 2 from now on refers to the stored id 1, so it lands
// between 1 and 3.
test.each(arrivals)('a late file goes behind the one after which it was chosen: $name', async ({ steps, list }) => {
  const post = open({ plans: [8, 9] })
  post.receive('plans')
  post.addPendingFileItems([picked('1', 'plans'), picked('2', 'plans'), picked('3', 'plans')], 9)
  // A number answers the file of that name with the same number as its id; a function changes the
  // post between two answers.
  for (const step of steps) await (typeof step === 'number' ? answer(`${step}`, step) : step(post))
  expect(post.lists.plans).toEqual(list)
})

test('an inline image goes to its owner before anybody may publish', async () => {
  const { addPendingFileItems, tell, get } = open()
  // Runs inside the callback, where the image must still count as pending. If the item left first,
  // a post could go out without it.
  const onUploaded = vi.fn(() => expect(get().hasPendingFileUploads).toBe(true))
  addPendingFileItems([{ ...picked('image'), inline: true, onUploaded }])
  await answer('image', 2)
  expect(onUploaded).toHaveBeenCalledExactlyOnceWith({ id: 2 })
  expect(tell).toHaveBeenLastCalledWith([])
})

test('where nothing is to be sent, a picked file only shows, and keeps nobody waiting', () => {
  const tell = vi.fn()
  const store = createInFlightAttachments(tell, true)
  store.get().addPendingFileItems([picked('a', 'plans'), { ...picked('image'), inline: true }])
  // An upload that sends nothing never has data, so the list must not be given a file.
  store.get().receiveFileItems('plans', () => expect.fail())
  expect(store.get()).toMatchObject({ pendingFileItems: [{ id: 'a' }], hasPendingFileUploads: false })
  // Flattening the calls leaves only names. An empty result therefore means that each call brought
  // an empty list.
  expect(tell.mock.calls.flat(2)).toEqual([])
  expect(requests).toEqual([])
})

test('files of a field that is not shown keep nobody waiting, and join it when it comes back', async () => {
  const { addPendingFileItems, receive, lists, get } = open()
  const end = receive('plans')
  addPendingFileItems([picked('a', 'plans')])
  // Once the list is gone, a stays in `pendingFileItems` without counting. Its answer finds no
  // taker, and the next `receive` hands the stored file over at once.
  end()
  expect(get().hasPendingFileUploads).toBe(false)
  await answer('a', 1)
  receive('plans')
  expect(lists).toEqual({ plans: [1] })
  expect(get().pendingFileItems).toEqual([])
})

test('a form waits for all files, and hears of one that has failed', async () => {
  const { store, addPendingFileItems, receive, lists, get } = open()
  receive()
  addPendingFileItems([picked('a')])
  const first = waitForUploads(store).then(() => lists.undefined)
  // Added after the wait began, and still waited for: the promise resolves with both files in the
  // list.
  addPendingFileItems([picked('b')])
  await answer('a', 1)
  await answer('b', 2)
  expect(await first).toEqual([1, 2])

  addPendingFileItems([picked('c')], 2)
  // The expectation is attached before the failure comes, as the rejection would otherwise have no
  // handler when it happens.
  const second = expect(waitForUploads(store)).rejects.toMatchObject({ id: 'file_upload_error' })
  await answer('c')
  await second
  // The retry comes before the next wait, since `waitForUploads` rejects at once while an error
  // stands.
  void get().pendingFileItems[0]!.upload.retry()
  const third = waitForUploads(store)
  await answer('c', 3)
  await third
  expect(lists.undefined).toEqual([1, 2, 3])
})
