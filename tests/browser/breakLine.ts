import type { Page } from 'playwright-core'

/**
 * Has the next operation of this name done without an answer; with `isDown` nothing comes through after it. What comes back
 * mends the line, once that has happened: a request whose route goes meanwhile would be sent twice.
 */
export async function breakLine(page: Page, name: string, isDown: boolean) {
  let lose = () => {}
  const isLost = new Promise<void>((resolve) => (lose = resolve))
  let isBroken = false
  await page.route('**/graphql*', async (route) => {
    const isMeant = !isBroken && route.request().url().endsWith(`op=${name}`)
    if (!isMeant) return isBroken && isDown ? route.abort() : route.continue()
    isBroken = true
    await route.fetch()
    await route.abort()
    lose()
  })
  // Until it has drawn anew, a page goes on with the way to the server that it had: its next request would get past the route.
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))))
  return async () => {
    await isLost
    await page.unrouteAll({ behavior: 'ignoreErrors' })
  }
}
