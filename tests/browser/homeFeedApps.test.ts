import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { settled } from './accessibility'
import { openAs, openElsewhere } from './member'
import { expectProblems, test } from './test'

/** Those above the feed. */
const apps = (page: Page) => page.locator('section', { hasText: 'My apps' }).getByRole('link')
/** Those that are being put in order. */
const sortedApps = (page: Page) => page.locator('[aria-roledescription=draggable]:not([inert] *)')
const expectApps = (found: Locator, ...names: string[]) => expect.poll(() => found.allInnerTexts()).toEqual(names)

test('a member arranges the apps above the home feed, but for those that are locked', async ({
  browser,
  page,
  random,
  server: { tenant },
  problems,
}) => {
  const { members, plugins } = tenant.data
  const find = (label: string) => plugins.find((plugin) => plugin.label === label)!
  const draw = (word: string) => `${word} ${Math.floor(random() * 1e6)}`
  find('Tiles').active = true
  const log = draw('Log')
  const roster = draw('Roster')
  find('Bridge log').label = log
  find('Duty roster').label = roster
  const isOnBridge = ({ groupIds }: { groupIds: number[] }) => groupIds.includes(2)
  const officer = members.find((member) => isOnBridge(member) && member.adminLevel === 'none')!
  const admin = members.find((member) => !isOnBridge(member) && member.adminLevel === 'app')!

  await openAs(page, tenant, officer)
  await expectApps(apps(page), roster, log, 'Harbour news', 'Calendar')
  await page.getByRole('button', { name: 'Personalize' }).first().click()
  await expectApps(sortedApps(page), roster, log, 'Harbour news', 'Calendar')

  await sortedApps(page).first().press('Space')
  await page.keyboard.press('ArrowRight')
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Space')
  await page.getByText(`${roster}: place 4`).waitFor({ state: 'attached' }) // for those who don't see it
  // once the dropped one has come to rest, it takes the focus
  await expect.poll(() => page.locator('[data-dnd-placeholder]').count()).toBe(0)
  await settled(page)
  await expectApps(sortedApps(page), log, 'Harbour news', 'Calendar', roster)
  const picker = page.getByRole('combobox', { name: 'Add apps' })
  await picker.press('Backspace')
  await picker.fill('My t')
  await page.getByRole('option', { name: 'My tasks' }).click()
  await expectApps(sortedApps(page), log, 'Harbour news', 'Calendar', roster, 'My tasks')
  await picker.press('Backspace')
  await expectApps(sortedApps(page), log, 'Harbour news', 'Calendar', roster)
  await page.getByRole('button', { name: 'Remove: Calendar' }).click()
  await expectApps(sortedApps(page), log, 'Harbour news', roster)
  expect(await page.getByRole('button', { name: `Remove: ${roster}` }).count()).toBe(0)

  const refusal = draw('No')
  tenant.reply('UpdatePersonalHomefeedApps', { error: refusal, times: 1 })
  const save = page.getByRole('button', { name: 'Save' })
  await save.click()
  await page.getByText(refusal).waitFor()
  await expectProblems(problems, new RegExp(refusal))
  await page.getByRole('tab', { name: 'Notification settings' }).click()
  await page.getByRole('tab', { name: 'Home feed' }).click()
  await expectApps(sortedApps(page), log, 'Harbour news', roster)
  const home = page.getByRole('navigation').getByRole('link', { name: 'Home', exact: true })
  await home.click()
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click()
  await save.click()
  await page.getByText('Your apps have been saved').waitFor()
  await home.click()
  await expectApps(apps(page), log, 'Harbour news', roster)

  const elsewhere = await openElsewhere(browser, tenant, admin, `/members/${officer.id}/profile#homefeed`)
  await elsewhere.getByRole('switch').first().waitFor()
  expect(await elsewhere.getByText('Your apps above the home feed').count()).toBe(0)
})
