import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useSendChatAttachment } from './useSendChatAttachment'

test('a file goes to its chat, and a refused one is told', async () => {
  const fetch = vi.spyOn(globalThis, 'fetch')
  const { result } = renderHook(() => useSendChatAttachment({ roomId: 5 }))
  const send = () => act(() => result.current.sendAttachment(new File(['a'], 'a.txt')))

  fetch.mockResolvedValueOnce(Response.json({ error: 'Too big' }))
  await send()
  expect(result.current).toMatchObject({ loading: false, error: 'Too big' })
  fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  await send()
  expect(result.current).toMatchObject({ loading: false, error: { message: 'Failed to fetch' } })
  fetch.mockResolvedValueOnce(Response.json({}))
  await send()
  expect(result.current).toMatchObject({ loading: false, error: null })

  const addresses = fetch.mock.calls.map(([address]) => `${address}`)
  expect(addresses.filter((address) => /\/atoms\/5\/chat\.json\?uuid=[\da-f-]{36}$/.test(address))).toHaveLength(3)
  expect(new Set(addresses).size).toBe(3)
  expect(fetch.mock.calls[0]![1]?.body).toSatisfy((form: FormData) => (form.get('atom') as File).name === 'a.txt')
})
