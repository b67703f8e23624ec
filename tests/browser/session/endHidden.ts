import type { Page } from 'playwright-core'
import { setHidden } from '../page'

/**
 * Ends a hidden page as a phone does, which tells no script of it. The browser brings the tab back with its own store; the one of
 * an app ends with it.
 */
export async function endHidden(page: Page, { isApp = false } = {}) {
  await setHidden(page, true)
  const kept = await page.evaluate(() => ({ ...sessionStorage }))
  const context = page.context()
  const crash = page.waitForEvent('crash')
  void (await context.newCDPSession(page)).send('Page.crash').catch(() => {})
  await crash
  await page.close()
  const next = await context.newPage()
  if (isApp) return next
  await next.addInitScript((store) => {
    if (window.name === 'brought back') return
    window.name = 'brought back'
    Object.assign(sessionStorage, store)
  }, kept)
  return next
}
