import { installNativeShell } from 'tests/nativeShell'
import { expect, it, vi } from 'vitest'
import { endSession } from './deadSession'
import { clearSessionKeys, setCookie } from './keyStore'
import { isAboutToReload } from './nativeRecovery'
import type { FileTransfer } from './nativeShell'
import { prepareToClearKeys } from './prepareToClearKeys'
import { getSessionHeaders } from './sessionHeaders'
import { uploadNativeFile } from './uploadNativeFile'

const stubReload = () => {
  const reload = vi.fn()
  vi.stubGlobal('location', { ...location, hostname: 'localhost', reload })
  return reload
}
const session = { main_domain: 'https://acme.example', session_key: 's', shared_key: 'k:acme.example' }

it('follows the stored keys', () => {
  expect(getSessionHeaders()).toEqual({ vv: '4' })
  setCookie('session_key', 'one')
  expect(getSessionHeaders()).toEqual({ vv: '4' })
  setCookie('shared_key', 'two')
  const signedIn = { vv: '4', 'x-vexlo-session-key': 'one', 'x-vexlo-shared-key': 'two' }
  expect(getSessionHeaders()).toEqual(signedIn)
  expect(JSON.parse(sessionStorage.getItem('_HEADERS') ?? '')).toEqual(signedIn)

  setCookie('session_key', 'three')
  expect(getSessionHeaders()['x-vexlo-session-key']).toBe('three')
  sessionStorage.setItem('_HEADERS', 'broken')
  expect(getSessionHeaders()['x-vexlo-session-key']).toBe('three')
  clearSessionKeys()
  expect(getSessionHeaders()).toEqual({ vv: '4' })
})

it('a late sign-out leaves the session alone that has begun in its tab since', () => {
  for (const key of ['session_key', 'shared_key']) setCookie(key, 'old')
  const clearKeys = prepareToClearKeys({ isForAll: true })
  for (const key of ['session_key', 'shared_key']) setCookie(key, 'new')
  expect([clearKeys(), getSessionHeaders()['x-vexlo-session-key']]).toEqual(['here', 'new'])
})

it('starts again with the session that only the phone shell still holds', async () => {
  const reload = stubReload()
  installNativeShell({ keys: { ...session } })
  expect(getSessionHeaders()).toEqual({ vv: '4', 'x-brevanto-native': 'yes' })
  getSessionHeaders()
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce())
  expect({ ...localStorage }).toEqual(session)
  expect(getSessionHeaders()['x-vexlo-session-key']).toBe('s')
})

it.each([
  ['no tenant is known', { session_key: 's', shared_key: 'k' }, () => {}],
  ['the member signs out meanwhile', session, clearSessionKeys],
])('does not start again when %s', async (_, keys, meanwhile) => {
  stubReload()
  installNativeShell({ keys: { ...keys }, delay: 2 })
  getSessionHeaders()
  meanwhile()
  expect(await isAboutToReload()).toBe(false)
})

it('uploads a file of the device with the session, and reports an answer that it cannot read', async () => {
  const { shell } = installNativeShell()
  const upload = vi.fn(async (_: FileTransfer) => '{"id":7}')
  shell.fileTransfer = { upload }
  localStorage.setItem('main_domain', 'https://acme.example')
  setCookie('session_key', 's')
  const file = { name: 'a.jpg', type: 'image/jpeg', fullPath: '/photos/a.jpg' }
  expect(await uploadNativeFile({ file, url: '/upload', fileKey: 'photo' })).toEqual({ id: 7 })
  expect(upload.mock.calls[0]?.[0]).toMatchObject({
    source: 'file:///photos/a.jpg',
    target: 'https://acme.example/upload',
    headers: { Vv: 4, 'X-Brevanto-Native': 'yes', 'x-vexlo-session-key': 's' },
  })

  vi.spyOn(console, 'error').mockImplementation(() => {})
  upload.mockResolvedValue('<html>')
  await expect(uploadNativeFile({ file, url: '/upload', fileKey: 'photo' })).rejects.toThrow("Can't parse response")

  endSession(() => {}) // the next file of several would go to whoever's session comes next
  upload.mockClear()
  await expect(uploadNativeFile({ file, url: '/upload', fileKey: 'photo' })).rejects.toThrow('The session has ended')
  expect(upload).not.toHaveBeenCalled()
})
