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
    expect(await list.boundingBox()).toMatchObject({ x: above.x, y: above.y + 38, width: above.width })
    await page.keyboard.press('Escape')
    await list.waitFor({ state: 'detached' })
  })

  const many = page.getByRole('combobox', { name: 'Member' })
  await many.focus()
  await page.keyboard.press('ArrowDown')
  await page.getByRole('option', { name: 'Member 1000', exact: true }).waitFor()
  await page.keyboard.type('member 87')
  const found = page.getByRole('option', { name: 'Member 87', exact: true })
  await expect.poll(() => found.evaluate((option) => option === document.activeElement)).toBe(true)
  await page.keyboard.press('Enter')
  await expect.poll(() => many.textContent()).toBe('Member 87')
  await expect.poll(() => many.evaluate((field) => field === document.activeElement)).toBe(true)
})
