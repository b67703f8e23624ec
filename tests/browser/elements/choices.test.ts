/*
 * Opens drop-down lists from their fields and measures where they land. The first part checks
 * place and width in each look that the helper goes through; the second works a list of a thousand
 * members by keyboard, then reopens it in a high and in a low window. That last part relies on the
 * member chosen by keys just before.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { test } from '../test'
import { inEveryLook, openWorkbench } from '../workbench'

test('a list of choices hangs from its field and is quick to search', async ({ page, server: { tenant } }) => {
  await openWorkbench(page, tenant, 'choices')
  await inEveryLook(page, tenant, async (place) => {
    const field = page.getByRole('combobox', { name: 'Room' })
    const above = (await field.boundingBox())!
    await field.click()
    const list = page.getByRole('listbox')
    await expectSound(page, list, place)
    // The list has to begin 38 px below the top of its field: a field at y 200 gives a list at y
    // 238.
    expect(await list.boundingBox()).toMatchObject({ x: above.x, y: above.y + 38, width: above.width })
    await page.keyboard.press('Escape')
    await list.waitFor({ state: 'detached' })
  })

  const many = page.getByRole('combobox', { name: 'Member' })
  await many.focus()
  await page.keyboard.press('ArrowDown')
  await page.getByRole('option', { name: 'Member 1000', exact: true }).waitFor()
  await page.keyboard.type('member 87')
  // The exact name is needed, as "Member 87" is also the beginning of "Member 870".
  const found = page.getByRole('option', { name: 'Member 87', exact: true })
  await expect.poll(() => found.evaluate((option) => option === document.activeElement)).toBe(true)
  await page.keyboard.press('Enter')
  await expect.poll(() => many.textContent()).toBe('Member 87')
  await expect.poll(() => many.evaluate((field) => field === document.activeElement)).toBe(true)

  // opened anew, it shows what is chosen, and covers its field only where the window is too low
  for (const [width, height] of [
    [1440, 900],
    [700, 320],
  ] as const) {
    await page.setViewportSize({ width, height })
    await many.scrollIntoViewIfNeeded()
    const field = (await many.boundingBox())!
    await many.click()
    const sheet = page.getByRole('listbox').locator('..')
    // A box measured while the sheet still moves would be off, so its animations must have ended
    // first.
    await expect.poll(() => sheet.evaluate((element) => element.getAnimations().length)).toBe(0)
    const [list, chosen] = [(await sheet.boundingBox())!, (await found.boundingBox())!]
    if (height > 400) expect(list.y).toBe(field.y + 38)
    expect(list.y).toBeGreaterThan(0)
    expect(list.y + list.height).toBeLessThan(height)
    // The chosen row has to lie wholly inside the sheet, which takes scrolling in so long a list.
    expect(chosen.y).toBeGreaterThanOrEqual(list.y)
    expect(chosen.y + chosen.height).toBeLessThanOrEqual(list.y + list.height)
    await page.keyboard.press('Escape')
    await sheet.waitFor({ state: 'detached' })
  }
})
