import type { Browser, BrowserContextOptions, CDPSession, Page } from 'playwright-core'

/**
 * Pages that can serve one test after the other, each in a context of its own. Their processes keep the client's compiled
 * code: a load there takes less than half of the processor's time that it takes in a new page.
 */
const lasting = new Map<Page, CDPSession>()
/** Those that no test has now. */
const idle = new Set<Page>()

const size = { width: 1280, height: 720 }
const still = { reducedMotion: 'reduce' } as const
/** What tests listen to. The browser's driver itself waits for some other events. */
const heard = 'console dialog download filechooser framenavigated load page pageerror popup request response websocket'
/** What can't be taken back from a page, its context or its clock. */
const irrevocable = ['addInitScript', 'exposeBinding', 'exposeFunction', 'install', 'newCDPSession', 'routeWebSocket']

/** Has a page end with its test once something is done to it that lasts. */
function watchChanges(page: Page) {
  const context = page.context()
  for (const target of [page, context, context.clock] as object[])
    for (const name of irrevocable) {
      const method: unknown = Reflect.get(target, name)
      if (typeof method !== 'function') continue
      const change = (...args: unknown[]) => {
        lasting.delete(page)
        return method.apply(target, args)
      }
      Reflect.set(target, name, change)
    }
}

/**
 * A page that knows nobody. Whoever asks for another size, place or device gets a new one. Only in these does anything glide
 * or fade: drawing that takes a fifth of the processor's time.
 */
export async function openPage(browser: Browser, baseURL: string, options?: BrowserContextOptions) {
  const [used] = options ? [] : idle
  if (used) {
    idle.delete(used)
    return used
  }
  const context = await browser.newContext({ baseURL, viewport: size, ...(options ?? still) })
  context.setDefaultTimeout(30_000) // a page may need half of that to load on a busy machine
  const page = await context.newPage()
  if (!options) {
    lasting.set(page, await context.newCDPSession(page))
    watchChanges(page)
  }
  return page
}

async function empty(page: Page, tools: CDPSession, origin: string) {
  const context = page.context()
  for (const target of [page, context] as Page[]) {
    for (const event of heard.split(' ')) target.removeAllListeners(event)
    await target.unrouteAll({ behavior: 'ignoreErrors' })
  }
  for (const other of context.pages()) if (other !== page) await other.close()
  await context.setOffline(false)
  await page.goto(`${origin}/sw.js`) // a small file; "about:blank" would be another process
  await page.evaluate(() => sessionStorage.clear())
  await tools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' })
  await tools.send('Page.resetNavigationHistory')
  await context.clearCookies()
  await context.clearPermissions()
  await page.emulateMedia({ colorScheme: null, forcedColors: null, ...still })
  await page.setViewportSize(size)
}

/** Ends what a test has opened, and keeps the pages that can serve the next one. */
export const clearPages = (browser: Browser, origin: string) =>
  Promise.all(
    browser.contexts().map(async (context) => {
      const page = context.pages().find((each) => lasting.has(each))
      if (page && idle.has(page)) return
      const tools = page && lasting.get(page)
      if (!tools) return context.close()
      await empty(page, tools, origin).then(
        () => idle.add(page),
        () => context.close(), // it has crashed, or its server is away
      )
    }),
  )
