import { act } from '@testing-library/react'
import { vi } from 'vitest'

/** Stands for the browser's watch, which knows no layout here: tells all that is watched whether it is in view. */
export function watchViews() {
  const watches = new Set<(reports: { isIntersecting: boolean }[]) => void>()
  class Observer {
    constructor(private report: (reports: { isIntersecting: boolean }[]) => void) {}
    observe = () => watches.add(this.report)
    disconnect = () => watches.delete(this.report)
  }
  vi.stubGlobal('IntersectionObserver', Observer)
  return (isIntersecting: boolean) =>
    act(() => {
      for (const report of watches) report([{ isIntersecting }])
    })
}
