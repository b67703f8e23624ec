import type { Browser, BrowserContextOptions, Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { profileButton } from './page'
import { openPage } from './usedPages'

/** One who looks after the organisation, without a super administrator's rights. */
export const administratorOf = ({ data }: Tenant) => data.members.find(({ adminLevel }) => adminLevel === 'app')!

/** The platform's own account, which looks after what administrators of the organisation don't. */
export const supportOf = ({ data }: Tenant) => data.members.find(({ username }) => username === 'AppSupport')!

/** Gives a member a name and a password that no other run has; without an id, one who is no administrator. */
export function drawMember({ data }: Tenant, random: () => number, { hasSingleSignOn = false, id = 0 } = {}) {
  const draw = () => Math.floor(random() * 1e6)
  const isMeant = ({ authType, adminLevel }: Member) => !!authType === hasSingleSignOn && adminLevel === 'none'
  const member = data.members.findLast((each) => (id ? each.id === id : isMeant(each)))!
  const username = `mia+${draw()}`
  return Object.assign(member, {
    displayName: `Mia ${draw()}`,
    username,
    alias: username,
    password: `&p=${draw()} #%`,
  })
}

/**
 * Has a browser know a member who has signed in there before. Tests that aren't about the way in begin so, most of them
 * by `openAs`; only what comes before the frame, such as terms to accept, needs this alone.
 */
export async function rememberMember(page: Page, { data, sessions }: Tenant, { id }: { id: number }) {
  const keys = Object.entries(sessions.open(id))
  await page.context().addCookies(keys.map(([name, value]) => ({ name, value, url: data.origin })))
}

type Member = Tenant['data']['members'][number]

/** Opens a page at this path for a member who has signed in before: the usual beginning of a test. */
export async function openAs(page: Page, tenant: Tenant, member: Member, path = '/') {
  await rememberMember(page, tenant, member)
  await page.goto(path)
  const dialog = page.getByRole('dialog') // some addresses open one, and nobody finds what is behind it
  await profileButton(page, member).or(dialog).first().waitFor()
}

/**
 * Opens a page in another browser, which may have a time zone or a size of its own, for a member who has signed in there
 * before.
 */
export async function openElsewhere(
  browser: Browser,
  tenant: Tenant,
  member: Member,
  path?: string,
  options?: BrowserContextOptions,
) {
  const page = await openPage(browser, tenant.data.origin, options)
  await openAs(page, tenant, member, path)
  return page
}

/** What a service worker would have kept for the member. */
export const keepAnswer = (page: Page, answer: string) =>
  page.evaluate(async (text) => {
    await caches.open(text)
    await new Promise((done) => {
      const request = indexedDB.open('GraphQL-Cache')
      request.onupgradeneeded = () => request.result.createObjectStore('PostResponses')
      request.onsuccess = () => {
        const change = request.result.transaction('PostResponses', 'readwrite')
        change.objectStore('PostResponses').put(text, 'answer')
        change.oncomplete = done
      }
    })
  }, answer)

/** What the page keeps, wherever it can, as one text. */
export const storedBy = async (page: Page) =>
  JSON.stringify([
    await page.context().storageState({ indexedDB: true }),
    await page.evaluate(async () => [{ ...sessionStorage }, await caches.keys()]),
  ])
