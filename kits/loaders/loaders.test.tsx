/*
 * Checks the look and the timing of placeholders, and the order in which `lazyPart` fetches code.
 * The timing tests run on a fake clock that they move by hand, and `performance.now` must follow
 * it, since `goOnWaiting` measures waits with it. That function and `fetchAhead` keep their state
 * in their modules, so it lasts from one test to the next.
 */
import { act, render, renderHook, screen } from '@testing-library/react'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { expect, it, vi } from 'vitest'
import { lazyPart } from './lazyPart'
import { ContentLoader, type ContentLoaderProps, Loader, Skeleton } from './loaderIndex'
import { useFetchWhenIdle } from './useFetchWhenIdle'

// Lengths in rem arrive as pixels: the default 13rem is 13 × 16 = 208px, and 0.875rem is 14px.
// Percentages stay as they are.
it.each<[ContentLoaderProps, Partial<CSSStyleDeclaration>]>([
  [{}, { width: '208px', height: '16px', borderRadius: '6px', backgroundColor: 'rgb(216, 217, 232)' }],
  [
    { width: '40px', height: '0.875rem', round: true },
    { width: '40px', height: '14px', borderRadius: '100%' },
  ],
  [
    { width: '50%', secondary: true },
    { width: '50%', backgroundColor: 'rgb(87, 88, 120)' },
  ],
])('draws the skeleton %o', (props, style) => {
  render(
    <ThemeProvider theme={defaultTheme}>
      <ContentLoader {...props} />
    </ThemeProvider>,
  )
  expect(getComputedStyle(screen.getByRole('img', { name: 'Loading...' }))).toMatchObject(style)
})

it('shows a placeholder at once in the place of one that has been seen, and any other late', () => {
  vi.useFakeTimers()
  const { rerender } = render(null)
  const delayOf = (name: string) => {
    // The new key makes React replace the element. With the old one kept, the ref would not run
    // again and no wait would end.
    rerender(
      <Skeleton key={name} text={name}>
        …
      </Skeleton>,
    )
    return screen.getByRole('status').style.getPropertyValue('--appear-after')
  }
  vi.advanceTimersByTime(1000)
  expect(delayOf('a screen')).toBe('')
  vi.advanceTimersByTime(100)
  // The first was there from 1000 to 1100, which is less than the delay of 200 ms.
  expect(delayOf('its list')).toBe('') // nobody has seen the first one
  vi.advanceTimersByTime(300)
  // The list waited from 1100 to 1400 and was seen, so the rows take over its start: 200 + 1100 -
  // 1400 = -100.
  expect(delayOf('its rows')).toBe('-100ms')
  rerender(null)
  vi.advanceTimersByTime(1000)
  // The gap of 1000 ms is longer than the 100 ms within which a wait is continued.
  expect(delayOf('another screen')).toBe('')
})

it('needs no theme to say that the client is loading', () => {
  render(<Loader size={60} text="One moment" isRelative />)
  const loader = screen.getByText('One moment').parentElement!
  // The colour of `defaultNeutralPalette`, as no provider surrounds the loader.
  expect(getComputedStyle(loader).color).toBe('rgb(60, 62, 90)')
  expect(getComputedStyle(loader).position).not.toBe('absolute')
  expect(loader.querySelector('svg')?.style.height).toBe('30px')
})

it('asks again for code that does not come, and meanwhile says so where it is missed', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const load = vi.fn(async () => ({ default: () => 'there' }))
  const fail = () => load.mockRejectedValueOnce(new Error('offline'))
  const Field = lazyPart(load, 'loading')
  const Icon = lazyPart(load, 'loading', { isOptional: true })

  fail()
  const { container, rerender } = render(<Field />)
  await act(() => vi.advanceTimersByTimeAsync(0))
  // Throws if there is no alert, so it needs no `expect`.
  screen.getByRole('alert')
  await act(() => vi.advanceTimersByTimeAsync(2000))
  expect(container.textContent).toBe('there')

  fail()
  rerender(<Icon />)
  await act(() => vi.advanceTimersByTimeAsync(0))
  // An optional part keeps its placeholder and shows no message, but asks again all the same.
  expect(container.textContent).toBe('loading')
  await act(() => vi.advanceTimersByTimeAsync(2000))
  expect(container.textContent).toBe('there')
})

it('fetches ahead, and what comes last, once no part on the screen waits for its own code', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const fetched: string[] = []
  const load =
    (name: string, Part = () => name as ReactNode) =>
    async () => {
      // Noted before the wait, so the list shows the order of requests, not of arrivals.
      fetched.push(name)
      await new Promise((done) => setTimeout(done, 1000))
      if (name === 'missing') throw new Error('offline')
      return { default: Part }
    }
  const Form = lazyPart(load('form'))
  const Missing = lazyPart(load('missing'))
  const Frame = lazyPart(load('frame', () => [<Form key="form" />, <Missing key="missing" />]))
  const Offer = lazyPart(load('offer'), undefined, { isLast: true })
  const Home = lazyPart(load('home'))
  renderHook(() => useFetchWhenIdle(Home))
  render([<Offer key="offer" />, <Frame key="frame" />])
  const passSecond = async () => {
    // Small steps, each in its own `act`, let React draw what has come and start the next fetches
    // in between.
    for (let step = 0; step < 10; step++) await act(() => vi.advanceTimersByTimeAsync(100))
  }
  await passSecond()
  expect(fetched).toEqual(['frame', 'form', 'missing'])
  await passSecond()
  // After one failure 'missing' still counts as awaited, which holds back 'home' and 'offer'.
  expect(fetched).toEqual(['frame', 'form', 'missing'])
  // It has failed, and is asked for once more before the others.
  for (let second = 0; second < 3; second++) await passSecond()
  expect(fetched[3]).toBe('missing')
  // The second failure ends that wait and frees both at once, in no fixed order; hence the
  // sorting.
  expect(fetched.slice(4, 6).sort()).toEqual(['home', 'offer'])
})
