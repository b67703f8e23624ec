/*
 * Follows two links into a workbench, leaves text in a field and goes back in the history,
 * answering the dialog each time. Two cancelled attempts come first and the confirmed one last,
 * since that one leaves the page with the field.
 */
import { expect } from 'vitest'
import { test } from '../test'
import { openWorkbench } from '../workbench'

test('the back button asks about unsaved text; after a no, address, text and caret are as before', async ({
  page,
  server: { tenant },
}) => {
  await openWorkbench(page, tenant, 'leaving')
  for (const _ of 'ab') await page.getByRole('link', { name: 'Next page' }).click()
  const field = page.getByLabel('Draft')
  await field.fill('Hello you')
  // Four steps left put the caret after "Hello", so typing " to" gives "Hello to you", and the
  // next round goes on from there.
  for (const _ of 'you ') await field.press('ArrowLeft')

  const dialog = page.getByRole('dialog', { name: 'Unsaved Content' })
  const goBack = async (answer: string, presses = 1) => {
    await page.evaluate((count) => {
      while (count--) history.back()
    }, presses)
    await dialog.getByText('Leave the draft?').waitFor()
    await dialog.getByRole('button', { name: answer }).click()
    // The answer counts a moment after the dialog has gone.
    await page.locator('[custom-confirmation-navigation]').waitFor({ state: 'detached' })
  }
  for (const [presses, typed, text] of [
    [1, ' to', 'Hello to you'],
    [2, ' all of', 'Hello to all of you'],
  ] as const) {
    await goBack('Cancel', presses)
    await page.keyboard.type(typed)
    expect(await field.inputValue()).toBe(text)
    await expect.poll(() => page.url()).toMatch(/leaving\/3$/)
  }
  await goBack('Confirm')
  await expect.poll(() => page.url()).toMatch(/leaving\/2$/)
})
