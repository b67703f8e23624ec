/*
 * Plays the organisation chart in a browser against a server whose stored members the test can
 * read and change. One member gives another a manager, opens that manager's profile from the chart
 * and removes the report there twice. The first removal is answered with an error and the second
 * goes through, so both the page and the stored managerIds are checked.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a new manager finds the member in the own chart, who stays there while the server refuses to remove them', async ({
  page,
  random,
  server: { tenant },
  problems,
}) => {
  const [, ben, chiara, , eva] = tenant.data.members
  // Different first words keep the two names apart whatever is drawn.
  ben!.displayName = `Mia ${drawWords(random, 1)}`
  eva!.displayName = `Noor ${drawWords(random, 1)}`
  // Starting from an empty list lets the last comparison prove that the added manager is gone
  // again.
  ben!.managerIds = []
  const press = (name: string, from: { getByRole: typeof page.getByRole } = page) =>
    from.getByRole('button', { name }).click()

  await openAs(page, tenant, chiara!, `/members/${ben!.id}/profile`)
  await press('Edit the organisation')
  await press('Add a manager')
  await page.getByRole('combobox', { name: 'Member' }).fill(eva!.displayName)
  await page.getByRole('option', { name: eva!.displayName }).click()
  await press('Add as manager')
  await page.getByRole('group', { name: 'Manager' }).getByRole('button', { name: eva!.displayName }).first().click()

  const profile = page.getByRole('dialog').filter({ has: page.getByRole('heading', { name: eva!.displayName }) })
  const reports = profile.getByRole('group', { name: 'Direct reports' })
  await reports.getByText(ben!.displayName).waitFor()
  await press('Edit the organisation', profile)
  const reason = drawWords(random)
  tenant.reply('RemoveUserFromManagerInOrgCharts', { error: reason, times: 1 })
  await press(`Remove ${ben!.displayName}`, reports)
  await page.getByRole('alert').filter({ hasText: reason }).waitFor()
  await expectProblems(problems, RegExp(reason))
  // count() doesn't wait, so the alert must have come before it is read.
  expect(await reports.getByText(ben!.displayName).count()).toBe(1)
  await press(`Remove ${ben!.displayName}`, reports)
  await reports.getByText(ben!.displayName).waitFor({ state: 'detached' })
  expect(ben!.managerIds).toEqual([])

  await press('Close', profile)
  await profile.waitFor({ state: 'detached' })
})
