/*
 * Drives the form editor in one browser page and the writing of posts in another, both against one
 * tenant whose data the tests read and change directly. The first test carries a copied form
 * through editing, saving, writing and searching, with the writer's page opened before the fields
 * exist. The second fills one dropdown with 197 choices and shuffles a data set that the page has
 * to sort. The form objects taken from the tenant are live: what Save stores is read from them
 * afterwards, and folders or data sets are put in place before the page that needs them opens.
 */
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { searchOf } from '../searching'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

test('what an administrator makes of a form is what others write and search by, whose pages were open all along', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const { members, rooms, forms } = tenant.data
  const [, ben, chiara, dana] = members
  const draw = (count = 1) => drawWords(random, count)
  const [formName, folderName, asked, found, title] = [draw(2), draw(2), draw(2), draw(2), draw(3)]
  // The first choice holds spaces and an ampersand, which have to come through pasting, saving,
  // posting and the search filter unchanged. None may hold a comma, since the list is pasted
  // joined by commas.
  const choices = [`${draw()} & Co`, ...Array.from({ length: 4 }, () => draw())]

  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  const calm = { reducedMotion: 'reduce' } as const // else each of twenty lists would first have to come to rest
  await page.emulateMedia(calm)
  await openAs(page, tenant, chiara!, '/forms')
  await page.getByRole('button', { name: 'Copy: Discussion' }).click()
  const name = page.getByRole('dialog').getByRole('textbox', { name: 'Name' })
  // Waits for the name that the dialog proposes, so that it is checked before the next line
  // replaces it.
  await expect.poll(() => name.inputValue()).toBe('Discussion [Clone]')
  await name.fill(formName)
  await page.getByRole('button', { name: 'Create and edit' }).click()
  const editor = (name: string) => page.getByRole('group', { name, exact: true })
  await editor('body').waitFor()
  // The tenant appends a new form at the end. The same object is read again after Save, where its
  // fields have to be the new ones.
  const form = forms.at(-1)!
  expect(form.name).toBe(formName)

  // the copy is in use before it gets its fields
  const room = rooms.find(({ name }) => name === 'Dockyard')!
  room.folders.push({ ...room.folders[0]!, id: 90_001, name: folderName, formId: form.id })
  const other = await openElsewhere(browser, tenant, ben!, '/', calm)
  const { begin, drawer, title: heading, text, press, expectClosed } = writingOf(other)
  await begin(room.name, folderName)
  await text.waitFor()
  await press('Close')

  await page.getByRole('button', { name: 'Add a field' }).click()
  await page.getByRole('radio', { name: 'from scratch' }).check()
  await page.getByRole('combobox', { name: 'Select field type' }).click()
  // The first entry of the list is left out, and each of the others becomes one field, named by
  // its place: the fifth type gives f4.
  const types = (await page.getByRole('option').allTextContents()).slice(1)
  await page.keyboard.press('Escape')
  for (const [place, type] of types.entries()) {
    // For place 0 the dialog is still open from reading the types.
    if (place) await page.getByRole('button', { name: 'Add a field' }).click()
    await page.getByRole('combobox', { name: 'Select field type' }).click()
    await page.getByRole('option', { name: type, exact: true }).click()
    await page.getByRole('textbox', { name: 'Input name' }).fill(`f${place}`)
    await page.keyboard.press('Enter')
  }
  // This relies on the order of the types. The fifth has to take a list of options, and the first
  // has to be a text field, or the later check that no textbox f0 is shown would prove nothing.
  const [text1, choice, last] = ['f0', 'f4', `f${types.length - 1}`]
  const open = (name: string) =>
    editor(name)
      .getByRole('button', { name: `Details of ${name}` })
      .click()

  await open(choice!)
  // The field gets one label for writing and another for the search. They are drawn separately, so
  // each place shows which of the two it uses.
  await editor(choice!).getByRole('textbox', { name: 'When a post is written' }).fill(asked)
  await editor(choice!).getByRole('textbox', { name: 'In the search' }).fill(found)
  // The list goes through the real clipboard, which is why the permissions are granted at the
  // start.
  await page.evaluate((list) => navigator.clipboard.writeText(list), choices.join(','))
  await editor(choice!).getByRole('combobox', { name: 'Available options' }).press('ControlOrMeta+v')
  await open(text1!)
  await editor(text1!)
    .getByRole('radiogroup', { name: 'Create and edit' })
    .getByRole('radio', { name: /owners/i })
    .check()
  await open(text1!)
  await open(choice!)

  await page.setViewportSize({ width: 1280, height: 5000 }) // the whole way in sight
  // The last card is let go over body and takes its place, which makes body the second and f0 the
  // third.
  await editor(last!).getByText(last!).hover()
  await page.mouse.down()
  await editor('body').getByText('body').hover()
  await page.mouse.up()
  await page.setViewportSize({ width: 1280, height: 720 })
  const preview = page.locator('section', { has: page.getByRole('heading', { name: 'Preview' }) })
  await preview.getByRole('combobox', { name: asked }).click()
  await expect.poll(() => page.getByRole('option').allTextContents()).toEqual(choices)
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Save', exact: true }).click()
  await page.getByText('Form successfully updated').waitFor()
  expect(form.fields.map(({ name }) => name).slice(0, 3)).toEqual([last, 'body', 'f0'])
  await page.getByRole('tab', { name: 'Search' }).click()
  await preview.getByRole('combobox', { name: found }).waitFor()

  // There is no reload here: the page that knew the form without fields has to show the new ones
  // by itself.
  await begin(room.name, folderName)
  await heading.fill(title)
  await drawer.getByRole('combobox', { name: asked }).click()
  expect(await other.getByRole('option').allTextContents()).toEqual(choices)
  await other.getByRole('option', { name: choices[0] }).click()
  // f0 is for owners, and this writer is not shown it. Counting at once is enough, because the
  // combobox used above proves that the new fields have been drawn.
  expect(await drawer.getByRole('textbox', { name: 'f0', exact: true }).count()).toBe(0)
  await drawer.getByRole('textbox', { name: 'f1', exact: true }).waitFor()
  await press('Publish')
  await expectClosed()

  await openAs(other, tenant, dana!, `/search?form_id_i=${form.id}`)
  const { show, choose, shown } = searchOf(other)
  await show('Filters')
  await choose(found, choices[0]!)
  await show('Results')
  await expect.poll(async () => (await shown())[1]).toEqual([title])
})

test('all choices are stored, pasted or typed last, and a sorted data set is in order from its first row on', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const { data } = tenant
  const form = data.forms.find(({ name }) => name === 'Inspection')!
  const fieldOf = (type: string) => form.fields.find((field) => field.type === type)!
  // Empties the stored dropdown in place before the editor loads it, and keeps the field at hand
  // for its name.
  const list = Object.assign(fieldOf('dropdown'), { values: [], options: {} })
  // The number behind each word keeps the choices distinct even when a word is drawn twice.
  const countries = Array.from({ length: 197 }, (_, at) => `${drawWords(random, 1)} ${at}`)

  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await openAs(page, tenant, data.members[2]!, `/forms/${form.id}`)
  const picker = page
    .getByRole('group', { name: list.name, exact: true })
    .getByRole('combobox', { name: 'Available options' })
  // 195 choices go in as one paste of many lines, the 196th as a paste of its own.
  for (const pasted of [countries.slice(0, 195).join('\n'), countries[195]!]) {
    await page.evaluate((text) => navigator.clipboard.writeText(text), pasted)
    await picker.press('ControlOrMeta+v')
  }
  // The 197th is only typed. No Enter follows, so Save has to take up what still stands in the
  // input.
  await picker.pressSequentially(countries[196]!)
  await page.getByRole('button', { name: 'Save', exact: true }).click()
  await page.getByText('Form successfully updated').waitFor()
  // Looks the field up anew, so the check holds even if saving has put another object in its
  // place.
  expect(fieldOf('dropdown').values).toEqual(countries)

  const numbers = Array.from({ length: 100 }, (_, at) => at + 1)
  const drawn = numbers.map((value) => ({ id: 90_000 + value, name: `No. ${value}`, value, place: random() }))
  const set = fieldOf('dataset_select')
  // Sorting by a random place shuffles the stored rows, so the order seen later can only come from
  // the two settings below. As text the values would run 1, 10, 100, 2; as numbers they run 1, 2,
  // 3.
  data.dataSets.find(({ id }) => id === set.options.data_set_id)!.values = drawn.sort((a, b) => a.place - b.place)
  Object.assign(set.options, { orderByValue: true, orderAsNumber: true })
  const other = await openElsewhere(browser, tenant, data.members[1]!)
  const { begin, drawer } = writingOf(other)
  await begin('Dockyard', 'Inspections')
  await drawer.getByRole('combobox', { name: set.label.input }).click()
  // Without exact, No. 1 would match No. 10 and No. 100 as well.
  await other.getByRole('option', { name: 'No. 1', exact: true }).waitFor()
  // Read once and without polling, so all 100 rows have to be in order by now.
  expect(await other.getByRole('option').allTextContents()).toEqual(numbers.map((value) => `No. ${value}`))
})
