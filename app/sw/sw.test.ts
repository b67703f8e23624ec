import 'fake-indexeddb/auto'
import { beforeEach, expect, test, vi } from 'vitest'
import { router } from './router'
import { clearStore } from './store'

const messages: unknown[] = []
/** What the tenant's server answers now. */
let answer: () => Response

const settings = (app_name: string) => () => Response.json({ app_settings: { app_name } })

Object.assign(indexedDB, { databases: undefined }) // as in older versions of Firefox

beforeEach(async () => {
  await clearStore()
  messages.length = 0
  vi.spyOn(console, 'log').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
  vi.stubGlobal(
    'fetch',
    vi.fn(async () => answer()),
  )
  const page = (name: string) => ({ postMessage: (data: object) => messages.push({ name, ...data }) })
  vi.stubGlobal('clients', { matchAll: async () => [page('first'), page('second')] })
})

/** The page's request through the worker; nothing when the worker leaves it to the network. */
async function request(path: string, init?: RequestInit) {
  const background: Promise<unknown>[] = []
  let response: Promise<Response> | undefined
  router.handle({
    request: new Request(`https://acme.example${path}`, init),
    respondWith: (given) => {
      response = given
    },
    waitUntil: (work) => void background.push(work),
  })
  const body = await (await response)?.json()
  await Promise.all(background)
  return body?.app_settings.app_name
}
const member = { headers: { 'x-vexlo-session-key': 'a', 'x-vexlo-shared-key': 'b' } }

test('the settings are answered from the store while a fresh copy replaces it, and the page hears of a change', async () => {
  answer = settings('Old')
  expect(await request('/app_settings.json')).toBe('Old')
  expect(await request('/app_settings.json')).toBe('Old')
  expect(messages).toEqual([])
  answer = settings('New')
  expect(await request('/app_settings.json')).toBe('Old')
  expect(messages).toEqual([{ name: 'first', type: 'APP_SETTINGS_CHANGED', appSettings: { app_name: 'New' } }])
  expect(await request('/app_settings.json')).toBe('New')
})

test('a member and a visitor never get each other’s answer', async () => {
  answer = settings('Visitor')
  await request('/app_settings.json')
  answer = settings('Member')
  expect(await request('/app_settings.json', member)).toBe('Member')
  answer = () => Response.error()
  expect(await request('/app_settings.json', member)).toBe('Member')
})

test('a copy is too old after an hour, or after the time that the request names', async () => {
  answer = settings('Old')
  await request('/app_settings.json')
  const stored = Date.now()
  answer = settings('New')
  const now = vi.spyOn(Date, 'now').mockReturnValue(stored + 61_000)
  expect(await request('/app_settings.json', { headers: { 'Cache-Control': 'max-age=60' } })).toBe('New')
  answer = settings('Newest')
  now.mockReturnValue(stored + 61_000 + 3_601_000)
  expect(await request('/app_settings.json')).toBe('Newest')
})

test('a failure of the server is passed on and not kept', async () => {
  answer = () => Response.json({ app_settings: { app_name: 'Broken' } }, { status: 503 })
  expect(await request('/app_settings.json')).toBe('Broken')
  answer = settings('Acme')
  expect(await request('/app_settings.json')).toBe('Acme')
  answer = () => {
    throw new TypeError('offline')
  }
  expect(await request('/app_settings.json')).toBe('Acme')
  await expect(request('/app_settings.json', member)).rejects.toThrow('offline')
})

test('other requests are left alone', async () => {
  answer = settings('Acme')
  await request('/app_settings.json?skipSW=true')
  await request('/other.json')
  await request('/app_settings.json', { method: 'POST' })
  await request('/graphql?op=GetUser', { method: 'POST', body: '{}' })
  expect(fetch).not.toHaveBeenCalled()
  await request('/app_settings.json?v=2')
  expect(fetch).toHaveBeenCalledOnce()
})
