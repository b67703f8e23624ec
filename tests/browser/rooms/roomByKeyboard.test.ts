/*
 * Makes a room and then changes its settings with key presses, in a window of a phone's size. The
 * names of the room and its folder, and the folder's later name, are drawn at random and looked
 * for on the way or in the tenant's data at the end. A step of the wizard that comes by a button
 * has to take the focus, and the screens are checked with expectSound on the first way through. A
 * focus watch runs from the first step to the end and must have nothing to report.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test('a room is made and changed on a phone and by keyboard alone, in light or dark', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [name, folder, renamed] = Array.from({ length: 3 }, () => drawWords(random, 2)) as [string, string, string]
  const press = async (element: Locator, key?: 'Shift+Tab') => {
    await tabTo(page, element, key)
    await page.keyboard.press('Enter')
  }
  const write = async (field: Locator, text: string) => {
    await tabTo(page, field)
    // Selects what the field holds, so that the typing replaces it instead of adding to it: the
    // folder's old name gives way to the new one.
    await page.keyboard.press('Control+A')
    await page.keyboard.type(text)
  }
  // the page takes the system's look once, when it loads: one of the two for each run
  const colorScheme = random() < 0.5 ? 'light' : 'dark'
  const expectAllSound = (part: Locator, message: string) => expectSound(page, part, `${message}, ${colorScheme}`)
  await showIn(page, tenant, colorScheme)
  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, tenant.data.members[1]!)

  await press(page.getByRole('button', { name: 'Menu' }))
  await tabTo(page, page.getByRole('link', { name: 'Home', exact: true }))
  // The arrow key leads from "Home" to "Rooms", so "Home" has to hold the focus first.
  await tabTo(page, page.getByRole('button', { name: 'Rooms', exact: true }), 'ArrowDown')
  await press(page.getByRole('button', { name: 'Create a room: Rooms' }))
  const wizard = page.getByRole('dialog', { name: 'Create a room' })
  const button = (name: string) => wizard.getByRole('button', { name, exact: true })
  /** The step has come, and the keyboard goes on at its beginning. */
  const expectStep = (title: string) =>
    wizard.getByRole('region', { name: title }).and(page.locator(':focus')).waitFor()

  await tabTo(page, wizard.getByRole('radio').first())
  const unseen = await watchFocus(page)
  await page.keyboard.press('Space')
  await expectAllSound(wizard, 'Templates')
  await press(button('Continue'))
  await expectStep('Details')
  await write(wizard.getByRole('textbox', { name: 'Room name' }), name)
  await expectAllSound(wizard, 'Details')
  await press(button('Continue'))
  await expectStep('Folders')
  await press(button('Add a folder'))
  // Typed without going to a field: the press before must have put the focus into the name of the
  // new folder.
  await page.keyboard.type(folder)
  await expectAllSound(wizard, 'Folders')
  for (const title of ['Settings', 'Invite']) {
    await press(button('Continue'))
    await expectStep(title)
    await expectAllSound(wizard, title)
  }
  // Back to the first step and forward again, this time with Shift+Tab. The name and the folder
  // have to outlast the round, since the saved room is compared with them at the end.
  for (const title of ['Settings', 'Folders', 'Details', 'Templates']) {
    await press(button('Back'), 'Shift+Tab')
    await expectStep(title)
  }
  for (const title of ['Details', 'Folders', 'Settings', 'Invite']) {
    await press(button('Continue'), 'Shift+Tab')
    await expectStep(title)
  }
  await press(button('Save'), 'Shift+Tab')
  await page.locator('main:focus').waitFor()

  await tabTo(page, page.getByRole('tab', { name: 'Posts' }))
  await tabTo(page, page.getByRole('tab', { name: 'Settings' }), 'ArrowRight')
  await page.keyboard.press('Enter')
  const panel = page.getByRole('tabpanel')
  await press(panel.getByRole('button', { name: `Subscribe to this folder: ${folder}` }))
  await panel.getByRole('button', { name: `End the subscription of this folder: ${folder}` }).waitFor()
  await expectAllSound(page.locator('main'), 'panel')
  await press(panel.getByRole('button', { name: 'Edit Folders' }), 'Shift+Tab')
  await panel.getByRole('region', { name: 'Folders' }).and(page.locator(':focus')).waitFor()
  // The folder added in the wizard stands last, behind one that the room has besides.
  await write(panel.getByRole('textbox', { name: 'Folder name' }).last(), renamed)
  await expectAllSound(page.locator('main'), 'settings')
  await press(page.getByRole('button', { name: 'Save', exact: true }))
  await panel.getByText(renamed, { exact: true }).waitFor()
  // Arrays have to agree in length here, so the room has exactly two folders: one of whatever
  // name, then the renamed one.
  expect(tenant.data.rooms.at(-1)).toMatchObject({ name, folders: [{}, { name: renamed }] })
  expect(await unseen()).toEqual([])
})
