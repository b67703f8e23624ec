import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'

/** Selects all that is written where the focus is, and returns what a member would copy. */
export async function copyAll(page: Page) {
  await page.keyboard.press('ControlOrMeta+A')
  return page.evaluate(() => `${getSelection()}`.trim())
}

/** Whether the browser would ask before the page goes. What can still be saved is sent then. */
export const asksToLeave = (page: Page) =>
  page.evaluate(() => !dispatchEvent(new Event('beforeunload', { cancelable: true })))

/** The names of all changes that reach the server from now on. */
export function changesSince({ requests }: Tenant) {
  const start = requests.length
  return () =>
    requests.slice(start).flatMap(({ name, body }) => (JSON.stringify(body)?.includes('"mutation ') ? name : []))
}
