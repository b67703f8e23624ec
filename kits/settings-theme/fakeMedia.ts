import { vi } from 'vitest'

/** Gives a test's page a width and a colour scheme; the returned function changes them like a member would. */
export function fakeMedia(initial: { width?: number; isDark?: boolean }) {
  let screen = { width: 1300, isDark: false, ...initial }
  const listeners = new Set<() => void>()
  const matches = (query: string) =>
    query.includes('dark') ? screen.isDark : screen.width <= Number(/max-width: (\d+)px/.exec(query)?.[1])
  vi.stubGlobal('matchMedia', (query: string) => ({
    matches: matches(query),
    addEventListener: (_: 'change', listener: () => void) => listeners.add(listener),
    removeEventListener: (_: 'change', listener: () => void) => listeners.delete(listener),
  }))
  return (change: { width?: number; isDark?: boolean }) => {
    screen = { ...screen, ...change }
    for (const listener of listeners) listener()
  }
}
