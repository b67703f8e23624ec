import { createServer, type RequestListener } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { Browser, BrowserContext, Page } from 'playwright-core'
import { listen } from 'tenant/src/listen'
import type { Tenant } from 'tenant/src/tenant'
import { randomFrom } from 'tests/randomFrom'
import { test as base, expect } from 'vitest'
import { launch } from './launch'
import { applyLook, drawLook, type Look } from './look'
import { clearPages, openPage } from './usedPages'

interface Fixtures {
  /** One for all files of a worker. */
  browser: Browser
  random: () => number
  /** A tenant on a port of its own, which serves the built client too. Each file has its own. */
  server: Awaited<ReturnType<typeof listen>>
  /** Where members with single sign-on prove who they are: for tests that name it, a host of its own. */
  identityProvider: Tenant['identityProvider']
  /** Where the tenant's menu links lead to: for tests that name it, a host of its own. */
  pluginPages: Tenant['pluginPages']
  /** The tenant's name, colour and phrases, drawn anew for each test, whether it names them or not. */
  look: Look
  context: BrowserContext
  page: Page
  /** Errors and warnings of the page's console. What a test does not take out of the list fails it. */
  problems: string[]
}

/** Serves what belongs to somebody else than the tenant. */
async function serve(handle: RequestListener) {
  const host = createServer(handle)
  // By its number, since browsers send the cookies of "localhost" to all of its ports.
  await new Promise<void>((done) => host.listen(0, '127.0.0.1', done))
  return {
    origin: `http://127.0.0.1:${(host.address() as AddressInfo).port}`,
    stop() {
      host.close()
      host.closeAllConnections()
    },
  }
}

/** On a busy machine the browser says so of styles that the next screen needs: it is about the machine's time. */
const isOfPreload = (text: string) => /was preloaded using link preload but not used within a few seconds/.test(text)

/** The servers of a worker have the same, one after the other: browsers keep a client's code for its address. */
let port = 0

export const test = base.extend<Fixtures>({
  browser: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names of the fixtures from the pattern
    async ({}, use) => {
      // No page of a test lives long enough to get back the time that optimising its code takes.
      const browser = await launch('--js-flags=--no-opt --no-maglev')
      await use(browser)
      await browser.close()
    },
    { scope: 'worker' },
  ],
  random: [
    // biome-ignore lint/correctness/noEmptyPattern: as above
    async ({}, use) => {
      const seed = Number(process.env.SEED ?? Math.floor(Math.random() * 1e6))
      console.log(`names, colours and phrases: SEED=${seed}`)
      await use(randomFrom(seed))
    },
    { scope: 'file' },
  ],
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: as above
    async ({}, use) => {
      const server = await listen('dist-test', port)
      port = Number(new URL(server.url).port)
      await use(server)
      await server.stop()
    },
    { scope: 'file' },
  ],
  identityProvider: async ({ server }, use) => {
    const { identityProvider } = server.tenant
    const host = await serve((req, res) => identityProvider.handle(req, res))
    identityProvider.origin = host.origin
    await use(identityProvider)
    host.stop()
  },
  pluginPages: async ({ server }, use) => {
    const { pluginPages, data } = server.tenant
    const host = await serve((req, res) => pluginPages.handle(req, res))
    const [before, after] = [pluginPages.origin, host.origin].map((origin) => `${origin}/plugin-pages/`)
    data.plugins = JSON.parse(JSON.stringify(data.plugins).replaceAll(before!, after!))
    pluginPages.origin = host.origin
    await use(pluginPages)
    host.stop()
  },
  look: [
    async ({ random, server }, use) => {
      const look = drawLook(random)
      applyLook(server.tenant, look)
      await use(look)
    },
    { auto: true },
  ],
  page: async ({ browser, server }, use) => use(await openPage(browser, server.url)),
  context: async ({ page }, use) => use(page.context()),
  problems: [
    async ({ browser, page, server, task }, use) => {
      const problems: string[] = []
      page.on('console', (message) => {
        if (!['error', 'warning'].includes(message.type()) || isOfPreload(message.text())) return
        // the browser's own words don't say which file it couldn't load
        const what = /^Failed to load resource/.test(message.text()) ? ` ${message.location().url}` : ''
        problems.push(message.text() + what)
      })
      page.on('pageerror', (error) => problems.push(String(error)))
      await use(problems)
      if (task.result?.state === 'fail') {
        for (const each of browser.contexts().flatMap((context) => context.pages())) {
          const text = await each.locator('body').innerText({ timeout: 1000 }).catch(String)
          console.log(`${each.url()} showed:\n${text}`)
        }
        console.log(problems)
      }
      const left = [...problems]
      await clearPages(browser, server.url) // before a failure here, after which the next test would meet them
      expect(left, 'console of the page').toEqual([])
    },
    { auto: true },
  ],
})

/** Takes problems out of the list that may come or not. */
export const forgiveProblems = (problems: string[], pattern: RegExp) =>
  void problems.splice(0, problems.length, ...problems.filter((problem) => !pattern.test(problem)))

/** What a page still had to fetch when a test took the server away from it; rows and the menu's icons come last. */
export const UNREACHABLE =
  /^Failed to load resource: net::|^\[Network error]: Failed to fetch$|^Error: Unable to preload CSS for /

/** Takes the problems that a test provokes out of the list; each must be there. */
export async function expectProblems(problems: string[], ...expected: RegExp[]) {
  for (const pattern of expected) {
    await expect.poll(() => problems.some((problem) => pattern.test(problem)), { message: String(pattern) }).toBe(true)
    forgiveProblems(problems, pattern)
  }
}
