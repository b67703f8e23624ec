/*
 * Creates a group, fills it with two members and reads the list again in dark colours, with the
 * keyboard doing the work of a mouse. Controls are mostly reached by tabbing, so one that cannot
 * be focused stops the test, and a watcher collects places where the focus was not visible. On the
 * way the creation is interrupted by going back, refused once and then slowed down. After each
 * dialog the focus has to return to where it was opened.
 */
import { sampleSize } from 'es-toolkit/array'
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test('by keyboard alone a group is made and filled, and the focus comes back to it, in light and dark', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, groups } = tenant.data
  const name = drawWords(random, 2)
  const added = sampleSize(members.slice(40, 80), 2)
  // The index keeps the two names apart even if the same word is drawn twice.
  for (const [index, member] of added.entries()) member.displayName = `${drawWords(random, 1)} ${index}`
  const button = (label: string | RegExp, place: Pick<Locator, 'getByRole'> = page) =>
    place.getByRole('button', { name: label, exact: true })
  const press = async (element: Locator, key = 'Enter') => {
    await tabTo(page, element)
    await page.keyboard.press(key)
  }
  const dialog = page.getByRole('dialog')
  const main = page.getByRole('main')
  await page.setViewportSize({ width: 1280, height: 640 })
  await showIn(page, tenant, 'light')
  await openAs(page, tenant, members[0]!, '/membermanagement')
  // The one place where focus is set by script: it gives the tabbing a known start before the
  // watch begins.
  await page.getByRole('tab', { selected: true }).focus()
  const unseen = await watchFocus(page)
  await tabTo(page, page.getByRole('tab', { name: 'Groups', exact: true }), 'ArrowRight')
  await page.keyboard.press('Enter')

  await press(page.getByRole('switch', { name: 'More filters' }), 'Space')
  await press(page.getByRole('checkbox', { name: 'System' }), 'Space')
  await page.getByText('Crew (ID:1)').waitFor({ state: 'detached' })

  await tabTo(page, button('Create group'), 'Shift+Tab')
  await page.keyboard.press('Enter')
  await tabTo(page, dialog.getByRole('textbox', { name: 'Group name' }))
  await page.keyboard.type(name)
  // Going back with a name typed in raises a second dialog. Escape must close just that one,
  // leaving the form open with the focus in its name field.
  await page.goBack()
  await page.getByRole('dialog', { name: 'Unsaved Content' }).waitFor()
  await page.keyboard.press('Escape')
  await expect.poll(() => dialog.count()).toBe(1)
  const nameInUse = dialog.getByRole('textbox', { name: 'Group name' }).and(page.locator(':focus'))
  // An answer without an error but also without a group has to be treated as a refusal, not as
  // success.
  tenant.reply('CreateGroup', { body: { data: { createGroup: null } }, times: 1 })
  await nameInUse.press('Enter')
  await dialog.getByText(/refused this change/).waitFor()
  // The held answer keeps the form busy, so that the focus can be tested during the save.
  const answer = tenant.hold('CreateGroup')
  await nameInUse.press('Enter')
  await tabTo(page, dialog.locator('[aria-busy]')) // past the fields, which take no changes
  answer()
  await dialog.waitFor({ state: 'detached' })
  expect(await button('Create group').evaluate((each) => each === document.activeElement)).toBe(true)

  // The server gives out the ID, so the title by which the row is found can be put together only
  // now.
  const { id } = groups.find((group) => group.name === name)!
  const title = `${name} (ID:${id})`
  await press(button(title))
  await press(button('Manage members'))
  await press(button('Add members', dialog))
  await dialog.getByRole('combobox').and(page.locator(':focus')).waitFor()
  for (const { displayName } of added) {
    await page.keyboard.type(displayName)
    // Without this wait the arrow key could come before the suggestions, and Enter would choose
    // nobody.
    await page.getByRole('option', { name: displayName }).waitFor()
    await page.keyboard.press('ArrowDown')
    await page.keyboard.press('Enter')
  }
  await press(button('Add to the group', dialog))
  for (const { displayName } of added) await dialog.getByText(displayName).waitFor()
  await expectSound(page, dialog, 'its members')
  await press(button('Close', dialog))
  await dialog.waitFor({ state: 'detached' })
  const row = page.getByRole('group', { name: title })
  await row.getByText('2 members').waitFor()
  await row.locator(':focus').waitFor()
  // The filter yields the IDs in the order of the members, whereas the sample comes in any order,
  // hence the sorting. It compares numbers, since the default order would put 100 before 41.
  expect(members.filter(({ groupIds }) => groupIds.includes(id)).map((member) => member.id)).toEqual(
    added.map((member) => member.id).sort((a, b) => a - b),
  )
  await expectSound(page, main, 'the groups')
  expect(await unseen()).toEqual([])

  await showIn(page, tenant, 'dark')
  await page.reload()
  // The reload has closed the row, so it is opened again before its buttons can be reached.
  await press(button(title))
  await expectSound(page, main, 'the groups, dark')
  await press(button('Manage members'))
  await dialog.getByText(added[0]!.displayName).waitFor()
  await expectSound(page, dialog, 'its members, dark')
})
