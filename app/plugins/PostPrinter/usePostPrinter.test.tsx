import { act } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { usePostPrinter } from './usePostPrinter'

const paper = vi.hoisted(() => ({ prints: 0 }))
vi.mock('react-to-print', () => ({
  useReactToPrint:
    ({ onBeforePrint }: { onBeforePrint: () => Promise<void> }) =>
    async () => {
      await onBeforePrint()
      paper.prints++
    },
}))

test('a post is printed once, however long its pictures take', async () => {
  let showPicture = () => {}
  const picture = new Promise<void>((done) => {
    showPicture = done
  })
  const page = document.createElement('div')
  page.append(Object.assign(new Image(), { decode: () => picture }))
  const { latest } = renderHookWithTenant(() => usePostPrinter({ printableContentRef: { current: page } }))
  vi.useFakeTimers()
  for (let press = 0; press < 2; press++) {
    act(() => latest().onPrint())
    await act(() => vi.advanceTimersByTimeAsync(5000))
    expect(latest().loading).toBe(true)
  }
  showPicture()
  await act(() => vi.advanceTimersByTimeAsync(5000))
  vi.useRealTimers()
  expect(latest().loading).toBe(false)
  expect(paper.prints).toBe(1)
})
