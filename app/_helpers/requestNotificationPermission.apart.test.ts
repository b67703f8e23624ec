import { beforeEach, expect, it, vi } from 'vitest'

let ask: typeof import('./requestNotificationPermission').askForNotifications
const requestPermission = vi.fn(async () => 'default')
const userActivation = { isActive: false }
beforeEach(async () => {
  vi.resetModules() // each case is a start of its own
  ask = (await import('./requestNotificationPermission')).askForNotifications
  vi.useFakeTimers()
  requestPermission.mockClear()
  vi.stubGlobal('Notification', { requestPermission })
})
const press = (type: string, isActive = true) => {
  userActivation.isActive = isActive
  document.body.dispatchEvent(new Event(type, { bubbles: true }))
  vi.runAllTimers()
  return requestPermission.mock.calls.length
}

it('asks at the start where the browser shows the question then, and never again', () => {
  vi.stubGlobal('navigator', { userAgentData: {}, userActivation })
  ask()()
  expect(requestPermission).toHaveBeenCalledOnce()
  ask()
  expect(press('click')).toBe(1)
})

it('asks elsewhere at the first press that counts, while somebody is signed in', () => {
  vi.stubGlobal('navigator', { userActivation })
  const signOut = ask()
  expect(press('keydown', false)).toBe(0)
  signOut()
  expect(press('click')).toBe(0)
  ask()
  document.body.addEventListener('click', (event) => event.stopPropagation(), { once: true })
  expect(press('click')).toBe(1)
  expect(press('keydown')).toBe(1)
  ask()
  expect(press('click')).toBe(1)
})
