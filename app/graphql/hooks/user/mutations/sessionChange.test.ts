import { act } from '@testing-library/react'
import { setCookie } from 'kits/session-native/keyStore'
import { installNativeShell } from 'tests/nativeShell'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { useNativePushNotifications } from '~/mobile/useNativePushNotifications'
import { useSwitchUser } from './useSwitchUser'

test.each([
  ['/unregister/1/user_devices/1', 'lost'],
  ['/su/2/sessions/0.json', 'lost'],
  ['/su/2/sessions/0.json', '{"shared_key":"half"}'],
])('a phone gets its messages on after a change of account that fails at %s (%s)', async (failing, answer) => {
  const asked: string[] = []
  const registration = '/user_devices.json'
  const registrations = () => asked.filter((path) => path === registration)
  vi.stubGlobal('fetch', async (address: string) => {
    const { pathname } = new URL(address, 'https://tenant.example')
    asked.push(pathname)
    if (pathname === failing && answer === 'lost') throw new TypeError('offline')
    if (pathname === registration && registrations().length === 2) throw new TypeError('still offline')
    return new Response(pathname === failing ? answer : '{}')
  })
  const { shell } = installNativeShell()
  const listeners: string[] = []
  shell.push = {
    start: () => ({
      on(event: string, listener: (event: never) => void) {
        listeners.push(event)
        if (event === 'registration') listener({ token: 'token' } as never)
      },
      setBadge: () => {},
    }),
  }
  setCookie('session_key', 'own')
  const { latest } = renderHookWithTenant(() => ({ ...useSwitchUser({ userId: 2 }), ...useNativePushNotifications() }))
  latest().initializeNativePushNotifications()
  await act(() => latest().switchUser())
  expect(latest().error).toBeTruthy()
  expect(asked.at(-1)).toBe(registration)
  await expect.poll(registrations, { timeout: 3000 }).toHaveLength(3)
  expect(listeners).toEqual(['registration', 'notification', 'error'])
})
