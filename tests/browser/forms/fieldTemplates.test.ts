/*
 * Carries a drop-down field from one form to another by way of a template, and then looks at it as
 * another member does. The template is made from the Inspection form and used for a new field in
 * the Task form, whose choices must turn up in writing and whose label must turn up as a filter in
 * search. When the field is made not searchable, the filter has to go.
 */
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { searchOf } from '../searching'
import { expectProblems, test } from '../test'
import { drawWords, writingOf } from '../writing'

test('a stored drop-down list becomes a template, and from it a field of another form', async ({
  page,
  browser,
  random,
  server: { tenant },
  problems,
}) => {
  const { members, forms } = tenant.data
  const [, ben, chiara] = members
  const [task, inspection] = ['Task', 'Inspection'].map((name) => forms.find((form) => form.name === name)!)
  const stored = inspection!.fields.find(({ type }) => type === 'dropdown')!
  const choices = [drawWords(random, 1), `${drawWords(random, 1)} & Co`]
  const [label, templateName, description, name] = [
    drawWords(random),
    drawWords(random),
    drawWords(random),
    `f${drawWords(random, 1)}`,
  ]
  // The stored field is overwritten before a page is opened, so its label and choices are drawn
  // words that can be told from anything else on the page.
  Object.assign(stored, {
    values: choices,
    options: {},
    searchRules: 'dropdown',
    label: { input: label, post: label, search: label },
  })
  const save = page.getByRole('button', { name: 'Save', exact: true })

  await openAs(page, tenant, chiara!, `/forms/${inspection!.id}`)
  await page.getByRole('button', { name: `More for ${stored.name}` }).click()
  await page.getByRole('menuitem', { name: 'Make form field into a template' }).click()
  const dialog = page.getByRole('dialog')
  const texts = dialog.getByRole('textbox')
  // The first text box takes the name of the template and the last its description.
  await texts.first().fill(templateName)
  await texts.last().fill(description)
  const reason = drawWords(random)
  tenant.reply('CrateFormFieldTemplateFromField', { error: reason, times: 1 })
  const create = dialog.getByRole('button', { name: 'Create form field template' })
  await create.click()
  await dialog.getByText(reason).waitFor()
  // A refusal must leave the dialog open with both texts in it, since the next click sends them
  // again without typing.
  expect([await texts.first().inputValue(), await texts.last().inputValue()]).toEqual([templateName, description])
  await expectProblems(problems, new RegExp(reason))
  await create.click()
  await dialog.waitFor({ state: 'detached' })

  await page.goto(`/forms/${task!.id}`)
  await page.getByRole('button', { name: 'Add a field' }).click()
  await page.getByRole('radio', { name: 'from saved template' }).check()
  await page.getByRole('combobox', { name: 'Select template' }).fill(templateName)
  await page.getByRole('option', { name: templateName }).click()
  const nameInput = page.getByRole('textbox', { name: 'Input name' })
  const add = page.getByRole('button', { name: 'Add field' })
  // The name of a field that the form already has is refused, and the button to add is gone as
  // long as it stands there.
  await nameInput.fill(task!.fields.at(-1)!.name)
  await page.getByText('input name already exist for the curren form').waitFor()
  expect(await add.count()).toBe(0)
  await nameInput.fill(name)
  await add.click()
  await save.click()
  // The Save button disappears once the form is stored, so the other member is not sent to look
  // before that.
  await save.waitFor({ state: 'detached' })

  const other = await openElsewhere(browser, tenant, ben!)
  const writing = writingOf(other)
  await writing.begin('Bridge', 'Orders')
  await writing.drawer.getByRole('combobox', { name: label }).click()
  for (const choice of choices) await other.getByRole('option', { name: choice, exact: true }).waitFor()
  await other.goto('/search')
  const { filters, choose } = searchOf(other)
  await choose('Filter options', 'Task')
  const filter = filters.getByRole('combobox', { name: label })
  // The filter has to be seen here first; otherwise its absence at the end would prove nothing.
  await filter.waitFor()

  await page.getByRole('button', { name: `Details of ${name}` }).click()
  await page.getByRole('radio', { name: 'Not searchable' }).check()
  await save.click()
  await save.waitFor({ state: 'detached' })
  await other.goto('/search')
  await choose('Filter options', 'Task')
  // A count does not wait, so the switch beside the filters is awaited first. Without it, zero
  // could just mean that the filters were not drawn yet.
  await filters.getByRole('switch', { name: 'More filters' }).waitFor()
  expect(await filter.count()).toBe(0)
  await other.context().close()
})
