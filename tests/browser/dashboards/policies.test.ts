/*
 * Follows an owner's view of who has yet to accept a room's policies, with the answers written
 * straight into the tenant's data. Three members share a drawn word in their names, so that one
 * search finds them whatever else the list holds. The owner orders the report twice, refused at
 * first, and then opens the row of a member who is halfway. Last, another member publishes one
 * more policy from a second browser page, and the owner's open row has to follow without a reload.
 */
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'
import { drawWords, writingOf } from '../writing'

test('who has yet to accept a room’s policies: found, reported as listed, and counted anew with the next policy', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, outbox, posts, rooms } = tenant.data
  const room = rooms.find(({ name }) => name === 'Fair conduct')!
  const policies = posts.filter(({ roomId }) => roomId === room.id)
  const [owner, author, done, late, never] = members.filter(({ id }) => room.memberIds.includes(id))
  const [family, title, reason] = [drawWords(random, 1), drawWords(random, 2), drawWords(random)]
  for (const [place, member] of [done!, late!, never!].entries()) {
    member.displayName = `${drawWords(random, 1)} ${family}`
    // By place, the first has accepted all policies, the second the first two and the third none.
    // There must be more than two policies, or the second would count as complete too.
    const accepted = [policies.length, 2, 0][place]!
    for (const [at, policy] of policies.entries()) {
      if (at < accepted) policy.answers![member.id] = { response: 1, checkedIn: false }
      else delete policy.answers![member.id]
    }
  }
  await openAs(page, tenant, owner!, `/rooms/${room.id}?page=policy`)
  const rows = page.locator('[data-rows] > *').filter({ has: page.getByRole('button', { name: 'Show policies' }) })
  const download = page.getByRole('button', { name: 'Download' })
  await page.getByText(`0 of ${policies.length} policies accepted`).first().waitFor()
  await page.getByRole('tab', { name: 'Incomplete' }).click()
  await page.getByRole('textbox', { name: 'Search' }).last().fill(family)

  // at once, before the list has followed
  tenant.reply('GetPolicyDashboardReport', { error: reason, times: 1 })
  await download.click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('textbox').fill('me@kiel.example')
  await dialog.getByRole('button', { name: 'Confirm' }).click()
  await dialog.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The refusal held for one request only, so nothing is mailed yet, and the next press of Confirm
  // goes through with the address still in the field.
  expect(outbox).toEqual([])
  await dialog.getByRole('button', { name: 'Confirm' }).click()
  await dialog.waitFor({ state: 'detached' })
  // The member who has accepted everything shares the searched word but is not listed: the report
  // keeps to the tab as well as to the search.
  expect(outbox).toMatchObject([
    { to: 'me@kiel.example', name: `Policies: ${late!.displayName}, ${never!.displayName}` },
  ])

  await expect.poll(() => rows.count()).toBe(2)
  const row = page.locator('[data-rows] > *').filter({ hasText: late!.displayName })
  await row.getByRole('button', { name: 'Show policies' }).click()
  await expect.poll(() => row.getByRole('img', { name: 'Completed' }).count()).toBe(2)

  const authorsPage = await openElsewhere(browser, tenant, author!)
  const post = writingOf(authorsPage)
  await post.begin(room.name)
  await post.title.fill(title)
  await post.press('Publish')
  // The new policy comes last, so its number is the new count: after 4 policies the row lists 05.
  // The written-out 0 fits only while the count has one digit.
  const count = policies.length + 1
  await row.getByText(`0${count} - ${title}`).waitFor()
  await row.getByText(`2 of ${count} policies accepted`).waitFor()
  await page
    .getByText(new RegExp(`^[01] of ${count} policies accepted`))
    .first()
    .waitFor()
  // The row was opened before the policy came, and the new count may not have folded it up.
  expect(await row.getByRole('button', { name: 'Hide policies' }).count()).toBe(1)
})
