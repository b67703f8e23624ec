import type { Page } from 'playwright-core'

/** Has the next operation of this name done without an answer; with `isDown` nothing comes through after it. */
export async function breakLine(page: Page, name: string, isDown: boolean) {
  let isBroken = false
  await page.route('**/graphql*', async (route) => {
    const isMeant = !isBroken && route.request().url().endsWith(`op=${name}`)
    if (isMeant) await route.fetch()
    isBroken ||= isMeant
    return isMeant || (isBroken && isDown) ? route.abort() : route.continue()
  })
  return () => page.unrouteAll({ behavior: 'ignoreErrors' })
}
