import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { test } from '../test'
import { hostSignInPlugin } from './signInPlugin'

test('the app finder leads to the only tenant that knows a member, or lets them choose', async ({
  context,
  page,
  look,
  random,
  server: { tenant },
}) => {
  const stop = await hostSignInPlugin(context, tenant)
  const { sites, requests } = tenant.signInPlugin
  const username = `mia+${random()}&#%`
  const all = ['Alpha', 'Beta', 'Gamma', 'Delta'].map((name, at) => ({
    app_name: `${name} ${'of the Seven Seas '.repeat(at * 2)}`,
    domain_name: `${name.toLowerCase()}${Math.floor(random() * 1000)}.example`,
  }))
  await context.route(/^https:\/\/[a-z]+\d+\.example\//, (route) => route.fulfill({ body: 'another tenant' }))
  const leadsTo = async (site: (typeof all)[number]) => {
    await page.waitForURL(`https://${site.domain_name}/**`)
    expect(new URL(page.url()).searchParams.get('username')).toBe(username)
  }
  const button = (site: (typeof all)[number]) => page.getByRole('button', { name: site.domain_name })
  const search = page.getByPlaceholder('Search associated apps')
  const find = async (count: number) => {
    sites.set(username, all.slice(0, count))
    await page.goto('/find')
    await page.getByPlaceholder(look.phrases.login_msg_email_or_usr).fill(username)
    await page.keyboard.press('Enter')
  }

  await find(1)
  await leadsTo(all[0]!)

  await find(3)
  await button(all[2]!).waitFor()
  expect(await search.count()).toBe(0)
  await button(all[1]!).click()
  await leadsTo(all[1]!)

  await find(4)
  await page.setViewportSize({ width: 320, height: 700 })
  await button(all[3]!).waitFor()
  await expectSound(page, page.locator('main'), 'four apps')
  await search.fill('GAMMA')
  await expect.poll(() => button(all[0]!).count()).toBe(0)
  await search.press('Enter')
  expect(requests).toHaveLength(3)
  await button(all[2]!).click()
  await leadsTo(all[2]!)
  stop()
})
