/*
 * Gives and takes back badges as the member with the `app` admin level, once by hand and once
 * through an uploaded file. Names and colours are drawn and written into the tenant's data before
 * a page opens. Each step is then checked twice, in what the page shows and in the badges that the
 * tenant's members hold. Refusals are set for a single request, so pressing the same button again
 * goes through.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { rgb } from './look'
import { openAs, openElsewhere } from './member'
import { follow } from './page'
import { expectProblems, test } from './test'
import { drawWords } from './writing'

/**
 * The name is exact because "Upload" would otherwise match "Upload users CSV" as well.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const whoAwards = ({ data }: Tenant) => data.members.find(({ adminLevel }) => adminLevel === 'app')!
/** Those who hold no badge yet, and are nobody special. */
const othersOf = ({ data }: Tenant) =>
  data.members.filter(({ adminLevel, badges, disabled }) => adminLevel === 'none' && !badges.length && !disabled)

/**
 * Needs the badges page to be open. The dialog is there when this returns, so callers can read
 * from it without waiting.
 */
async function openHolders(page: Page, badge: string) {
  await page.getByRole('group', { name: badge }).getByRole('button', { name: 'View members' }).click()
  const dialog = page.getByRole('dialog', { name: badge })
  await dialog.waitFor()
  return dialog
}

test('a badge shows on the picture at posts once it is given, and until it is taken back', async ({
  browser,
  page,
  random,
  look,
  problems,
  server: { tenant },
}) => {
  const badge = tenant.data.badges[0]!
  badge.name = drawWords(random, 2)
  badge.meta = { profileHighlight: true, profileHighlightColor: look.color }
  const [holder, reader] = othersOf(tenant) as [Tenant['data']['members'][number], Tenant['data']['members'][number]]
  holder.displayName = drawWords(random, 2)
  const post = tenant.data.posts[0]!
  // The holder becomes the author of the post, whose picture the other member looks at later.
  post.userId = holder.id
  const [reason, otherReason] = [drawWords(random), drawWords(random)]
  const ringIn = (part: Pick<Page, 'locator'>) => part.locator('.avatar-highlight').first()
  // Computed styles give colours in the `rgb(…)` form, so the drawn colour goes through `rgb`
  // before it is compared.
  const colorOf = (ring: ReturnType<typeof ringIn>) => ring.evaluate((each) => getComputedStyle(each).borderTopColor)

  await openAs(page, tenant, whoAwards(tenant), `/members/${holder.id}/profile`)
  await press(page, 'Add badge')
  const award = page.getByRole('dialog', { name: 'Add badge' })
  await award.getByRole('combobox').fill(badge.name)
  await award.getByRole('option', { name: badge.name }).click()
  // Choosing the badge isn't enough: the preview has no ring until the box is checked.
  expect(await ringIn(award).count()).toBe(0)
  await award.getByRole('checkbox').check()
  expect(await colorOf(ringIn(award))).toBe(rgb(look.color))
  tenant.reply('AddBadgeToUser', { error: reason, times: 1 })
  await press(page, 'Save')
  await award.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  expect(await page.getByText('The badge has been awarded').count()).toBe(0)
  await press(page, 'Save')
  await page.getByText('The badge has been awarded').waitFor()
  await award.waitFor({ state: 'detached' })
  await page.getByRole('group', { name: 'Badges' }).getByText(badge.name).waitFor()
  // Once the dialog is gone, the focus has to be back on the button that opened it.
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('Add badge')

  const otherPage = await openElsewhere(browser, tenant, reader, `/posts/${post.id}`)
  await expect.poll(() => colorOf(ringIn(otherPage.getByRole('article').first()))).toBe(rgb(look.color))

  await follow(page, '/badges')
  await expectProblems(problems, /appRouter.navigate/)
  const dialog = await openHolders(page, badge.name)
  // Reads the number from the text, 12 from "12 members", so that "11 members" can be expected
  // after the removal.
  const count = Number.parseInt((await dialog.getByText(/^\d+ members$/).textContent())!, 10)
  await dialog.getByRole('combobox').fill(holder.displayName)
  await dialog.getByRole('option', { name: holder.displayName }).click()
  const remove = dialog.getByRole('button', { name: `Remove ${holder.displayName}` })
  tenant.reply('RemoveBadgeFromUser', { error: otherReason, times: 1 })
  await remove.click()
  await dialog.getByText(otherReason).waitFor()
  await expectProblems(problems, new RegExp(otherReason))
  await remove.click()
  await remove.waitFor({ state: 'detached' })
  await dialog.getByText(`${count - 1} members`, { exact: true }).waitFor()
  // Empty and not merely shorter, because `othersOf` picks members without any badge.
  expect(holder.badges).toEqual([])
})

test('exactly those whom a file names get the badge, and the report names who couldn’t', async ({
  page,
  random,
  server: { tenant },
}) => {
  const badge = tenant.data.badges[2]!
  badge.name = drawWords(random, 2)
  // `othersOf` filters into a new array, so shuffling it leaves the tenant's own list in order.
  const [byId, byMail, other] = othersOf(tenant).sort(() => random() - 0.5) as Tenant['data']['members']
  const unknown = `${drawWords(random, 1)}@nowhere.example`
  // A function, as it is asked before the upload and again after it. Badges are compared as
  // objects, not by name.
  const holders = () => tenant.data.members.filter(({ badges }) => badges.some((award) => award.badge === badge))
  const before = holders()
  // The first two members are each named twice, alone and together in the third row, yet get one
  // badge each. In the last row an id such as `17x` mustn't be read as 17, which would give the
  // badge to `other`, and the address belongs to nobody.
  const rows = [`${byId!.id};`, `;${byMail!.email}`, `${byId!.id};${byMail!.email}`, `${other!.id}x;${unknown}`]

  await openAs(page, tenant, whoAwards(tenant), '/badges')
  await openHolders(page, badge.name)
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Upload users CSV')
  // A byte order mark, semicolons and CRLF, as spreadsheets write them: the mark mustn't become
  // part of the first column's name.
  const buffer = Buffer.from(`\uFEFFuser_id;email\r\n${rows.join('\r\n')}\r\n`)
  await (await chooser).setFiles({ name: 'holders.csv', mimeType: 'application/vnd.ms-excel', buffer })
  const found = page.getByRole('dialog', { name: 'Award this badge to' })
  await found.getByRole('group', { name: 'Member ids' }).getByText(`${byId!.id}`, { exact: true }).waitFor()
  await press(page, 'Upload')
  const report = page.getByRole('dialog').filter({ hasText: 'Successful Associations' })
  await report.getByRole('list', { name: 'Failed Associations' }).getByText(unknown).waitFor()
  // Sorted copies are compared, so the order doesn't matter but one holder too many does, `other`
  // included.
  expect(holders().toSorted((a, b) => a.id - b.id)).toEqual([...before, byId!, byMail!].toSorted((a, b) => a.id - b.id))
  await press(page, 'Got it')
  await page.getByText(`${before.length + 2} members`, { exact: true }).waitFor()
  // The report has closed and the list of holders beneath it is still open.
  expect(await page.getByRole('dialog').count()).toBe(1)
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('Upload users CSV')
})
