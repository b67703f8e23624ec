import { settleDoubtsBy } from 'kits/session-native/doubtedSession'
import { getPreviewUrl } from 'kits/session-native/getPreviewUrl'
import type { MediaFile } from 'kits/session-native/nativeShell'
import { beforeEach, expect, test, vi } from 'vitest'
import { CONFIG } from '~/config/config'
import { getRestClient } from './getRestClient'
import { uploadFile } from './uploadFile'

type Sent = { method: string; headers: Record<string, string>; body: unknown }
const requests = vi.fn<(address: string, sent: Sent) => Promise<Response>>()

beforeEach(() => {
  requests.mockReset().mockImplementation(async () => Response.json({ ok: true }))
  vi.stubGlobal('fetch', requests)
  localStorage.setItem('main_domain', 'https://acme.example')
  localStorage.setItem('session_key', 'session')
  localStorage.setItem('shared_key', 'shared')
  window.VEXLO = { ...window.VEXLO, appSettings: { domain_name: 'intranet.acme.example' } }
})

/** The headers as they travel: values of names that differ by case alone are joined. */
const headersOf = (call: number) => Object.fromEntries(new Headers(requests.mock.calls[call]?.[1].headers))

test.each([
  ['', '/login.json', 'https://acme.example/login.json', true],
  ['HTTPS://ACME.example', '/login.json', 'HTTPS://ACME.example/login.json', true],
  ['', 'https://intranet.acme.example/x.json', 'https://intranet.acme.example/x.json', true],
  ['', `${CONFIG.loginPluginUrl}/public_user_create.json`, `${CONFIG.loginPluginUrl}/public_user_create.json`, true],
  ['', 'http://acme.example/x.json', 'http://acme.example/x.json', false],
  ['', 'https://other.example/?https://acme.example/', 'https://other.example/?https://acme.example/', false],
  ['', '.other.example/x.json', 'https://acme.example.other.example/x.json', false],
  ['', '@other.example/x.json', 'https://acme.example@other.example/x.json', false],
])('a client for "%s" sends %s to %s, the session keys: %s', async (base, path, address, withKeys) => {
  await getRestClient(base).get(path)
  expect(requests.mock.calls[0]?.[0]).toBe(address)
  expect(headersOf(0)).toEqual({
    vv: '4',
    'x-brevanto-native': 'yes',
    'x-requested-with': 'XMLHttpRequest',
    ...(withKeys && { 'x-vexlo-session-key': 'session', 'x-vexlo-shared-key': 'shared' }),
  })
})

test('a client keeps the session it was made in, and marks the phone shell once', async () => {
  localStorage.removeItem('session_key')
  window.nativeShell = {}
  const client = getRestClient()
  localStorage.setItem('session_key', 'later')
  await client.get('/login.json')
  expect(headersOf(0)).toEqual({ vv: '4', 'x-brevanto-native': 'yes', 'x-requested-with': 'XMLHttpRequest' })
})

test('a picked file travels as the only part of a form', async () => {
  const file = new File(['text'], 'a.txt')
  expect(await uploadFile({ file, uploadRelativePath: '/loops/5.json?x=1', fileKey: 'photo' })).toEqual({ ok: true })
  const [address, { method, body, headers }] = requests.mock.calls[0]!
  expect([method, address]).toEqual(['POST', 'https://acme.example/loops/5.json?x=1'])
  expect([...(body as FormData).keys()]).toEqual(['photo'])
  expect((body as FormData).get('photo')).toMatchObject({ name: 'a.txt' })
  expect(Object.keys(headers).map((name) => name.toLowerCase())).not.toContain('content-type')
  requests.mockImplementation(async () => Response.json({}, { status: 413 }))
  await expect(uploadFile({ file, uploadRelativePath: '/x', fileKey: 'photo' })).rejects.toMatchObject({ status: 413 })
})

test('after a 401 to uploads the server is asked once whether the session holds, and they fail with its answer', async () => {
  const ask = vi.fn(() => new Promise((_, refuse) => setTimeout(refuse)))
  const end = settleDoubtsBy(ask)
  vi.spyOn(console, 'error').mockReturnValue()
  requests.mockImplementation(async () => Response.json({}, { status: 401 }))
  window.nativeShell = { fileTransfer: { upload: () => Promise.reject({ code: 3, http_status: 401 }) } }
  const photo: MediaFile = { name: 'a.jpg', type: 'image/jpeg', fullPath: '/a.jpg' }
  const upload = (file: File | MediaFile) => uploadFile({ file, uploadRelativePath: '/x', fileKey: 'photo' })
  const [first, second, third] = await Promise.allSettled([new File([], 'a'), new File([], 'b'), photo].map(upload))
  expect([first, second]).toMatchObject([{ reason: { status: 401 } }, { reason: { status: 401 } }])
  expect(third).toMatchObject({ value: { error: { code: 3 } } })
  expect(ask).toHaveBeenCalledOnce()

  await expect(getRestClient().post('/login.json', { password: 'wrong' })).rejects.toMatchObject({ status: 401 })
  expect(ask).toHaveBeenCalledOnce()
  localStorage.removeItem('session_key')
  await upload(new File([], 'c')).catch(() => {})
  expect(ask, 'a visitor has no session').toHaveBeenCalledOnce()
  end()
})

test.each([
  ['its exception', { code: 3, exception: 'no route', body: 'secret' }, 'no route'],
  ['the failure itself without one', { code: 3 }, { code: 3 }],
])('a failed transfer of the phone shell gives %s', async (_, failure, error) => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  window.nativeShell = { fileTransfer: { upload: () => Promise.reject(failure) } }
  const file: MediaFile = { name: 'a.jpg', type: 'image/jpeg', fullPath: '/a.jpg' }
  expect(await uploadFile({ file, uploadRelativePath: '/x', fileKey: 'photo' })).toEqual({ error })
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/secret|session|shared/)
})

test.each([
  ['/storage/a.jpg', 'file:///storage/a.jpg'],
  ['file:///a.jpg', 'file:///a.jpg'],
])('a file on the device at %s is shown from %s', (fullPath, address) => {
  expect(getPreviewUrl({ name: 'a.jpg', type: 'image/jpeg', fullPath })).toBe(address)
})
