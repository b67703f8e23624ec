import { render } from '@testing-library/react'
import { setCookie } from 'kits/session-native/keyStore'
import * as reload from 'kits/session-native/reload'
import { afterEach, expect, it, vi } from 'vitest'
import { RootContextProvider } from './RootContext'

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
