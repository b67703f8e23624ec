/*
 * Edits a room in place and lets four things disturb it: a step back in the history, a change by
 * another owner, a refused removal of a folder and a link to another room. The first edit is saved
 * and must hold its own changes beside those of the other owner. The second is given up for the
 * other room, and nothing of it may reach the data.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('an owner changes a room in place: nothing that others change meanwhile is undone, and nothing is left unasked', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const room = tenant.data.rooms[0]! // his, with the folders "General" and "Timetables"
  const [name, description, folder] = Array.from({ length: 3 }, () => drawWords(random, 2))
  room.name = name!
  // A copy with one setting changed. It is put into the room only after the edit has begun, so the
  // page works with the older settings until it saves.
  const changed = { ...room.typeSpecificProps!.roomSettings, sortAlpha: 'titleAlphaDesc' }

  await openAs(page, tenant, ben, '/rooms/1')
  const settings = page.getByRole('tabpanel')
  const press = (button: string) => page.getByRole('button', { name: button, exact: true }).click()
  await press('Room settings')
  const nameField = settings.getByRole('textbox', { name: 'Room name' })
  await settings.locator('[role=textbox][contenteditable]').fill(description!)
  const folderNames = settings.getByRole('textbox', { name: 'Folder name' })
  await folderNames.first().fill(folder!)
  await page.goBack() // to the posts, which wait until the edit has ended

  room.typeSpecificProps!.roomSettings = changed // by another owner
  await settings.getByRole('button', { name: 'Remove' }).last().click()
  // Refused once: the question stays open with the reason, and its "Confirm" can be pressed again
  // for the removal that succeeds.
  tenant.reply('DeleteFolder', { error: 'In use', times: 1 })
  const question = page.getByRole('dialog', { name: 'Warning' })
  await question.getByRole('button', { name: 'Confirm' }).click()
  await question.getByText('In use').waitFor()
  await expectProblems(problems, /In use/)
  await question.getByRole('button', { name: 'Confirm' }).click()
  await expect.poll(() => folderNames.count()).toBe(1)

  // Another room: asked first, and only there.
  const elsewhere = page.getByRole('link', { name: 'Crew lounge' })
  const unsaved = page.getByRole('dialog', { name: 'Unsaved Content' })
  await elsewhere.click()
  await unsaved.getByRole('button', { name: 'Cancel' }).click()
  await unsaved.waitFor({ state: 'detached' })
  expect(new URL(page.url()).pathname).toBe('/rooms/1/details')
  // Reads a single field, which works since one of the two folders is gone. Its new name is not
  // saved yet and must have outlasted the cancelled leaving.
  expect(await folderNames.inputValue()).toBe(folder)

  // The key sets the cursor behind the name, so that "!" is added to it and the rest stays.
  await nameField.press('End')
  await nameField.pressSequentially('!')
  await press('Save')
  await page
    .getByRole('heading', { name: `${name}!` })
    .first()
    .waitFor()
  await settings.getByRole('link', { name: ben.displayName }).waitFor()
  // The settings must equal those of the other owner: a save that sent back what the page had
  // loaded would undo his sorting.
  expect(room).toMatchObject({
    name: `${name}!`,
    folders: [{ name: folder }],
    typeSpecificProps: { roomDetails: expect.stringContaining(description!), roomSettings: changed },
  })

  await settings.getByRole('button', { name: 'Room settings' }).click()
  await nameField.fill('Lost')
  await elsewhere.click()
  await unsaved.getByRole('button', { name: 'Confirm' }).click()
  await page.getByRole('heading', { name: 'Crew lounge' }).first().waitFor()
  expect(new URL(page.url()).pathname).toBe('/rooms/4')
  expect(await page.getByRole('button', { name: 'Save', exact: true }).count()).toBe(0)
  // "Lost" was typed but never saved, so the name from the first edit still stands.
  expect(room.name).toBe(`${name}!`)
})
