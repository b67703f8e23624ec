/*
 * Checks who sees an element under a show and hide rule: a member excepted by name, one outside
 * the hidden group, and one inside it. The rule is then rewritten through the workbench form and
 * takes effect on the open page. At the end the rules cannot be read at all, and the element
 * shows.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { signIn } from './page'
import { expectProblems, test } from './test'

const openSection = async (page: Page) => {
  await page.goto('/workbench/showhide')
  // This button tells that the section has rendered. The returned one is not awaited, since for
  // some members it must be missing.
  await page.getByRole('button', { name: 'Clicked' }).waitFor()
  return page.getByRole('button', { name: 'Outlined inside' })
}

test('a rule hides an element from a group but not from one of its members, and styles it', async ({
  browser,
  page,
  look,
  problems,
  server: { tenant, url },
}) => {
  const [ada, ben] = tenant.data.members
  // A group that the first member has and the second lacks, so that one rule tells them apart.
  const [groupId] = ada!.groupIds.filter((id) => !ben!.groupIds.includes(id))
  // Shares the group without being excepted, so the rule hides the element from this member.
  const other = tenant.data.members.find(({ id, groupIds }) => id !== ada!.id && groupIds.includes(groupId!))!
  tenant.data.settings.showHide.settings['workbench-inner'] = {
    showExclude: [{ type: 'group', id: groupId }],
    showInclude: [{ type: 'user', id: ada!.id }],
    customCSS: 'letter-spacing: 3px',
  }

  for (const member of [ada!, ben!]) {
    // A context of its own gives each member separate cookies and storage.
    const context = await browser.newContext({ baseURL: url })
    const theirs = await context.newPage()
    await theirs.goto('/')
    await signIn(theirs, look, member)
    const element = await openSection(theirs)
    expect(await element.evaluate((button) => getComputedStyle(button).letterSpacing)).toBe('3px')
    await context.close()
  }

  const reads = () => tenant.received('GetShowHideSettings').length
  // Counted after the two visits above, so the checks below look at the increase alone.
  const before = reads()
  await page.goto('/')
  await signIn(page, look, other)
  await expect.poll(reads).toBe(before + 1) // the frame's first queries ask for the rules already
  const element = await openSection(page)
  await expect.poll(() => element.count()).toBe(0) // the workbench doesn't wait for the member, as the frame does
  // The full page load in openSection asks for the rules once more.
  expect(reads()).toBe(before + 2)

  // Saved without anyone hidden, this replaces the group rule: the element appears, now with 5px.
  await page.getByLabel('Element id').fill('workbench-inner')
  await page.getByLabel('Style').fill('letter-spacing: 5px')
  await page.getByRole('button', { name: 'Save rule' }).click()
  await element.first().waitFor()
  expect(await element.first().evaluate((button) => getComputedStyle(button).letterSpacing)).toBe('5px')
  await page.getByLabel('Hidden from the member').fill(String(other.id))
  await page.getByRole('button', { name: 'Save rule' }).click()
  await expect.poll(() => element.count()).toBe(0)

  // Without rules the element is shown and not hidden.
  tenant.reply('GetShowHideSettings', { error: 'Not today' })
  await openSection(page)
  await element.waitFor()
  await expectProblems(problems, /Not today/)
})
