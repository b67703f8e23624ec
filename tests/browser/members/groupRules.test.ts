/*
 * Builds a group from two rules, a job title and attendance at an event, and compares its members
 * with a list computed straight from the tenant's data. It then edits the group while the form's
 * definition is held back, which must change the name and nothing else. Last, the rules change in
 * the data behind the open page, and the editor has to show the new values.
 */
import { hasAttended } from 'tenant/src/resolvers/posts/postAnswers'
import { expect } from 'vitest'
import { openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('rules choose the members of a group, and nobody who edits it loses any by the way', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, posts } = tenant.data
  const [name, title, ...jobs] = Array.from({ length: 5 }, () => drawWords(random, 1)) as [string, string, ...string[]]
  const event = posts.find((post) => members.filter(({ id }) => hasAttended(post, id)).length > 12)!
  event.content.title = title
  // Deals the three jobs out in turn: the members at 0, 3 and 6 get the first, those at 1, 4 and 7
  // the second.
  members.forEach(({ customFormFields }, at) => {
    customFormFields.job_title = { ...customFormFields.job_title!, value: jobs[at % 3]! }
  })
  // Both rules must hold, but one of the accepted values is enough for the first. The member at
  // index 5 has the third job and stays out even after attending.
  const idsWith = (...wanted: string[]) =>
    members.flatMap((member, at) => (wanted.includes(jobs[at % 3]!) && hasAttended(event, member.id) ? member.id : []))
  // A function, because the group does not exist until the first save; it is then the last in the
  // list.
  const group = () => tenant.data.groups.at(-1)!
  const idsInGroup = () => members.flatMap(({ id, groupIds }) => (groupIds.includes(group().id) ? id : []))
  const dialog = page.getByRole('dialog')
  const nameField = dialog.getByRole('textbox', { name: 'Group name' })
  const values = dialog.getByRole('textbox', { name: /^Accepted values/ })
  const rule = (number: number) => dialog.getByRole('group', { name: `Rule ${number}` })
  const press = (label: string) => dialog.getByRole('button', { name: label }).click()

  await openAs(page, tenant, members[0]!, '/membermanagement#group-management')
  await page.getByRole('button', { name: 'Create group' }).click()
  await nameField.fill(name)
  await page.getByRole('combobox', { name: 'What type of group is this?' }).click()
  await page.getByRole('option', { name: 'Member attributes' }).click()
  await press('Add a rule')
  await rule(1).getByRole('combobox').click()
  await page.getByRole('option', { name: 'job_title' }).click()
  await values.fill(`${jobs[0]}, ${jobs[1]}`)
  await press('Add a rule')
  await rule(2).getByRole('radio', { name: 'Attended event' }).click()
  await rule(2).getByRole('combobox').fill(title)
  await page.getByRole('option', { name: title }).click()
  await press('Save group')
  await dialog.waitFor({ state: 'detached' })
  expect(group().name).toBe(name)
  expect(idsInGroup()).toEqual(idsWith(jobs[0]!, jobs[1]!))

  // Held across the reload, so the editor opens without knowing the form's fields. Saving in that
  // state must not drop the accepted values, or the group would lose members.
  const release = tenant.hold('GetForm')
  await page.reload()
  await page.getByText(`${name} (ID:`).click()
  await page.getByRole('button', { name: 'Edit group' }).click()
  await rule(2).getByText(title).waitFor()
  expect(await values.inputValue()).toBe(`${jobs[0]}, ${jobs[1]}`)
  await nameField.press('End')
  await nameField.press('9')
  // A dispatched event skips Playwright's wait for the button to be enabled and steady, so the
  // save falls while the form is still outstanding.
  await dialog.getByRole('button', { name: 'Save group' }).dispatchEvent('click')
  await dialog.waitFor({ state: 'detached' })
  release()
  expect([group().name, idsInGroup()]).toEqual([`${name}9`, idsWith(jobs[0]!, jobs[1]!)])

  // a colleague's change
  group().userAttributes![0]!.value = [jobs.join(',')]
  // The page was not reloaded since the change, so values kept from the last edit would show two
  // jobs here instead of three.
  await page.getByRole('button', { name: 'Edit group' }).click()
  await values.waitFor()
  expect(await values.inputValue()).toBe(jobs.join(','))
})
