import { renderHook } from '@testing-library/react'
import { installNativeShell } from 'tests/nativeShell'
import { expect, it, vi } from 'vitest'
import { NativeUpdateContextProvider, useNativeUpdateContext } from './NativeUpdateContext'
import { CHECK_FOR_UPDATE_TIMEOUT } from './useCheckForUpdate'

const start = () => {
  vi.useFakeTimers()
  const { requests } = installNativeShell()
  const { result } = renderHook(useNativeUpdateContext, { wrapper: NativeUpdateContextProvider })
  return { requests, isUpdating: result.current.isUpdating }
}

it('asks for a newer client some time after each return to the app', () => {
  const { requests } = start()
  vi.advanceTimersByTime(CHECK_FOR_UPDATE_TIMEOUT / 2)
  document.dispatchEvent(new Event('resume'))
  vi.advanceTimersByTime(CHECK_FOR_UPDATE_TIMEOUT - 1)
  expect(requests).toEqual([])
  vi.advanceTimersByTime(1)
  expect(requests.map(([service]) => service)).toEqual(['sync'])
})

it('leaves a member alone who has switched updates off or is updating by hand', () => {
  const { requests, isUpdating } = start()
  localStorage.setItem('autoUpdate', '"false"')
  vi.advanceTimersByTime(CHECK_FOR_UPDATE_TIMEOUT)
  localStorage.setItem('autoUpdate', '"true"')
  isUpdating.current = true
  document.dispatchEvent(new Event('resume'))
  vi.advanceTimersByTime(CHECK_FOR_UPDATE_TIMEOUT)
  expect(requests).toEqual([])
})
