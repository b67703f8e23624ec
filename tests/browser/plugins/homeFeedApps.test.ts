import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { settled } from '../accessibility'
import { openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'

/** Those above the feed. */
const apps = (page: Page) => page.locator('section', { hasText: 'My apps' }).getByRole('link')
/** Those that are being put in order. */
const sortedApps = (page: Page) => page.locator('[aria-roledescription=draggable]:not([inert] *)')
const expectApps = (found: Locator, ...names: string[]) => expect.poll(() => found.allInnerTexts()).toEqual(names)

/** Once a dropped app has come to rest, it takes the focus. */
const comeToRest = (page: Page) => expect.poll(() => page.locator('[data-dnd-placeholder]').count()).toBe(0)

async function pick(page: Page, name: string) {
  await page.getByRole('combobox', { name: 'Add apps' }).fill(name)
  await page.getByRole('option', { name }).click()
}

test('administrators choose the apps above the home feed, and members arrange theirs', async ({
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

  const manager = await openElsewhere(browser, tenant, admin, '/plugin-manager/custom')
  await manager.getByRole('button', { name: 'Edit: Tiles' }).click()
  await expectApps(sortedApps(manager), roster, 'Harbour news', 'Calendar')
  await settled(manager)
  await sortedApps(manager).last().hover()
  await manager.mouse.down()
  await sortedApps(manager).nth(1).hover()
  await expectApps(sortedApps(manager), roster, 'Calendar', 'Harbour news')
  await manager.getByLabel('Custom label').hover() // dropped beside all apps, it stays where it is shown
  await manager.mouse.up()
  await expectApps(sortedApps(manager), roster, 'Calendar', 'Harbour news')
  await comeToRest(manager)
  await settled(manager)
  await pick(manager, 'My tasks')
  await expectApps(sortedApps(manager), roster, 'Calendar', 'Harbour news', 'My tasks')
  await manager.getByRole('button', { name: 'Save' }).click()
  await expectApps(apps(page), roster, log, 'Calendar', 'Harbour news', 'My tasks')

  await page.getByRole('button', { name: 'Personalize' }).first().click()
  await expectApps(sortedApps(page), roster, log, 'Calendar', 'Harbour news', 'My tasks')
  await sortedApps(page).first().press('Space')
  await page.keyboard.press('ArrowRight')
  await page.keyboard.press('Space')
  await page.getByText(`${roster}: place 2`).waitFor({ state: 'attached' }) // for those who don't see it
  await comeToRest(page)
  await settled(page)

  // the last one is locked, as all are that administrators add
  await page.getByRole('combobox', { name: 'Add apps' }).press('Backspace')
  await pick(page, 'Notifications')
  await expectApps(sortedApps(page), log, roster, 'Calendar', 'Harbour news', 'My tasks', 'Notifications')
  await page.getByRole('combobox', { name: 'Add apps' }).press('Backspace')
  await page.getByRole('button', { name: 'Remove: Calendar' }).click()
  await expectApps(sortedApps(page), log, roster, 'Harbour news', 'My tasks')
  expect(await page.getByRole('button', { name: /^Remove: / }).count()).toBe(2)

  const refusal = draw('No')
  tenant.reply('UpdatePersonalHomefeedApps', { error: refusal, times: 1 })
  const save = page.getByRole('button', { name: 'Save' })
  await save.click()
  await page.getByText(refusal).waitFor()
  await expectProblems(problems, new RegExp(refusal))
  await page.getByRole('tab', { name: 'Notification settings' }).click()
  await page.getByRole('tab', { name: 'Home feed' }).click()
  await expectApps(sortedApps(page), log, roster, 'Harbour news', 'My tasks')
  const home = page.getByRole('navigation').getByRole('link', { name: 'Home', exact: true })
  await home.click()
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click()
  await save.click()
  await page.getByText('Your apps have been saved').waitFor()
  await home.click()
  await expectApps(apps(page), log, roster, 'Harbour news', 'My tasks')

  await manager.goto(`/members/${officer.id}/profile#homefeed`)
  await manager.getByRole('switch').first().waitFor()
  expect(await manager.getByText('Your apps above the home feed').count()).toBe(0)
})
