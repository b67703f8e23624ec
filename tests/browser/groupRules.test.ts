/*
 * Builds a group from two rules on the group management page, then edits and saves it from two
 * browser pages in turn. After a save, the groupIds of the members in the tenant's data are
 * compared with a list that idsWith works out from the same data, so the result doesn't rest on
 * what the page shows. dialogOf and edit take the page as a parameter because the steps switch
 * between the two. The steps build on one another: the group created first is the one renamed,
 * widened and reopened later.
 */
import type { Page } from 'playwright-core'
import { hasAttended } from 'tenant/src/resolvers/postAnswers'
import { expect } from 'vitest'
import { openAs, openElsewhere } from './member'
import { test } from './test'
import { drawWords } from './writing'

const groups = '/membermanagement#group-management'

/**
 * Playwright looks locators up afresh at each use, so one result of dialogOf outlives reloads and
 * reopened dialogs.
 */
const dialogOf = (page: Page) => {
  const dialog = page.getByRole('dialog')
  return {
    name: dialog.getByRole('textbox', { name: 'Group name' }),
    values: dialog.getByRole('textbox', { name: /^Accepted values/ }),
    rule: (number: number) => dialog.getByRole('group', { name: `Rule ${number}` }),
    press: (name: string) => dialog.getByRole('button', { name }).click(),
    save: dialog.getByRole('button', { name: 'Save group' }),
    closed: () => dialog.waitFor({ state: 'detached' }),
  }
}

async function edit(page: Page, name: string) {
  await page.getByRole('textbox', { name: 'Filter groups' }).fill(name)
  // One remaining ID shows that the filter has taken hold; until then the lookups by name could
  // meet other groups.
  await expect.poll(() => page.getByText(/ID:/).count()).toBe(1)
  const isOpen = await page.getByRole('button', { name }).getAttribute('aria-expanded')
  // Clicked just when the entry isn't expanded yet, so that one already open stays open.
  if (isOpen !== 'true') await page.getByText(name).click()
  await page.getByRole('button', { name: 'Edit group' }).click()
  await dialogOf(page).name.waitFor()
}

test('rules choose the members of a group, and nobody who edits it loses any by the way', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const { members, posts } = tenant.data
  const [name, title, ...jobs] = Array.from({ length: 5 }, () => drawWords(random, 1)) as [string, string, ...string[]]
  const event = posts.find((post) => members.filter(({ id }) => hasAttended(post, id)).length > 12)!
  event.content.title = title
  members.forEach(({ customFormFields }, at) => {
    // Jobs are dealt by position: members 0, 3 and 6 get jobs[0], members 1, 4 and 7 get jobs[1].
    // idsWith repeats the same at % 3, so the order of members must not change during the test.
    customFormFields.job_title = { ...customFormFields.job_title!, value: jobs[at % 3]! }
  })
  const idsWith = (...wanted: string[]) =>
    members.flatMap((member, at) => (wanted.includes(jobs[at % 3]!) && hasAttended(event, member.id) ? member.id : []))
  // Looked up at each call as the last group, which is the new one once the first save has gone
  // through.
  const group = () => tenant.data.groups.at(-1)!
  const idsInGroup = () => members.flatMap(({ id, groupIds }) => (groupIds.includes(group().id) ? id : []))
  const admin = (username: string) => members.find((member) => member.username === username)!

  await openAs(page, tenant, admin('ada'), groups)
  await page.getByRole('button', { name: 'Create group' }).click()
  const dialog = dialogOf(page)
  await dialog.name.fill(name)
  await page.getByRole('combobox', { name: 'What type of group is this?' }).click()
  await page.getByRole('option', { name: 'Member attributes' }).click()
  await dialog.press('Add a rule')
  await dialog.rule(1).getByRole('combobox').click()
  await page.getByRole('option', { name: 'job_title' }).click()
  await dialog.values.fill(`${jobs[0]}, ${jobs[1]}`)
  await dialog.press('Add a rule')
  await dialog.rule(2).getByRole('radio', { name: 'Attended event' }).click()
  await dialog.rule(2).getByRole('combobox').fill(title)
  await page.getByRole('option', { name: title }).click()
  await dialog.save.click()
  await dialog.closed()
  expect(group().name).toBe(name)
  // Values within a rule are alternatives, while the two rules must both hold: either of two jobs,
  // and attendance. Both lists follow the order of members, so they compare directly.
  expect(idsInGroup()).toEqual(idsWith(jobs[0]!, jobs[1]!))

  // GetForm stays unanswered from before the reload until the dialog has closed, so the edit and
  // its save take place without that answer.
  const release = tenant.hold('GetForm')
  await page.reload()
  await edit(page, name)
  await dialog.rule(2).getByText(title).waitFor()
  expect(await dialog.values.inputValue()).toBe(`${jobs[0]}, ${jobs[1]}`)
  await dialog.name.press('End')
  await dialog.name.press('9')
  // dispatchEvent fires at once, without the waiting for a visible, stable and enabled button that
  // click() does.
  await dialog.save.dispatchEvent('click')
  await dialog.closed()
  release()
  expect([group().name, idsInGroup()]).toEqual([`${name}9`, idsWith(jobs[0]!, jobs[1]!)])

  const otherPage = await openElsewhere(browser, tenant, admin('chiara'), groups)
  const otherDialog = dialogOf(otherPage)
  // The old name still finds the group, since the renamed one merely has a 9 added and these
  // lookups match parts of a text.
  await edit(otherPage, name)
  await otherDialog.values.press('End')
  await otherDialog.values.pressSequentially(`,${jobs[2]}`)
  await otherDialog.save.click()
  await otherDialog.closed()
  expect(idsInGroup()).toEqual(idsWith(...jobs))

  await edit(page, name)
  expect(await dialog.values.inputValue()).toBe(`${jobs[0]}, ${jobs[1]},${jobs[2]}`)
  // Save has to be seen first; otherwise the wait for its absence could be met before the dialog
  // had drawn it.
  await dialog.save.waitFor()
  await dialog.rule(2).getByRole('radio', { name: 'Completed course' }).click()
  await dialog.save.waitFor({ state: 'detached' })
})
