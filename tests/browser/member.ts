import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'

/** Gives a member a name and a password that no other run has. */
export function drawMember({ data }: Tenant, random: () => number, { hasSingleSignOn = false, id = 0 } = {}) {
  const draw = () => Math.floor(random() * 1e6)
  const member = data.members.findLast((each) => (id ? each.id === id : !!each.authType === hasSingleSignOn))!
  const username = `mia+${draw()}`
  return Object.assign(member, {
    displayName: `Mia ${draw()}`,
    username,
    alias: username,
    password: `&p=${draw()} #%`,
  })
}

/** Has a browser know a member who has signed in there before: for tests that aren't about the way in. */
export async function rememberMember(page: Page, { data, sessions }: Tenant, { id }: { id: number }) {
  const keys = Object.entries(sessions.open(id))
  await page.context().addCookies(keys.map(([name, value]) => ({ name, value, url: data.origin })))
}

/** What the page keeps, wherever it can, as one text. */
export const storedBy = async (page: Page) =>
  JSON.stringify([
    await page.context().storageState({ indexedDB: true }),
    await page.evaluate(async () => [{ ...sessionStorage }, await caches.keys()]),
  ])
