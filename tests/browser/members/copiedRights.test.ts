/*
 * Copies the rights of one member to another while the answers about the source are held back. Ben
 * is picked first and Dmitri right after him, so whatever arrives late must not mix Ben's rights
 * into the copy. The rooms, groups and admin levels are set up so that each wrong outcome would
 * show in the final comparison with Greta's data.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('on a slow line the target gets the rights of the source that is shown, and keeps the own ones', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, groups, rooms } = tenant.data
  const [admin, ben, , dmitri] = members
  const greta = members.find(({ username }) => username === 'greta')!
  for (const member of [ben!, dmitri!, greta]) member.displayName = drawWords(random, 2)
  const [own, shared, former] = groups.filter(({ type }) => type === 'local')
  // Clears the three from the rooms, so that the roles compared at the end come from the pushes
  // below or from the copying.
  for (const room of rooms)
    for (const list of ['memberIds', 'ownerIds'] as const)
      room[list] = room[list].filter((id) => ![ben, dmitri, greta].some((member) => member!.id === id))
  const [ownRoom, led, unticked, bensRoom] = rooms
  for (const room of [ownRoom!, led!, unticked!, bensRoom!]) room.name = drawWords(random, 2)
  // Greta owns this room while Dmitri is just a member of it: copying must not lower her to his
  // role.
  ownRoom!.memberIds.push(greta.id)
  ownRoom!.ownerIds.push(greta.id)
  bensRoom!.memberIds.push(ben!.id)
  for (const room of [ownRoom!, led!, unticked!]) room.memberIds.push(dmitri!.id)
  led!.ownerIds.push(dmitri!.id)
  Object.assign(ben!, { groupIds: [former!.id], adminLevel: 'none' })
  Object.assign(dmitri!, { groupIds: [shared!.id], adminLevel: 'app' })
  Object.assign(greta, { groupIds: [own!.id], adminLevel: 'none' })

  await openAs(page, tenant, admin!, '/membermanagement#copy-member-permissions')
  const pick = async (picker: string, { displayName }: typeof greta) => {
    await page.getByRole('combobox', { name: picker }).click()
    await page.keyboard.insertText(displayName) // a picker that holds somebody takes no text
    await page.getByRole('option', { name: displayName }).click()
  }
  const box = (name: string) => page.getByRole('checkbox', { name, exact: true })
  const button = page.getByRole('button', { name: 'Copy permissions' })

  // known to the client, until it is lowered
  await pick('Copy permissions from', dmitri!)
  await box('App Admin').waitFor()
  // The page has already shown the level `app`. Had it kept that answer, Greta would end up with
  // `app` instead of `team`.
  dmitri!.adminLevel = 'team'

  const answers = ['GetMemberProfile', 'GetRoomList'].map((name) => tenant.hold(name))
  await pick('Copy permissions from', ben!)
  await pick('Copy permissions from', dmitri!)
  await pick('Copy them to', greta)
  // The button is checked before each release, so it has to be disabled with both answers
  // outstanding and still with one.
  for (const answer of answers) {
    expect(await button.isDisabled()).toBe(true)
    answer()
  }
  await box('Team Admin').waitFor()
  await box(unticked!.name).click()
  // The filter takes the unticked room out of sight before the copy is sent; its box must count as
  // unticked even when it is not shown.
  await page.getByPlaceholder('Find rooms by name or number').fill(led!.name)
  await box(unticked!.name).waitFor({ state: 'detached' })
  await button.click()
  await page.getByText('Added. It may take').waitFor()

  expect(greta).toMatchObject({ adminLevel: 'team', groupIds: [own!.id, shared!.id] })
  // Gives the pair member, owner. The room that Dmitri leads yields true twice, while the unticked
  // room and Ben's room yield false twice.
  const rolesIn = (room: (typeof rooms)[number]) => [room.memberIds, room.ownerIds].map((ids) => ids.includes(greta.id))
  expect([ownRoom!, led!, unticked!, bensRoom!].map(rolesIn)).toEqual([
    [true, true],
    [true, true],
    [false, false],
    [false, false],
  ])
})
