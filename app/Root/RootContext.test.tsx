/*
 * Checks that `setLoggedIn(false)` reloads without a `beforeunload` question when
 * `endOutsideScripts` returns true. The reload is replaced by a function that dispatches that
 * event itself, so its return value tells whether a listener objected.
 */
import { act, renderHook } from '@testing-library/react'
import { unpackFor } from 'kits/session-native/luggage'
import * as outsideScripts from 'kits/session-native/outsideScripts'
import * as reload from 'kits/session-native/reload'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { expect, it, vi } from 'vitest'
import { RootContextProvider, useRootContext } from './RootContext'

it('loads the page anew after a sign-out where outside scripts have run, whatever still wants to ask', () => {
  // With false, `setLoggedIn` would just switch its state and never reach the reload.
  vi.spyOn(outsideScripts, 'endOutsideScripts').mockReturnValue(true)
  const leave = vi.fn(() => window.dispatchEvent(new Event('beforeunload', { cancelable: true })))
  vi.spyOn(reload, 'reloadApp').mockImplementation(leave)
  // Stands for a listener that wants to hold the member back.
  const ask = (event: Event) => event.preventDefault()
  unpackFor(1, () => '/')
  window.addEventListener('beforeunload', ask)
  const endWork = keepUnsavedWork({ pack: () => ({ name: 'file' }) })
  const { result } = renderHook(useRootContext, { wrapper: RootContextProvider })
  act(() => result.current.setLoggedIn(false))
  // `dispatchEvent` returns false once a listener has prevented a cancelable event, so true means
  // that `ask` was not heard.
  expect(leave.mock.results).toEqual([{ type: 'return', value: true }])
  window.removeEventListener('beforeunload', ask)
  endWork()
})
