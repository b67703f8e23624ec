/*
 * Changes a form at the width of a phone while another member's page has already loaded it. That
 * page is used before and after the editing without a reload, so it has to learn of the new label
 * and the hidden field by itself. In between, the editor switches panes and an attempt to leave is
 * cancelled, and neither may lose what has not been saved.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs, openElsewhere } from '../member'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

test('what an administrator changes on a phone reaches pages that have known the form all along', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const { members, forms } = tenant.data
  const [ada, ben] = members
  const form = forms.find(({ name }) => name === 'Inspection')!
  const label = drawWords(random)
  const bensPage = await openElsewhere(browser, tenant, ben!)
  const { begin, field, press, expectClosed } = writingOf(bensPage)
  await begin('Dockyard', 'Inspections')
  // Proves that this page has the old form, with both of the fields that are changed below.
  for (const known of ['Ship', 'Passengers']) await field(known).waitFor()
  await press('Close')
  await expectClosed()

  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, ada!, '/forms')
  await page.getByRole('button', { name: `Edit: ${form.name}` }).click()
  const warning = page.getByRole('dialog', { name: 'Form edit' })
  // The warning names the folders that use the form, and has to be confirmed before the editor
  // opens.
  await warning.getByRole('link', { name: 'Dockyard > Inspections' }).waitFor()
  await warning.getByRole('button', { name: 'Confirm' }).click()

  const card = (name: string) => page.getByRole('group', { name, exact: true })
  const open = (name: string) => page.getByRole('button', { name: `Details of ${name}`, exact: true }).click()
  await open('ship')
  // A locator is resolved at each use, so this one still works after the pane has been left and
  // shown again.
  const input = card('ship').getByRole('textbox', { name: 'When a post is written' })
  await input.fill(label)
  await open('passengers')
  const ownersOnly = card('passengers')
    .getByRole('radiogroup', { name: 'Create and edit' })
    .getByRole('radio', { name: 'Owners only' })
  await ownersOnly.check()
  await expectSound(page, page.getByRole('main'), 'open cards on a phone')

  const show = (pane: string) => page.getByRole('tab', { name: pane, exact: true }).first().click()
  await show('Preview')
  // The preview shows the new label before anything is saved.
  await page.getByRole('main').getByRole('textbox', { name: label }).waitFor()
  await expectSound(page, page.getByRole('main'), 'the preview on a phone')

  await page.getByRole('banner').getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('link', { name: 'Calendar' }).click()
  const question = page.getByRole('dialog', { name: 'Unsaved Content' })
  // Cancel means staying in the editor with the changes.
  await question.getByRole('button', { name: 'Cancel' }).click()
  await question.waitFor({ state: 'detached' })
  await show('Fields')
  expect([await input.inputValue(), await ownersOnly.isChecked()]).toEqual([label, true])
  await open('film')
  // Typed key by key into a card opened after the return, so editing has to go on working there.
  await card('film').getByRole('textbox', { name: 'Disclaimer' }).pressSequentially(label)
  await page.getByRole('button', { name: 'Save', exact: true }).click()
  await page.getByText('Form successfully updated').waitFor()
  // The stored text may hold more than what was typed, hence toContain.
  expect(form.fields.find(({ name }) => name === 'film')!.options.disclaimer).toContain(label)

  await begin('Dockyard', 'Inspections')
  // The new label shows that the changed form has arrived. Without this wait, the absence of
  // Passengers could be that of a form not yet drawn.
  await field(label).waitFor()
  await expect.poll(() => field('Passengers').count()).toBe(0)
})
