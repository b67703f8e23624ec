import { act, waitFor } from '@testing-library/react'
import { addChatMessage } from 'tenant/src/resolvers/chat/chats'
import { loseAnswer } from 'tests/loseAnswer'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { chatUploads } from '../chatUploads'
import { useSendChatAttachment } from './useSendChatAttachment'

const CHAT = 101

function open() {
  const fetch = vi.spyOn(globalThis, 'fetch')
  const { latest, tenant } = renderHookWithTenant(() => useSendChatAttachment({ roomId: CHAT }))
  return { fetch, latest, tenant, send: () => act(() => latest().sendAttachment(new File(['a'], 'a.txt'))) }
}

test('a file goes to its chat, and a refused one is told', async () => {
  const { fetch, latest, send } = open()
  fetch.mockResolvedValueOnce(Response.json({ error: 'Too big' }))
  await send()
  expect(latest()).toMatchObject({ loading: false, error: 'Too big' })
  fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  await send()
  expect(latest()).toMatchObject({ loading: false, error: { message: 'Failed to fetch' } })
  fetch.mockResolvedValueOnce(Response.json({}))
  await send()
  expect(latest()).toMatchObject({ loading: false, error: null })

  const addresses = fetch.mock.calls.map(([address]) => `${address}`)
  expect(addresses.filter((address) => /\/atoms\/101\/chat\.json\?uuid=[\da-f-]{36}$/.test(address))).toHaveLength(3)
  expect(new Set(addresses).size).toBe(3)
  expect(fetch.mock.calls[0]![1]?.body).toSatisfy((form: FormData) => (form.get('atom') as File).name === 'a.txt')
})

test('a file that has arrived has not failed, however long the line stays down after it', async () => {
  const { fetch, latest, tenant, send } = open()
  fetch.mockImplementationOnce(async (address) => {
    const uuid = new URL(`${address}`, location.href).searchParams.get('uuid')!
    addChatMessage(tenant, tenant.data.chats.find(({ id }) => id === CHAT)!, { userId: 1, uuid })
    throw new TypeError('Failed to fetch')
  })
  loseAnswer(tenant, 'GetChatMessages')
  const sent = send()
  await waitFor(() => expect(chatUploads.get().files).toHaveLength(1))
  await sent
  expect(latest()).toMatchObject({ loading: false, error: null })
  expect(chatUploads.get().files).toEqual([])
})
