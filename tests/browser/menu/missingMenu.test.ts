/*
 * Refuses the menu query at first, so the editor has to recover before anything can be changed. An
 * item is then renamed, and an attempt to leave is cancelled to show that the change survives it.
 * Meanwhile the tenant's menu is altered without an event, and the save must keep both the new
 * name and the other place.
 */
import { expect } from 'vitest'
import { drawMember } from '../member'
import { signIn } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'
import { editorOf } from './menuEditor'

test('a menu that was missing at first gets a new name where somebody else has a category by then', async ({
  page,
  look,
  random,
  problems,
  server: { tenant },
}) => {
  const { menu } = tenant.data
  const [name, reason] = [drawWords(random, 2), drawWords(random, 2)]
  const ada = drawMember(tenant, random, { id: 1 })
  // The reply stays refused until the returned function is called, so the first load fails and
  // "Try again" succeeds.
  const bringMenu = tenant.reply('GetMyMenu', { error: reason })
  await page.goto('/menuEditor')
  await signIn(page, look, ada)
  const { main, dialog, press, edit, save } = editorOf(page)
  await main.getByText(reason).waitFor()
  expect(await main.getByRole('button').allTextContents()).toEqual(['Try again', 'Cancel'])
  await expectProblems(problems, new RegExp(reason))
  bringMenu()
  await main.getByRole('button', { name: 'Try again' }).click()

  await edit('My posts')
  await dialog.getByRole('textbox', { name: 'Name' }).fill(name)
  await save()
  await page.getByRole('navigation', { name: 'Menu' }).getByRole('link', { name: 'My tasks' }).click()
  await dialog.getByText('unsaved changes').waitFor()
  await press('Cancel')
  await main.getByRole('button', { name, exact: true }).waitFor()

  // nobody tells the page
  menu.order = menu.order.filter((id) => id !== 'mineSection')
  // The section now hangs under another one in the tenant's data, while the editor still holds it
  // at the top level.
  menu.menuItems.servicesSection!.children!.push('mineSection')
  await main.getByRole('button', { name: 'Save Changes' }).click()
  await press('Confirm')
  await page.waitForURL('/') // the step before the sign-in leads out of the client
  expect(menu.menuItems.mineSection!.value).toBe(name)
  expect(menu.order).not.toContain('mineSection')
  expect(menu.menuItems.servicesSection!.children).toContain('mineSection')
})
