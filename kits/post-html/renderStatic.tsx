import createCache from '@emotion/cache'
import { CacheProvider } from '@emotion/react'
import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'

/**
 * The markup of elements and the rules of the classes in it. A browser gets such rules only for what is mounted, so the
 * elements are, for a moment, in a document without a window: nothing is fetched or run there. A part that fails fails
 * the whole, error boundaries or not.
 */
export function renderStatic(elements: ReactNode) {
  const rules: string[] = []
  const cache = createCache({ key: 'post' })
  cache.sheet.insert = (rule) => void rules.push(rule)

  const failures: unknown[] = []
  const noteFailure = (failure: unknown) => void failures.push(failure)
  const place = document.implementation.createHTMLDocument().createElement('div')
  const root = createRoot(place, { onUncaughtError: noteFailure, onCaughtError: noteFailure })
  flushSync(() => root.render(<CacheProvider value={cache}>{elements}</CacheProvider>))
  const markup = place.innerHTML
  root.unmount()
  if (failures.length) throw failures[0]
  return { markup, styles: rules.join('\n') }
}
