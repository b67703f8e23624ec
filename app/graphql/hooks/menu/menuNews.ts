import { debounce } from 'es-toolkit'

const listeners = new Set<() => void>()

/** Runs the listener when the member's menu has changed: a room may have got another name, or be gone. Returns what ends that. */
export function onMenuNews(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Waits a moment: one change may be told several times, and who has made it goes by its answer. */
export const announceMenuNews = debounce(() => {
  for (const listener of listeners) listener()
}, 300)
