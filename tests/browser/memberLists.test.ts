import { expect } from 'vitest'
import { expectSound } from './accessibility'
import { openAs, openElsewhere } from './member'
import { tabTo, watchFocus } from './page'
import { test } from './test'
import { drawWords } from './writing'

test('by keyboard alone an administrator goes through 250 members, and opens the profile of one', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members } = tenant.data
  const name = drawWords(random, 2)
  for (let id = 100_001; members.length < 250; id++) members.push({ ...members[1]!, id, displayName: `${name} ${id}` })
  await openAs(page, tenant, members.find(({ adminLevel }) => adminLevel === 'app')!, '/membermanagement')
  const search = page.getByRole('textbox', { name: 'Search members' })
  await search.focus()
  const unseen = await watchFocus(page)
  const next = page.getByRole('button', { name: 'Go to next page' })
  await tabTo(page, next)
  await page.keyboard.press('Enter')
  await page.getByText('101–200 of 250').waitFor()
  await page.getByRole('gridcell', { name: members[100]!.displayName, exact: true }).waitFor()
  await page.keyboard.press('Enter')
  await page.getByText('201–250 of 250').waitFor()
  expect(
    tenant.received('GetAppMemberDetails').map(({ body }) => JSON.stringify(body).match(/"page":(\d+)/)?.[1]),
  ).toEqual(['0', '100', '200'])

  const profile = page.getByRole('button', { name: `Open profile: ${members[200]!.displayName}`, exact: true })
  await expect.poll(() => profile.evaluate((button) => button.getBoundingClientRect().top)).toBeGreaterThan(0)
  await tabTo(page, page.getByRole('columnheader').first(), 'Shift+Tab')
  await page.keyboard.press('ArrowDown')
  await expect.poll(() => profile.evaluate((button) => button === document.activeElement)).toBe(true)
  await page.keyboard.press('Space')
  await page.getByRole('dialog').getByText(members[200]!.displayName).first().waitFor()
  await page.keyboard.press('Escape')
  await expect.poll(() => profile.evaluate((button) => button === document.activeElement)).toBe(true)

  await tabTo(page, search, 'Shift+Tab')
  await page.keyboard.type(members[249]!.displayName)
  await page.getByText('1–1 of 1').waitFor()
  await expectSound(page, page.getByRole('main'), 'a member who was searched for')
  expect(await unseen()).toEqual([])
})

test('where nothing hovers, who is blocked shows the way to remove them', async ({ browser, server: { tenant } }) => {
  const { blacklist, members } = tenant.data
  const admin = members.find(({ adminLevel }) => adminLevel === 'app')!
  const phone = { viewport: { width: 390, height: 700 }, hasTouch: true, isMobile: true }
  const page = await openElsewhere(browser, tenant, admin, '/membermanagement#inbound-blacklist', phone)
  const { text } = blacklist[0]!
  const remove = page.getByRole('button', { name: `Remove: ${text}` })
  await expect.poll(() => remove.evaluate((button) => getComputedStyle(button).opacity)).toBe('1')
  await remove.tap()
  await remove.waitFor({ state: 'detached' })
  expect(blacklist[0]!.deleted).toBe(true)
})
