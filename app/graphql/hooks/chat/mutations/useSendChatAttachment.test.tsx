/*
 * Checks what `useSendChatAttachment` says in `loading` and `error` when a file is refused, can't
 * be read, or arrives while its answer is lost. `open` draws the hook with a tenant and spies on
 * `fetch`, so each test queues the answers that uploads get. Looks for an uploaded message go
 * through the tenant instead, which is why the calls of `fetch` count uploads alone. Photos of a
 * phone take a third way, through `window.nativeShell`.
 */
import { ServerError } from '@apollo/client'
import { act, waitFor } from '@testing-library/react'
import type { MediaFile } from 'kits/session-native/nativeShell'
import { addChatMessage } from 'tenant/src/resolvers/chat/chats'
import { loseAnswer } from 'tests/loseAnswer'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { inDoubt } from '~/graphql/client/failurePhrase'
import { chatUploads } from '../chatUploads'
import { useSendChatAttachment } from './useSendChatAttachment'

const CHAT = 101

const draw = (name = 'a.txt') => new File(['a'], name)

function open() {
  const fetch = vi.spyOn(globalThis, 'fetch')
  const { latest, tenant } = renderHookWithTenant(() => useSendChatAttachment({ roomId: CHAT }))
  // Without an argument each call draws a new file. The hook compares files by identity, so that
  // one gets a delivery of its own, though its name is the same.
  const send = (file: File | MediaFile = draw()) => act(() => latest().sendAttachment(file))
  return { fetch, latest, tenant, send }
}
const lineFailure = new TypeError('Failed to fetch')

test('a refused file is told, and only its member has it sent again, as the same one', async () => {
  const { fetch, latest, send } = open()
  const file = draw()
  fetch.mockResolvedValueOnce(Response.json({ error: 'Too big' }))
  await send(file)
  expect(latest()).toMatchObject({ loading: false, error: 'Too big' })
  fetch.mockResolvedValueOnce(Response.json({}))
  // Two calls at once, but a single answer is queued: `runAlone` lets them share one upload, so
  // three addresses are counted below and not four.
  await act(() => Promise.all([latest().sendAttachment(file), latest().sendAttachment(file)]))
  expect(latest()).toMatchObject({ loading: false, error: null })
  fetch.mockResolvedValueOnce(Response.json({}))
  await send()

  const addresses = fetch.mock.calls.map(([address]) => `${address}`)
  expect(addresses.filter((address) => /\/atoms\/101\/chat\.json\?uuid=[\da-f-]{36}$/.test(address))).toHaveLength(3)
  // The first two uploads carry the same file and so the same `uuid`; the third carries a new
  // file.
  expect(addresses[1]).toBe(addresses[0])
  expect(addresses[2]).not.toBe(addresses[0])
  expect(fetch.mock.calls[0]![1]?.body).toSatisfy((form: FormData) => (form.get('atom') as File).name === 'a.txt')
})

test('a file that never gets through is sent a few times, and one that can’t be read any more only once', async () => {
  vi.useFakeTimers()
  const { fetch, latest } = open()
  const sendInVain = async (file: File) => {
    await act(async () => {
      // Not awaited before the clock moves: the pauses between tries run on fake timers, and the
      // promise would never settle.
      const sent = latest().sendAttachment(file)
      await vi.advanceTimersByTimeAsync(60_000)
      await sent
    })
    expect(latest()).toMatchObject({ loading: false, error: { message: lineFailure.message } })
  }
  fetch.mockRejectedValue(lineFailure)
  await sendInVain(draw())
  // The first try and three more, all to one address and so under one `uuid`.
  expect(fetch).toHaveBeenCalledTimes(4)
  expect(new Set(fetch.mock.calls.map(([address]) => address)).size).toBe(1)

  const moved = draw()
  // Stands for a file that was moved or deleted after it had been picked: the record is there, but
  // its bytes can't be read.
  vi.spyOn(moved, 'slice').mockReturnValue({ arrayBuffer: () => Promise.reject(new Error('NotReadable')) } as never)
  await sendInVain(moved)
  // Four uploads from before and one for this file, which isn't tried again although the line
  // failure is the same.
  expect(fetch).toHaveBeenCalledTimes(5)
})

test('of a phone’s photo, only a broken transfer is made up for', async () => {
  const { latest, send } = open()
  vi.spyOn(console, 'error').mockReturnValue()
  const photo: MediaFile = { name: 'a.jpg', type: 'image/jpeg', fullPath: '/a.jpg' }
  const upload = vi.fn(async () => '{}')
  window.nativeShell = { fileTransfer: { upload } }
  // Without an HTTP status this failure is made up for by a second transfer. The same code with
  // status 413, or code 1, is told at once.
  upload.mockRejectedValueOnce({ code: 3, exception: 'no route' })
  await send(photo)
  expect(latest()).toMatchObject({ loading: false, error: null })
  expect(upload).toHaveBeenCalledTimes(2)
  for (const refusal of [{ code: 3, http_status: 413 }, { code: 1 }]) {
    upload.mockRejectedValueOnce(refusal)
    // A copy is another file to the hook, so each refusal meets a new delivery.
    await send({ ...photo })
    expect(latest()).toMatchObject({ loading: false, error: refusal })
  }
  upload.mockResolvedValueOnce('{"error":"Too big"}')
  await send({ ...photo })
  expect(latest()).toMatchObject({ loading: false, error: 'Too big' })
  // Two transfers for the broken one, one for each of the two refusals, and one for the answer
  // that holds an error: 2 + 2 + 1.
  expect(upload).toHaveBeenCalledTimes(5)
})

/** The server takes the next file, and its answer gets lost. */
function loseAnswerToFile({ fetch, tenant }: Pick<ReturnType<typeof open>, 'fetch' | 'tenant'>) {
  fetch.mockImplementationOnce(async (address) => {
    const uuid = new URL(`${address}`, location.href).searchParams.get('uuid')!
    // The message is stored under the `uuid` of the request before the failure is thrown, so a
    // later look can find it.
    addChatMessage(tenant, tenant.data.chats.find(({ id }) => id === CHAT)!, { userId: 1, uuid })
    throw lineFailure
  })
}

test('where a proxy lets nobody look for a file, it is in doubt, and isn’t sent again once it is found', async () => {
  const { fetch, latest, tenant, send } = open()
  loseAnswerToFile({ fetch, tenant })
  const ofProxy = new ServerError('Forbidden', { response: new Response(null, { status: 403 }), bodyText: '<html>' })
  vi.spyOn(tenant, 'execute').mockRejectedValueOnce(ofProxy)
  const file = draw()
  await send(file)
  expect(latest()).toMatchObject({ loading: false, error: inDoubt })
  // The same file keeps its delivery and `uuid`, so this time the message is found and no second
  // upload is made.
  await send(file)
  expect(latest()).toMatchObject({ loading: false, error: null })
  expect(fetch).toHaveBeenCalledOnce()
})

test('a file that has arrived has not failed, however long the line stays down after it', async () => {
  const { fetch, latest, tenant, send } = open()
  loseAnswerToFile({ fetch, tenant })
  loseAnswer(tenant, 'GetChatMessages')
  const sent = send()
  // While it is open what has become of the file, it is held in `chatUploads`; once `sent` has
  // settled, it must be gone from there.
  await waitFor(() => expect(chatUploads.get().files).toHaveLength(1))
  await sent
  expect(latest()).toMatchObject({ loading: false, error: null })
  expect(chatUploads.get().files).toEqual([])
})
