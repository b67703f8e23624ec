import { act, render, renderHook } from '@testing-library/react'
import { setCookie } from 'kits/session-native/keyStore'
import { unpackFor } from 'kits/session-native/luggage'
import * as outsideScripts from 'kits/session-native/outsideScripts'
import * as reload from 'kits/session-native/reload'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { afterEach, expect, it, vi } from 'vitest'
import { RootContextProvider, useRootContext } from './RootContext'

afterEach(() => {
  document.body.hidden = false
})

it.each([
  ['goes on for the same session', 'old', false],
  ['is loaded anew for another one', 'new', true],
])('a page that the back button brings back %s', (_, key, isReloaded) => {
  const reloadApp = vi.spyOn(reload, 'reloadApp').mockReturnValue()
  setCookie('session_key', 'old')
  setCookie('shared_key', 'old')
  render(<RootContextProvider>What only this member may see</RootContextProvider>)
  window.dispatchEvent(new Event('pagehide'))
  setCookie('session_key', key)
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  expect(reloadApp).toHaveBeenCalledTimes(isReloaded ? 1 : 0)
  expect(document.body.hidden).toBe(isReloaded)
})

it('loads the page anew after a sign-out where outside scripts have run, whatever still wants to ask', () => {
  vi.spyOn(outsideScripts, 'endOutsideScripts').mockReturnValue(true)
  const leave = vi.fn(() => window.dispatchEvent(new Event('beforeunload', { cancelable: true })))
  vi.spyOn(reload, 'reloadApp').mockImplementation(leave)
  const ask = (event: Event) => event.preventDefault()
  unpackFor(1, () => '/')
  window.addEventListener('beforeunload', ask)
  const endWork = keepUnsavedWork({ pack: () => ({ name: 'file' }) })
  const { result } = renderHook(useRootContext, { wrapper: RootContextProvider })
  act(() => result.current.setLoggedIn(false))
  expect(leave.mock.results).toEqual([{ type: 'return', value: true }])
  window.removeEventListener('beforeunload', ask)
  endWork()
})
