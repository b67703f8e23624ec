/*
 * Follows the ownership of a room through groups: an administrator links two groups as owners, and
 * their members find the room's settings. Then one group is removed again, at first against a
 * refusal of the server. Each of the two members belongs to a group of their own, so the removal
 * must cost one of them the room and leave it to the other. The helpers press and pick work the
 * administrator's page by the visible names.
 */
import type { Page } from 'playwright-core'
import { createGroup } from 'tenant/src/data/groups'
import { expect } from 'vitest'
import { openAs, openElsewhere } from './member'
import { expectProblems, test } from './test'
import { drawWords } from './writing'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/**
 * Typing into the box brings up its options, and the click on the exact name makes the choice; the
 * typed text alone does not count as one.
 */
async function pick(page: Page, field: string, name: string) {
  await page.getByRole('combobox', { name: field, exact: true }).fill(name)
  await page.getByRole('option', { name, exact: true }).click()
}

test('who belongs to a group that is given a room owns it, until the server agrees to take it back', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { data } = tenant
  const [ada] = data.members
  // The last two members who are neither administrators nor disabled, so that ownership can come
  // to them through the groups alone.
  const people = data.members.filter(({ adminLevel, disabled }) => adminLevel === 'none' && !disabled).slice(-2)
  // Takes rooms that neither of them owns yet; otherwise the check for missing settings below
  // would fail before anything is linked.
  const [room, otherRoom] = data.rooms.filter(({ ownerIds }) => !people.some(({ id }) => ownerIds.includes(id)))
  const [first, second, third] = [900, 901, 902].map((id) => createGroup(id, drawWords(random, 2), 'local'))
  data.groups.push(first!, second!, third!)
  people[0]!.groupIds.push(first!.id)
  people[1]!.groupIds.push(second!.id)
  const pages = await Promise.all(people.map((member) => openElsewhere(browser, tenant, member, `/rooms/${room!.id}`)))
  const settingsOf = (each: Page) => each.getByRole('button', { name: 'Room settings', exact: true })
  for (const each of pages) expect(await settingsOf(each).count()).toBe(0)

  await openAs(page, tenant, ada!, '/membermanagement#room-to-group')
  await pick(page, 'Choose a room to see its groups', room!.name)
  await page.getByRole('tab', { name: 'Owner', exact: true }).click()
  await pick(page, 'Groups', first!.name)
  await pick(page, 'Groups', second!.name)
  await press(page, 'Link')
  await page.getByRole('button', { name: `Remove ${second!.name}` }).waitFor()
  for (const each of pages) {
    // The pages were opened before the link was made, so they are loaded again before the button
    // is looked for.
    await each.reload()
    await settingsOf(each).waitFor()
  }

  // The third group is chosen but never linked. Changing the room must drop that choice and go
  // back to the tab "Member", or the group could be linked to the wrong room.
  await pick(page, 'Groups', third!.name)
  await page.getByRole('button', { name: 'Link', exact: true }).waitFor()
  await page.getByRole('combobox', { name: 'Choose a room to see its groups' }).press('Backspace')
  await pick(page, 'Choose a room to see its groups', otherRoom!.name)
  await page.getByRole('tab', { name: 'Member', exact: true, selected: true }).waitFor()
  expect(await page.getByText(third!.name).count()).toBe(0)

  await page.getByRole('combobox', { name: 'Choose a room to see its groups' }).press('Backspace')
  await pick(page, 'Choose a room to see its groups', room!.name)
  const reason = drawWords(random)
  // Refused once. The group must stay in the list and the dialog open, so that a second "Confirm"
  // is enough to try again.
  tenant.reply('RemoveRoomFromGroup', { error: reason, times: 1 })
  await press(page, `Remove ${first!.name}`)
  await press(page, 'Confirm')
  await page.getByRole('dialog').getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  const listed = page.getByText(`${first!.name} (ID:`)
  expect(await listed.count()).toBe(1)
  await press(page, 'Confirm')
  await listed.waitFor({ state: 'detached' })
  // The first member has lost the room with their group, while the second still owns it through
  // the other one.
  expect(people.map(({ id }) => room!.ownerIds.includes(id))).toEqual([false, true])

  // The same link seen from the side of the group: its list of rooms names the room, with the role
  // "Owner".
  await page.getByRole('tab', { name: 'Groups', exact: true }).click()
  await page.getByText(`${second!.name} (ID:${second!.id})`).click()
  await page.getByRole('tabpanel').getByRole('button', { name: 'Rooms', exact: true }).click()
  const dialog = page.getByRole('dialog', { name: 'Rooms' })
  await dialog.getByText(room!.name).waitFor()
  await dialog.getByText('Owner', { exact: true }).waitFor()
})
