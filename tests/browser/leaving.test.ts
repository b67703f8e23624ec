import { expect } from 'vitest'
import { test } from './test'
import { openWorkbench } from './workbench'

test('the back button asks about unsaved text; after a no, address, text and caret are as before', async ({
  page,
  look,
  server: { tenant },
}) => {
  await openWorkbench(page, look, tenant, 'leaving')
  await page.getByRole('link', { name: 'Next page' }).click()
  const field = page.getByLabel('Draft')
  await field.fill('Hello you')
  for (const _ of 'you ') await field.press('ArrowLeft')

  const dialog = page.getByRole('dialog', { name: 'Unsaved Content' })
  const goBack = async (answer: string) => {
    await page.evaluate(() => history.back())
    await dialog.getByText('Leave the draft?').waitFor()
    await dialog.getByRole('button', { name: answer }).click()
    await dialog.waitFor({ state: 'detached' })
  }
  for (const [typed, text] of [
    [' to', 'Hello to you'],
    [' all of', 'Hello to all of you'],
  ] as const) {
    await goBack('Cancel')
    await page.keyboard.type(typed)
    expect([page.url(), await field.inputValue()]).toEqual([expect.stringMatching(/leaving\?page=2$/), text])
  }
  await goBack('Confirm')
  await expect.poll(() => page.url()).toMatch(/leaving$/)
})
