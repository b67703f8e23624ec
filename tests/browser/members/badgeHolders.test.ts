/*
 * Follows one badge through its life: an administrator awards it on a profile, another member sees
 * its coloured ring at a post, and then it is removed in the badge's members dialog and handed out
 * again by a CSV file. The tenant's data is altered before the first page opens, and the later
 * steps build on the earlier ones, as the member counts 2, 1 and 3 show. Two operations are
 * refused once on the way, and the same step is then repeated with success.
 */
import type { Locator } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { rgb } from '../look'
import { administratorOf, openAs, openElsewhere } from '../member'
import { follow } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

type Member = Tenant['data']['members'][number]

test('a badge shows at posts from its award until it is taken back; a file gives it to exactly those it names', async ({
  browser,
  page,
  random,
  look,
  problems,
  server: { tenant },
}) => {
  const { badges, members, posts } = tenant.data
  const [badge, post] = [badges[2]!, posts[0]!]
  badge.name = drawWords(random, 2)
  badge.meta = { profileHighlight: true, profileHighlightColor: look.color }
  // The holder must start without badges: the removal is checked against an empty list, and the
  // counts in the dialog assume that the award adds exactly one.
  const isPlain = (each: Member) => each.adminLevel === 'none' && !each.badges.length && !each.disabled
  const [holder, reader, named] = members.filter(isPlain) as [Member, Member, Member]
  holder.displayName = drawWords(random, 2)
  post.userId = holder.id
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const focused = () => page.evaluate(() => document.activeElement?.textContent)
  const ringIn = (part: Locator) => part.locator('.avatar-highlight')
  // Polled, since the ring may take its colour a moment after it appears. `evaluate` also demands
  // that exactly one ring lies in the given part.
  const expectRing = (part: Locator) =>
    expect.poll(() => ringIn(part).evaluate((ring) => getComputedStyle(ring).borderTopColor)).toBe(rgb(look.color))
  /** Tries what the server refuses once; the reason has to show. */
  const refuse = async (operation: string, press: () => Promise<unknown>) => {
    const reason = drawWords(random)
    tenant.reply(operation, { error: reason, times: 1 })
    await press()
    await page.getByRole('dialog').getByText(reason).waitFor()
    await expectProblems(problems, new RegExp(reason))
  }

  await openAs(page, tenant, administratorOf(tenant), `/members/${holder.id}/profile`)
  await press('Add badge')
  const award = page.getByRole('dialog', { name: 'Add badge' })
  await award.getByRole('combobox').fill(badge.name)
  await award.getByRole('option', { name: badge.name }).click()
  expect(await ringIn(award).count()).toBe(0)
  await award.getByRole('checkbox').check()
  await expectRing(award)
  const success = page.getByText('The badge has been awarded')
  await refuse('AddBadgeToUser', () => press('Save'))
  // The refused attempt must not report success. The dialog stays open with its choices, so the
  // second Save needs no new input.
  expect(await success.count()).toBe(0)
  await press('Save')
  await success.waitFor()
  await award.waitFor({ state: 'detached' })
  await page.getByRole('group', { name: 'Badges' }).getByText(badge.name).waitFor()
  expect(await focused()).toBe('Add badge')

  const otherPage = await openElsewhere(browser, tenant, reader, `/posts/${post.id}`)
  await expectRing(otherPage.getByRole('article').first())

  await follow(page, '/badges')
  await expectProblems(problems, /appRouter.navigate/)
  await page.getByRole('group', { name: badge.name }).getByRole('button', { name: 'View members' }).click()
  const dialog = page.getByRole('dialog', { name: badge.name })
  await dialog.getByText('2 members', { exact: true }).waitFor()
  await dialog.getByRole('combobox').fill(holder.displayName)
  await dialog.getByRole('option', { name: holder.displayName }).click()
  const remove = dialog.getByRole('button', { name: `Remove ${holder.displayName}` })
  await refuse('RemoveBadgeFromUser', () => remove.click())
  await remove.click()
  await remove.waitFor({ state: 'detached' })
  await dialog.getByText('1 member', { exact: true }).waitFor()
  expect(holder.badges).toEqual([])

  // The wait begins before the click, because a file chooser that opens earlier than the wait
  // would be missed.
  const chooser = page.waitForEvent('filechooser')
  await press('Upload users CSV')
  const unknown = `${drawWords(random, 1)}@nowhere.example`
  // The rows name a member by ID, by email and by both, so the holder comes up twice but may count
  // once. The last row has to fail as a whole: an ID such as `7x` must not be read as 7, which
  // would give the reader the badge.
  const rows = [
    'user_id;email',
    `${holder.id};`,
    `;${named.email}`,
    `${holder.id};${named.email}`,
    `${reader.id}x;${unknown}`,
  ]
  const buffer = Buffer.from(`\uFEFF${rows.join('\r\n')}\r\n`)
  await (await chooser).setFiles({ name: 'holders.csv', mimeType: 'application/vnd.ms-excel', buffer })
  await page.getByRole('group', { name: 'Member IDs' }).getByText(`${holder.id}`, { exact: true }).waitFor()
  await press('Upload')
  await page.getByRole('list', { name: 'Failed Associations' }).getByText(unknown).waitFor()
  await press('Got it')
  // One holder was there before the test, as the 1 after the removal shows; the file adds `holder`
  // and `named`, which makes 3.
  await dialog.getByText('3 members', { exact: true }).waitFor()
  const holds = ({ badges }: Member) => badges.some((award) => award.badge === badge)
  expect([holder, named, reader].map(holds)).toEqual([true, true, false])
  expect([await page.getByRole('dialog').count(), await focused()]).toEqual([1, 'Upload users CSV'])
})
