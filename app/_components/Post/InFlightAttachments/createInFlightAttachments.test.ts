import { beforeEach, expect, test, vi } from 'vitest'
import * as uploads from '~/_helpers/uploadFile'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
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
  requests.findLast((request) => request.name === name)!.end(id ? { attachment: { id } } : {})
  await new Promise((done) => setTimeout(done))
}
const picked = (name: string, fieldName?: string) => ({ id: name, file: new File([], name), fieldName })

function open() {
  const tell = vi.fn()
  const store = createInFlightAttachments(tell)
  const taken: Record<string, number[]> = {}
  const receive = (fieldName?: string) =>
    store.get().receiveFileItems(fieldName, (files) => {
      taken[String(fieldName)] = [...(taken[String(fieldName)] ?? []), ...files.map(({ id }) => id)]
    })
  return { ...store.get(), get: store.get, store, taken, receive, tell }
}

test('each list gets its own files in the order of their adding, once all are stored', async () => {
  const { addPendingFileItems, get, receive, taken, tell } = open()
  receive('plans')
  receive()
  addPendingFileItems([picked('a', 'plans'), picked('b', 'plans')])
  addPendingFileItems([picked('c'), picked('d', 'plans')])
  await answer('d', 4)
  await answer('b', 2)
  await answer('c')
  await answer('a', 1)
  expect(taken).toEqual({})
  expect(tell).toHaveBeenLastCalledWith(true)

  void get().pendingFileItems[2]!.upload.retry()
  void get().pendingFileItems[2]!.upload.retry()
  await answer('c', 3)
  expect(taken).toEqual({ plans: [1, 2, 4], undefined: [3] })
  expect(tell).toHaveBeenLastCalledWith(false)
  expect(requests.map(({ name }) => name)).toEqual(['a', 'b', 'c', 'd', 'c'])
})

test('without a failed file the others go on, and its late answer is ignored', async () => {
  const { addPendingFileItems, removePendingFileItem, get, receive, taken } = open()
  receive()
  addPendingFileItems([picked('a'), picked('b')])
  await answer('b', 2)
  removePendingFileItem('a')
  await answer('a', 1)
  expect(taken).toEqual({ undefined: [2] })
  expect(get().pendingFileItems).toEqual([])
})

test('an inline image goes to its owner before anybody may publish', async () => {
  const { addPendingFileItems, receive, taken, tell, get } = open()
  receive()
  const onUploaded = vi.fn(() => expect(get().hasPendingFileUploads).toBe(true))
  addPendingFileItems([{ ...picked('image'), inline: true, onUploaded }, picked('a')])
  await answer('a', 1)
  expect(taken).toEqual({})
  await answer('image', 2)
  expect(onUploaded).toHaveBeenCalledExactlyOnceWith({ id: 2 })
  expect(taken).toEqual({ undefined: [1] })
  expect(tell).toHaveBeenLastCalledWith(false)
})

test('where nothing is to be sent, a picked file only shows, and keeps nobody waiting', () => {
  const tell = vi.fn()
  const store = createInFlightAttachments(tell, true)
  store.get().addPendingFileItems([picked('a', 'plans'), { ...picked('image'), inline: true }])
  store.get().receiveFileItems('plans', () => expect.fail())
  expect(store.get()).toMatchObject({ pendingFileItems: [{ id: 'a' }], hasPendingFileUploads: false })
  expect(tell).not.toHaveBeenCalledWith(true)
  expect(requests).toEqual([])
})

test('files of a field that is not shown keep nobody waiting, and join it when it comes back', async () => {
  const { addPendingFileItems, receive, taken, get } = open()
  const end = receive('plans')
  addPendingFileItems([picked('a', 'plans')])
  end()
  expect(get().hasPendingFileUploads).toBe(false)
  await answer('a', 1)
  receive('plans')
  expect(taken).toEqual({ plans: [1] })
  expect(get().pendingFileItems).toEqual([])
})

test('a form waits for all files, and hears of one that has failed', async () => {
  const { store, addPendingFileItems, receive, taken, get } = open()
  receive()
  addPendingFileItems([picked('a')])
  const first = waitForUploads(store).then(() => taken.undefined)
  addPendingFileItems([picked('b')])
  await answer('a', 1)
  await answer('b', 2)
  expect(await first).toEqual([1, 2])

  addPendingFileItems([picked('c')])
  const second = expect(waitForUploads(store)).rejects.toMatchObject({ id: 'file_upload_error' })
  await answer('c')
  await second
  void get().pendingFileItems[0]!.upload.retry()
  const third = waitForUploads(store)
  await answer('c', 3)
  await third
  expect(taken.undefined).toEqual([1, 2, 3])
})
