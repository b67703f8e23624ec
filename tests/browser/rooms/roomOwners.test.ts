/*
 * Two owners have the settings of one room open at once and save different parts of them. The
 * first save is refused, the second owner's goes through, and then the first is repeated from a
 * form that was opened before that change. The room must end up with both.
 */
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('two owners change one room at the same time: both changes hold, and a refused save loses nothing', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const room = tenant.data.rooms[0]!
  const [name, folder, reason] = Array.from({ length: 3 }, () => drawWords(random, 2)) as [string, string, string]
  await openAs(page, tenant, ben!, '/rooms/1')
  const otherPage = await openElsewhere(browser, tenant, ada!, '/rooms/1')
  for (const each of [page, otherPage]) await each.getByRole('button', { name: 'Room settings', exact: true }).click()

  const nameField = page.getByRole('textbox', { name: 'Room name' })
  await nameField.fill(name)
  const folderField = otherPage.getByRole('textbox', { name: 'Folder name' }).first()
  await folderField.fill(folder)
  await otherPage.getByRole('checkbox', { name: /comments/i }).click()

  // One refusal only: the same button pressed again further down gets through, without anything
  // being filled in anew.
  tenant.reply('EditRoom', { error: reason, times: 1 })
  const save = page.getByRole('button', { name: 'Save', exact: true })
  await save.click()
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The field must still hold the new name while the room in the tenant's data doesn't have it
  // yet.
  expect([await nameField.inputValue(), room.name === name]).toEqual([name, false])

  await otherPage.getByRole('button', { name: 'Save', exact: true }).click()
  // The folder's new name has to be in the data before the first owner saves again. Otherwise the
  // order of the two saves would be open, and a stale form that overwrites the folder could go
  // unnoticed.
  await expect.poll(() => room.folders[0]!.name).toBe(folder)
  await save.click()
  await expect.poll(() => room.name).toBe(name)
  expect(room).toMatchObject({
    name,
    folders: [{ name: folder }, {}],
    typeSpecificProps: { roomSettings: { prohibitComments: true } },
  })
  await page.getByText(reason).waitFor({ state: 'detached' })
})
