import { renderHook } from '@testing-library/react'
import { installNativeShell } from 'tests/nativeShell'
import { beforeEach, expect, it, vi } from 'vitest'
import { useHandleOpenURL } from './deepLinks'
import { getCookie, setCookie } from './keyStore'
import { getMainDomain } from './mainDomain'
import { takeStartPath } from './reload'

const reload = vi.fn()
const history = { push: vi.fn() }
let requests: unknown[][]

beforeEach(() => {
  vi.useFakeTimers()
  reload.mockClear()
  history.push.mockClear()
  vi.stubGlobal('location', { hostname: 'localhost', protocol: 'http:', reload })
  requests = installNativeShell({ bundleId: 'a.b.c' }).requests
  renderHook(() => useHandleOpenURL({ history }))
})

const open = (link: string) => {
  window.handleOpenURL?.(link)
  vi.advanceTimersByTime(20)
}
const signIn = () => {
  setCookie('session_key', 's')
  setCookie('shared_key', 'k')
}
const link = 'abc:///rooms/5?session_key=s&shared_key=k&vapMainUrl=acme.example'

it('signs in by a link and starts anew at its route', () => {
  open(link)
  expect([getCookie('session_key'), getCookie('shared_key')]).toEqual(['s', 'k'])
  expect(localStorage.getItem('main_domain')).toBe('https://acme.example')
  expect(reload).toHaveBeenCalledOnce()
  expect(takeStartPath()).toMatch(/^\/rooms\/5\?/)
  expect(takeStartPath()).toBeUndefined()
})

it('only opens the route for a member who is signed in already', () => {
  signIn()
  localStorage.setItem('main_domain', 'undefined')
  open('abc:///rooms/5')
  expect(history.push).toHaveBeenCalledWith('/rooms/5')
  expect(getMainDomain()).toBe('https://c.b.a') // and not "https://undefined"
  open('other:///rooms/6')
  open('abcd:///rooms/6')
  expect(history.push).toHaveBeenCalledOnce()
  expect(reload).not.toHaveBeenCalled()
})

it('answers the sign-in screen while one is shown', () => {
  const screen = { setError: vi.fn(), setResponse: vi.fn(), setWait: vi.fn() }
  const { unmount } = renderHook(() => useHandleOpenURL(screen))
  open('abc:///?error_msg=No+access')
  expect(screen.setError.mock.calls[0]?.[0]).toEqual(new Error('No access'))
  open(link)
  expect(screen.setWait).toHaveBeenCalledWith(false)
  expect(screen.setResponse).toHaveBeenCalledWith({ success: true })
  expect(reload).not.toHaveBeenCalled()
  unmount()
  open('abc:///rooms/7')
  expect(history.push).toHaveBeenCalledWith('/rooms/7')
})

it.each([
  ['https://acme.example/sso?step=2', 'https://acme.example', 'https://acme.example/sso?step=2&shared_key=k'],
  ['https://acme.example.evil.example/sso', 'https://acme.example', undefined],
  ['http://acme.example/sso', 'https://acme.example', undefined],
  ['https://c.b.a/sso', '', 'https://c.b.a/sso?shared_key=k'], // the tenant of the build
  ['https://acme.example/sso', '', undefined],
])('continues a single sign-on at %s for a member of "%s" only on the own host', (address, mainDomain, opened) => {
  signIn()
  localStorage.setItem('main_domain', mainDomain)
  open(`abc:///?tmpSsoRedirect=${encodeURIComponent(address)}`)
  expect(requests.find(([service]) => service === 'open')?.[1]).toBe(opened)
})

it('keeps the continuation of a single sign-on until somebody has signed in', () => {
  open('abc:///?tmpSsoRedirect=https%3A%2F%2Facme.example%2Fsso')
  expect(getCookie('tmp-sso-redirect')).toBe('https://acme.example/sso')
  expect(requests).toEqual([])
})
