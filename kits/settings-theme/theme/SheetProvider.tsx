import createCache from '@emotion/cache'
import { CacheProvider } from '@emotion/react'
import type { ReactNode } from 'react'

/** So many that a client that is open all day doesn't drown in them. */
const MAX_SHEETS = 500

/**
 * The styles of our elements. A rule that comes into a sheet in use has Chromium style every element anew that the sheet
 * is about, so each drawing puts its new ones into a sheet of their own, behind the others.
 */
function createSheets() {
  const cache = createCache({ key: 'css' })
  const { sheet } = cache
  const insert = sheet.insert.bind(sheet)
  sheet.insert = (rule) => {
    // It begins a sheet whenever it counts from 0.
    if (sheet.ctr === 0 && sheet.tags.length < MAX_SHEETS)
      queueMicrotask(() => {
        sheet.ctr = 0
      })
    insert(rule)
  }
  return cache
}

const sheets = createSheets()

export const SheetProvider = ({ children }: { children: ReactNode }) => (
  <CacheProvider value={sheets}>{children}</CacheProvider>
)
