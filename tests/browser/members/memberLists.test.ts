/*
 * Covers the tables of the member administration in three ways: paging and searching by keyboard,
 * removing a blocked sender on a touch screen, and memory use when a table is opened and left
 * repeatedly. The tests are independent of one another and prepare or read the tenant's data
 * themselves.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { administratorOf, openAs, openElsewhere } from '../member'
import { tabTo, watchFocus } from '../page'
import { test } from '../test'

test('by keyboard alone an administrator goes through all members, and opens the profile of one', async ({
  page,
  server: { tenant },
}) => {
  const { members } = tenant.data
  const total = members.length
  // A page holds 100 members, so the second begins at index 100.
  const lastPage = members.slice(100)
  await openAs(page, tenant, administratorOf(tenant), '/membermanagement')
  const search = page.getByRole('textbox', { name: 'Search members' })
  await search.focus()
  const unseen = await watchFocus(page)
  const next = page.getByRole('button', { name: 'Go to next page' })
  await tabTo(page, next)
  await page.keyboard.press('Enter')
  await page.getByText(`101–${total} of ${total}`).waitFor()
  expect(await next.isDisabled()).toBe(true)
  // The number sent as `page` is how many members are skipped, hence 0 and then 100 instead of 0
  // and 1.
  expect(
    tenant.received('GetAppMemberDetails').map(({ body }) => JSON.stringify(body).match(/"page":(\d+)/)?.[1]),
  ).toEqual(['0', '100'])

  const profile = page.getByRole('button', { name: `Open profile: ${lastPage[0]!.displayName}`, exact: true })
  await expect.poll(() => profile.evaluate((button) => button.getBoundingClientRect().top)).toBeGreaterThan(0)
  // The header is the way into the table: one arrow down from it must land on the first row's
  // profile button, which the new page has to have brought into view.
  await tabTo(page, page.getByRole('columnheader').first(), 'Shift+Tab')
  await page.keyboard.press('ArrowDown')
  await expect.poll(() => profile.evaluate((button) => button === document.activeElement)).toBe(true)
  await page.keyboard.press('Space')
  await page.getByRole('dialog').getByText(lastPage[0]!.displayName).first().waitFor()
  await page.keyboard.press('Escape')
  await expect.poll(() => profile.evaluate((button) => button === document.activeElement)).toBe(true)

  await tabTo(page, search, 'Shift+Tab')
  await page.keyboard.type(lastPage.at(-1)!.displayName)
  await page.getByText('1–1 of 1').waitFor()
  await expectSound(page, page.getByRole('main'), 'a member who was searched for')
  expect(await unseen()).toEqual([])
})

test('where nothing hovers, who is blocked shows the way to remove them', async ({ browser, server: { tenant } }) => {
  const { blacklist } = tenant.data
  const admin = administratorOf(tenant)
  const phone = { viewport: { width: 390, height: 700 }, hasTouch: true, isMobile: true }
  const page = await openElsewhere(browser, tenant, admin, '/membermanagement#inbound-blacklist', phone)
  const { text } = blacklist[0]!
  const remove = page.getByRole('button', { name: `Remove: ${text}` })
  // Polled without hovering, since a button that appears just under a pointer could not be found
  // on such a device.
  await expect.poll(() => remove.evaluate((button) => getComputedStyle(button).opacity)).toBe('1')
  await remove.tap()
  await remove.waitFor({ state: 'detached' })
  // The entry stays in the tenant's list and is merely marked as deleted.
  expect(blacklist[0]!.deleted).toBe(true)
})

test('a table leaves nothing in memory once it has gone', async ({ page, server: { tenant } }) => {
  // Twenty members keep the table small, which makes the many visits quick.
  tenant.data.members.splice(20)
  await openAs(page, tenant, administratorOf(tenant), '/membermanagement')
  const tools = await page.context().newCDPSession(page)
  const tabs = page.getByRole('tab', { name: /Member details|Blocked senders/ })
  await tabs.last().waitFor()
  // Every visit ends on the list, so no table is open when the nodes and listeners are counted.
  const countAfter = async (visits: number) => {
    await tabs.evaluateAll(async ([table, list], times) => {
      const open = async (tab: Element, isTable: boolean) => {
        ;(tab as HTMLElement).click()
        // Waits frame by frame until a grid cell is there if the table was opened, or until none
        // is left if the list was.
        while (!document.querySelector('[role=gridcell]') === isTable) await new Promise(requestAnimationFrame)
      }
      for (let visit = 0; visit < times; visit++) {
        await open(table!, true)
        await open(list!, false)
      }
      await new Promise((done) => setTimeout(done, 500)) // a timer holds the last table for a moment
    }, visits)
    // Without a collection first, discarded nodes that are merely waiting to be freed would count
    // as leaks.
    await page.requestGC()
    return tools.send('Memory.getDOMCounters')
  }
  // The first two visits take in what is loaded once and kept. Eight more may then add less than 5
  // percent: from 1000 nodes, the count has to stay below 1050, which a table left behind at each
  // visit would soon exceed.
  const early = await countAfter(2)
  const late = await countAfter(8)
  expect(late.nodes).toBeLessThan(early.nodes * 1.05)
  expect(late.jsEventListeners).toBeLessThan(early.jsEventListeners * 1.05)
})
