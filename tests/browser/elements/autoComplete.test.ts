/*
 * Drives the member picker and a group picker of the workbench through a real browser. The first
 * test follows one field through its uses in turn: searching, loading more on scroll, pasting
 * names, and picking in a dialog on a narrow window. The second watches where the open list stands
 * and where the focus goes. The member names come from the tenant's data, so they have to be cut
 * down before the page opens.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { test } from '../test'
import { openWorkbench } from '../workbench'

test('members are searched, paged, pasted, and on a phone picked over the whole screen', async ({
  context,
  page,
  server: { tenant },
}) => {
  // Keeps the first 150 members, so index 149 is the last one and the 120 names pasted below pass
  // the limit of 100.
  tenant.data.members.splice(150)
  // the sample tenant's own colour: a drawn one may be as pale as the page
  tenant.data.appSettings.theme_color_a = '#1F7A6C'
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await openWorkbench(page, tenant, 'autocomplete')

  const names = tenant.data.members.map(({ displayName }) => displayName)
  const field = page.getByRole('combobox', { name: 'Members' })
  const options = page.getByRole('option')
  const chosen = page.getByRole('region', { name: 'Pickers' }).locator('[data-item-index]')
  // The last member lies far behind the first 20 options, so a search finds what has not been
  // scrolled to.
  await field.fill(names[149]!)
  await options.filter({ hasText: names[149] }).waitFor()
  await expect.poll(() => options.count()).toBe(1)
  await field.fill('')
  await expect.poll(() => options.count()).toBe(20)
  await expectSound(page, page.getByRole('main'), 'open list')
  await options.first().hover()
  await page.mouse.wheel(0, 100)
  await page.mouse.wheel(0, 1000)
  await expect.poll(() => options.count()).toBe(40)

  const pasted = names.slice(0, 120).join(' , ')
  await page.evaluate((text) => navigator.clipboard.writeText(text), pasted)
  await field.press('ControlOrMeta+V')
  await page.getByRole('alert').filter({ hasText: 'Max number of pasted members is 100.' }).waitFor()
  await page.getByText('40 members').waitFor()
  const others = 4 // chosen from the start in the other pickers
  // Of the 120 pasted names 100 are taken, so 100 + 4 = 104 items stand in the section.
  expect(await chosen.count()).toBe(100 + others)

  await page.setViewportSize({ width: 390, height: 800 })
  // Loading anew drops the pasted members; otherwise the first three items at the end would not be
  // the three picked here.
  await page.reload()
  await field.click({ force: true })
  const dialog = page.getByRole('dialog', { name: 'Members' })
  const picked = [names[3]!, names[5]!, names[12]!]
  for (const name of picked) await dialog.getByRole('option', { name }).click()
  await expectSound(page, dialog, 'full-screen picker')
  await dialog.getByRole('button', { name: 'Done' }).click()
  await dialog.waitFor({ state: 'detached' })
  // The name is the last line of an item's text, and the items keep the order of picking.
  expect((await chosen.allInnerTexts()).slice(0, 3).map((text) => text.split('\n').at(-1))).toEqual(picked)
})

test('an open list keeps its side while somebody types, and Tab goes past it to the next field', async ({
  page,
  server: { tenant },
}) => {
  await page.setViewportSize({ width: 1280, height: 760 })
  await openWorkbench(page, tenant, 'autocomplete')
  const list = page.getByRole('listbox')
  const field = page.getByRole('combobox', { name: 'Up to three of a thousand' })
  const isAbove = async () => (await list.boundingBox())!.y < (await field.boundingBox())!.y
  await field.click()
  await expect.poll(isAbove).toBe(true)
  await page.keyboard.type('Group 999 ')
  await expect.poll(() => list.getByRole('option').allInnerTexts()).toEqual(['Group 999'])
  // Asked once and without waiting, after the list has shrunk to one row: it must not have jumped
  // below the field.
  expect(await isAbove()).toBe(true)

  await page.getByRole('combobox', { name: 'Members' }).click()
  await expect.poll(() => list.getByRole('option').count()).toBeGreaterThan(10)
  await page.keyboard.press('Tab')
  const next = page.getByRole('combobox', { name: 'One member or group' })
  await expect.poll(() => next.evaluate((element) => element === document.activeElement)).toBe(true)
})
