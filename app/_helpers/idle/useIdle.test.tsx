import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { forgetActivity } from './activityElsewhere'
import { useIdle } from './useIdle'

const minute = 60_000
const seen: boolean[] = []
const watch = (enabled = true, timeToAnswer?: number) =>
  renderHook(
    (on: boolean) => {
      const { isIdle } = useIdle({ timeToIdle: 29 * minute, timeToAnswer, inactivityEvents: [] }, on)
      if (seen.at(-1) !== isIdle) seen.push(isIdle)
      return isIdle
    },
    { initialProps: enabled },
  )
const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms))
const move = () => act(() => window.dispatchEvent(new Event('pointermove')))

/** Another tab, and what it hears from this one. */
function openOtherTab() {
  const [otherTab, alsoHears] = [new BroadcastChannel('member-activity'), new BroadcastChannel('member-activity')]
  onTestFinished(() => {
    for (const channel of [otherTab, alsoHears]) channel.close()
  })
  const heard: string[] = []
  otherTab.addEventListener('message', ({ data }) => heard.push(data))
  const tell = (news: string) =>
    act(async () => {
      const isHeard = new Promise<void>((done) =>
        alsoHears.addEventListener('message', ({ data }) => data === news && done()),
      )
      otherTab.postMessage(news)
      await isHeard
    })
  return { heard, tell }
}

beforeEach(() => {
  vi.useFakeTimers()
  forgetActivity() // the last test's clock will never strike
  seen.length = 0
})

test('a member without input for the whole time is idle until the next input', () => {
  const { result, rerender } = watch()
  wait(20 * minute)
  move()
  rerender(true) // with a new record of the same options
  wait(28 * minute)
  expect(result.current).toBe(false)
  wait(minute)
  expect(result.current).toBe(true)
  move()
  expect(result.current).toBe(false)
  wait(29 * minute)
  expect(result.current).toBe(true)
})

test('after a sleep, in which timers stood still, the first movement still finds the member idle', () => {
  watch()
  vi.setSystemTime(Date.now() + 8 * 60 * minute)
  act(() => {
    window.dispatchEvent(new Event('pointermove'))
    window.dispatchEvent(new Event('pointermove'))
  })
  expect(seen).toEqual([false, true, false])
})

test('a tab that slept while the member used another hears of that first, and asks nothing', async () => {
  const { tell } = openOtherTab()
  watch()
  vi.setSystemTime(Date.now() + 8 * 60 * minute)
  await tell('active') // as an older release says it
  wait(28 * minute)
  expect(seen).toEqual([false])
})

test('whoever comes too late for an answer is not taken for the member, nor is their use of another tab', async () => {
  const { heard, tell } = openOtherTab()
  watch(true, minute)
  const opened = `active ${Date.now()}`
  vi.setSystemTime(Date.now() + 8 * 60 * minute)
  await tell(`active ${Date.now()}`)
  for (const _ of 'abc') move()
  expect([seen, heard]).toEqual([[false, true], [opened]])
})

test('a tab that slept knows of its member’s use of another, closed by now, before it asks', () => {
  watch(true, minute)
  const start = Date.now()
  localStorage.setItem('client-use', `${start} ${start + 40 * minute}`)
  vi.setSystemTime(start + 45 * minute)
  move()
  wait(29 * minute - 1)
  expect(seen).toEqual([false])
  wait(1)
  move() // in time
  expect(seen).toEqual([false, true, false])
})

test('who wakes the device and leaves the page at once was there', () => {
  watch(true, minute)
  move()
  vi.setSystemTime(Date.now() + 20 * minute)
  move()
  expect(localStorage.getItem('client-use')?.split(' ')[1]).toBe(`${Date.now()}`)
})

test('switched off, nobody falls idle', () => {
  const { result, rerender } = watch(false)
  wait(60 * minute)
  expect(result.current).toBe(false)
  rerender(true)
  wait(29 * minute)
  rerender(false)
  move()
  expect(result.current).toBe(true)
})
