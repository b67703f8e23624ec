/*
 * Follows a data set from an administrator's phone to the form of another member. It is created
 * out of the picker of a form field, gets one value by hand and two from a file, and is then
 * chosen for the field and saved. A refused creation, a slow answer and a malformed file come in
 * between, and none of them may cost what was entered or add anything to it.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { administratorOf, openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'
import { drawWords, writingOf } from '../writing'

test('an administrator makes a data set on a phone, fills it, and members choose from it', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const { data } = tenant
  const [name, value, label, imported] = [1, 1, 2, 2].map((count) => drawWords(random, count))
  const administrator = administratorOf(tenant)
  const form = data.forms.find(({ fields }) => fields.some((field) => field.name === 'harbours'))!
  await page.setViewportSize({ width: 390, height: 844 })
  await openAs(page, tenant, administrator, `/forms/${form.id}`)
  const card = page.getByRole('group', { name: 'harbours', exact: true })
  await card.getByRole('button', { name: 'Details of harbours' }).click()

  // On this narrow screen the picker is a dialog of its own, so it is looked for on the page and
  // not inside the card.
  const picker = page.getByRole('dialog').getByRole('combobox', { name: 'Data set' }) // over the whole screen
  const openPicker = () => card.getByRole('button', { name: 'Data set' }).click()
  await openPicker()
  await picker.press('Backspace')
  await expect.poll(() => picker.getAttribute('aria-description')).toBeNull()
  await picker.fill(name!)
  await picker.press('Enter')
  const question = page.getByRole('dialog', { name: 'Create new data set ?' })
  // Refused once: the question stays open with the reason in it, and the same button is pressed
  // again.
  tenant.reply('CreateDataSet', { error: 'Too many data sets', times: 1 })
  await question.getByRole('button', { name: 'Confirm' }).click()
  await question.getByText('Too many data sets').waitFor()
  await question.getByRole('button', { name: 'Confirm' }).click()

  const dialog = page.getByRole('dialog', { name: 'Data set' })
  await expect.poll(() => dialog.getByRole('textbox', { name: 'Name' }).inputValue()).toBe(name)
  await dialog.getByRole('button', { name: 'Create new data' }).click()
  await page.keyboard.type(value!)
  await page.keyboard.press('Tab')
  await page.keyboard.type(label!)
  await expectSound(page, dialog, 'data set')
  // While this answer is held, the row with the new value is still on its way, and typing goes on
  // into it.
  const answer = tenant.hold('AddDataSetValue')
  await page.keyboard.press('Enter')
  await page.keyboard.type('the next one') // which would go with the form
  // The last box called Name belongs to the new value, the first to the data set. It still has the
  // label alone, so the keys pressed meanwhile were not taken.
  expect(await dialog.getByRole('textbox', { name: 'Name' }).last().inputValue()).toBe(label)
  answer()
  await dialog.getByText('Total data count: 1').waitFor()

  const upload = (text: string) =>
    dialog
      .locator('input[type=file]')
      .setInputFiles({ name: 'values.csv', mimeType: 'text/csv', buffer: Buffer.from(text) })
  // Three columns do not fit "value,name". The total further down is 3, one by hand and two from
  // the second file, so nothing of this one was added.
  await upload('one, two, three')
  await dialog.getByText('Each line has to be "value,name"').waitFor()
  await upload(`v1,${imported}\nv2,Other`)
  await dialog.getByText('Total data count: 3').waitFor()
  await dialog.getByRole('button', { name: 'Close' }).click()

  // The new data set is looked up by name and chosen, as one that existed before would be.
  await openPicker()
  await picker.fill(name!)
  await page.getByRole('option', { name: name!, exact: true }).click()
  await card.getByRole('button', { name: 'Edit' }).waitFor()
  await expectSound(page, card, 'card')
  await page.getByRole('button', { name: 'Save', exact: true }).click()
  await page.getByText('Form successfully updated').waitFor()

  const member = await openElsewhere(browser, tenant, data.members[1]!)
  const { begin, drawer } = writingOf(member)
  await begin('Dockyard', 'Inspections')
  await drawer.getByRole('combobox', { name: 'Harbours' }).click()
  const offered = () => member.getByRole('option').allTextContents()
  // Members are offered the names and not the values behind them. Other options may stand beside
  // these, so the list need not be equal.
  await expect.poll(offered).toEqual(expect.arrayContaining([label, imported]))
  await expectProblems(problems, /Too many data sets/, /400/)
})
