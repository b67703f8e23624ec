import type { ApolloClient } from '@apollo/client'
import { deleteCookies, setCookie } from 'kits/session-native/keyStore'
import { outcomeOf } from 'kits/toasts/retraction'
import { expect, onTestFinished, test, vi } from 'vitest'
import { createRefusal } from '~/graphql/client/failurePhrase'
import { changeOnce, sendUnlessDone } from './changeOnce'

test('a change whose answer got lost is finished once, also where its member tries again before the client looks', async () => {
  const client = {} as ApolloClient
  const unreachable = new TypeError('Failed to fetch')
  const send = vi.fn().mockRejectedValue(unreachable)
  let isReachable = false
  const isDone = async () => isReachable || Promise.reject(unreachable)
  const finish = vi.fn()
  const attempt = () => changeOnce(client, 'the same', send, isDone, finish)
  const failure = await attempt().catch((reason: unknown) => reason)
  isReachable = true
  await attempt()
  expect(await outcomeOf(failure)).toBe(true)
  expect([send, finish].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
})

test('a change that had not arrived is finished once, though the first try finds it before the second one is answered', async () => {
  const client = {} as ApolloClient
  const unreachable = new TypeError('Failed to fetch')
  let state: 'unreachable' | 'missing' | 'done' = 'unreachable'
  const isDone = async () => (state === 'unreachable' ? Promise.reject(unreachable) : state === 'done')
  const finish = vi.fn()
  const attempt = (send: () => Promise<unknown>) => changeOnce(client, 'the same', send, isDone, finish)
  const failure = await attempt(() => Promise.reject(unreachable)).catch((reason: unknown) => reason)
  state = 'missing'
  await attempt(async () => {
    state = 'done'
    await outcomeOf(failure)
  })
  expect(finish).toHaveBeenCalledOnce()
})

test.each([
  ['done', undefined],
  ['lost', new TypeError('Failed to fetch')],
  ['refused', createRefusal()],
])('who signs in next neither asks nor finishes anything for a change that is %s then', async (_, reason) => {
  onTestFinished(() => deleteCookies(['session_key']))
  const send = async () => {
    setCookie('session_key', 'another')
    if (reason) throw reason
  }
  const isDone = vi.fn().mockResolvedValue(true)
  const finish = vi.fn()
  const change = changeOnce({} as ApolloClient, 'the same', () => sendUnlessDone(send, isDone), isDone, finish)
  await expect(change).rejects.toThrow()
  expect([isDone, finish].map(({ mock }) => mock.calls.length)).toEqual([0, 0])
})
