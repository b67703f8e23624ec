/*
 * Gives a room to two groups as owners and follows what that means for the people in them. Two
 * ordinary members are put into one group each, and one of them has the room open elsewhere, at
 * first without its settings. An administrator links both groups, after which that member finds
 * the settings on reloading. A third group is picked but not linked, and must be gone when another
 * room is chosen.
 */
import type { Page } from 'playwright-core'
import { createGroup } from 'tenant/src/data/groups'
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

async function pick(page: Page, field: string, name: string) {
  await page.getByRole('combobox', { name: field, exact: true }).fill(name)
  await page.getByRole('option', { name, exact: true }).click()
}

test('who belongs to a group that is given a room as owner has its settings, and no other room gets the group', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const { members, rooms, groups } = tenant.data
  const people = members.filter(({ adminLevel, disabled }) => adminLevel === 'none' && !disabled).slice(-2)
  // Neither of the two may own these rooms beforehand, or the settings would be there without any
  // group.
  const [room, otherRoom] = rooms.filter(({ ownerIds }) => !people.some(({ id }) => ownerIds.includes(id)))
  const [first, second, third] = [900, 901, 902].map((id) => createGroup(id, drawWords(random, 2), 'local'))
  groups.push(first!, second!, third!)
  people[0]!.groupIds.push(first!.id)
  people[1]!.groupIds.push(second!.id)
  const otherPage = await openElsewhere(browser, tenant, people[0]!, `/rooms/${room!.id}`)
  const settings = otherPage.getByRole('button', { name: 'Room settings', exact: true })
  expect(await settings.count()).toBe(0)

  await openAs(page, tenant, members[0]!, '/membermanagement#room-to-group')
  await pick(page, 'Choose a room to see its groups', room!.name)
  await page.getByRole('tab', { name: 'Owner', exact: true }).click()
  await pick(page, 'Groups', first!.name)
  // Both groups are picked before the one press on "Link", so a single request has to bring in the
  // people of each.
  await pick(page, 'Groups', second!.name)
  await press(page, 'Link')
  await page.getByRole('button', { name: `Remove ${second!.name}` }).waitFor()
  // The room lists persons as owners, not groups: linking must have added the member of either
  // group.
  expect(people.map(({ id }) => room!.ownerIds.includes(id))).toEqual([true, true])
  await otherPage.reload()
  await settings.waitFor()

  await pick(page, 'Groups', third!.name)
  // The button shows that the third group is picked. The room is changed at this point, with the
  // link still open.
  await page.getByRole('button', { name: 'Link', exact: true }).waitFor()
  await page.getByRole('combobox', { name: 'Choose a room to see its groups' }).press('Backspace')
  await pick(page, 'Choose a room to see its groups', otherRoom!.name)
  // The other room starts on "Member" although "Owner" was chosen before, and this wait makes sure
  // that it has come before the names are counted.
  await page.getByRole('tab', { name: 'Member', exact: true, selected: true }).waitFor()
  expect(await page.getByText(third!.name).count()).toBe(0)

  await page.getByRole('tab', { name: 'Groups', exact: true }).click()
  await page.getByText(`${second!.name} (ID:${second!.id})`).click()
  await page.getByRole('tabpanel').getByRole('button', { name: 'Rooms', exact: true }).click()
  const dialog = page.getByRole('dialog', { name: 'Rooms' })
  await dialog.getByText(room!.name).waitFor()
  await dialog.getByText('Owner', { exact: true }).waitFor()
})
