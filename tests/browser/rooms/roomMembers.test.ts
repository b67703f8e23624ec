/*
 * Has the owner of a room add people by name, by group and by a name merely typed, while another
 * member watches the list in a second browser. That page is opened first and never reloaded, so
 * what it shows has come to it as news. Afterwards two changes that can't be made are tried: one
 * is refused by the server and taken back on the page, the other is explained and leaves the
 * members as they were.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawMember, openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'

/** "Harbour news" belongs to Ben. */
const roomId = 1

/**
 * Rows are found by the name they contain. The options and the menu are looked for in the whole
 * page, since they need not lie within the panel.
 */
function membersOf(page: Page) {
  const list = page.getByRole('tabpanel')
  const row = (name: string) => list.locator('[data-rows] > *').filter({ hasText: name })
  return {
    row,
    owner: (name: string) => row(name).getByText('Owner', { exact: true }),
    async pick(field: string, name: string) {
      await list.getByRole('combobox', { name: field }).fill(name)
      await page.getByRole('option', { name }).last().click()
    },
    press: (name: string) => list.getByRole('button', { name }).click(),
    async choose(name: string, action: string) {
      await row(name).getByRole('button', { name: 'More', exact: true }).click()
      await page.getByRole('menu').getByText(action).click()
    },
  }
}

test('owners fill a room, others see it at once, and what can’t be changed says why', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, groups, rooms } = tenant.data
  const newOwner = drawMember(tenant, random, { id: 40 }).displayName
  const inGroup = drawMember(tenant, random, { id: 41 })
  const typed = drawMember(tenant, random, { id: 42 }).displayName
  const group = Object.assign(groups[1]!, { name: `Group ${random()}` })
  inGroup.groupIds = [group.id]
  const elsewhere = await openElsewhere(browser, tenant, members[3]!, `/rooms/${roomId}/members`)
  const reader = membersOf(elsewhere)
  await reader.row(members[0]!.displayName).waitFor()

  await openAs(page, tenant, members[1]!, `/rooms/${roomId}/members`)
  const { owner, pick, press, choose } = membersOf(page)
  await press('Add members')
  await pick('Owners', newOwner)
  // The group is picked as one entry, but its member has to get a row of his own in the list.
  await pick('Members', group.name)
  // with the press the typed name becomes a tag, which needs another line
  const field = page.getByRole('combobox', { name: 'Owners' })
  await field.fill(typed)
  await field.press('Escape')
  // The button is held down for 90 milliseconds, so the layout can move between press and release.
  // The click has to count all the same.
  await page.getByRole('button', { name: 'Save changes' }).click({ delay: 90 })
  await reader.owner(newOwner).waitFor()
  await reader.row(inGroup.displayName).waitFor()
  await reader.owner(typed).waitFor()
  const { memberIds } = rooms[0]!
  await elsewhere.getByText(`Members of this room: ${memberIds.length}`).waitFor()
  await elsewhere.context().close()

  const reason = `No ${random()}`
  // The delay leaves time to see the owner's mark vanish at once. With the refusal it has to come
  // back.
  tenant.reply('setMemberAsRoomOwner', { error: reason, delay: 500 })
  await choose(newOwner, 'Room owner')
  await owner(newOwner).waitFor({ state: 'detached' })
  await page.getByText(reason).waitFor()
  await owner(newOwner).waitFor()

  // He came in through the group, so he can't be removed alone: the page says so and stays where
  // it is.
  await choose(inGroup.displayName, 'Remove from room')
  await page.getByText('This member is part of a group.').waitFor()
  expect(rooms[0]!.memberIds).toEqual(memberIds)
  expect(new URL(page.url()).pathname).toBe(`/rooms/${roomId}/members`)
  await expectProblems(problems, new RegExp(reason))
})
