/*
 * Tests the settings of the field types inside a form builder that is drawn against a made-up
 * tenant. `open` puts one field into the tenant's first form, draws its settings and returns a way
 * to read the options as they stand. The tests then click or type as a user would and compare
 * those options with what should be stored.
 */
import { fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { renderInFormBuilder } from 'tests/renderInFormBuilder'
import { beforeAll, expect, test } from 'vitest'
import { type BuilderField, useFormState } from '~/_views/FormBuilder/FormBuilderContext'
import { formFieldOptionSettingsMap } from './formFieldOptionSettingsMap'

// Modules are cached, so loading this one beforehand keeps its loading time out of the tests' own
// waits. It may take up to a minute.
beforeAll(() => import('~/_components/AutoComplete/MultipleAutoComplete'), 60_000)

function Settings() {
  // Read from the form's state, so the component is drawn again with the new options after each
  // change.
  const field = useFormState(({ fields }) => fields[0]!)
  const Component = formFieldOptionSettingsMap[field.type]!
  return <Component fieldId={field.id} options={field.options} values={field.values} />
}

/** The settings of a field as its card shows them. */
async function open(field: Pick<BuilderField, 'type'> & Partial<BuilderField>, tenant: Tenant = createTenant()) {
  // The tenant is changed before the drawing, because the builder reads its form from there.
  // Cutting the fields to one makes `fields[0]` the field under test. `values` is empty unless
  // `field` brings its own.
  const form = tenant.data.forms[0]!
  Object.assign(form.fields[0]!, { values: '', ...field })
  form.fields.length = 1
  const { builder, values } = await renderInFormBuilder(<Settings />, form.name!, { tenant })
  // `options` is a function so that each call reads the present state, not the one from when the
  // field was opened.
  return { form: builder.formState, options: () => values().fields[0]!.options }
}
const press = async (name: string) => userEvent.click(await screen.findByRole('checkbox', { name }))

// Each row holds the type, the stored options, the checkboxes to click and the options expected
// afterwards. `toEqual` treats a key that is undefined like a missing one. So in the video row,
// unticking the limit writes undefined to `max`, and the expected object simply lacks it.
test.each<[string, object, string[], object]>([
  ['date', {}, ['Only from today on'], { preventPastDateSelect: 1 }],
  [
    'dropdown',
    { blankOption: 1 },
    ['Offer an empty choice', 'Start with a value', 'Can be changed in the published post'],
    { blankOption: 0, default_value: '', allowInlineEditingBlocks: 1 },
  ],
  ['dropdown', { default_value: 'a' }, ['Start with a value'], {}],
  [
    'dataset_select',
    { data_set_id: 1 },
    ['Sort by value', 'Read values as numbers'],
    { data_set_id: 1, orderByValue: true, orderAsNumber: true },
  ],
  [
    'input_long',
    { filter: 'commaNumber', prefix: 'EUR' },
    ['Show as US dollars'],
    { filter: 'commaNumber', prefix: '$' },
  ],
  ['input', { filter: 'commaNumber', prefix: '$', max: 3 }, ['Show as US dollars'], { max: 3 }],
  ['input', { default_value: ':post_id' }, ['Start with a value'], { default_value: null }],
  [
    'mention',
    { groupMention: true, roomOwnersOnly: 0, audienceTargeting: 'yes', label_color: 'red' },
    ['Members of all rooms'],
    { groupMention: 1, audienceTargeting: 1, searchAllRooms: true, label_color: 'red' },
  ],
  [
    'video_private',
    { max: 1, show_embed: 1 },
    ['One video only', 'Offer the download'],
    { show_embed: 1, show_download: 1 },
  ],
])('%s: to look at %j changes nothing; a click on %j does', async (type, stored, names, expected) => {
  const { form, options } = await open({ type, options: stored })
  // Values in older shapes must survive being shown. In the mention row `true`, 0 and 'yes' are
  // still there at this point; after the click the two that were on are 1 and the 0 is gone.
  expect([form.isChanged(), options()]).toEqual([false, stored])
  // One click after the other, so that a later write builds on the options that the earlier one
  // left.
  for (const name of names) await press(name)
  expect(options()).toEqual(expected)
})

test('only whole numbers count as a limit, and without one there is none', async () => {
  const { options } = await open({ type: 'dataset_select', options: { data_set_id: 1 } })
  await press('Limit how many can be chosen')
  expect(options().limit).toBe(1)
  const field = screen.getByRole<HTMLInputElement>('textbox', { name: 'At most' })
  const typed: unknown[] = []
  // `fireEvent.change` sets the whole text in one go. Typed key by key, '-2' would pass through
  // '-' first and test something else.
  for (const text of ['-2', '0', '2.5', '', '12']) {
    fireEvent.change(field, { target: { value: text } })
    typed.push([field.value, options().limit])
  }
  // Each pair is the text shown and the limit stored. The first three texts are refused, so both
  // stay at 1. An empty text is accepted and stores null, and 12 is stored as the string '12',
  // while the tick before had stored the number 1.
  expect(typed).toEqual([
    ['1', 1],
    ['1', 1],
    ['1', 1],
    ['', null],
    ['12', '12'],
  ])
  await press('Limit how many can be chosen')
  // Unticking stores null and takes the input out of the page.
  expect([options().limit, field.isConnected]).toEqual([null, false])
})

test('a data set that can’t be read leaves its picker, by which another is chosen', async () => {
  const tenant = createTenant()
  // Only the first read fails, so the data set that is chosen afterwards can be read.
  tenant.reply('GetDataSet', { error: 'The list is away', times: 1 })
  const { options } = await open({ type: 'dataset_select', options: { data_set_id: 1 } }, tenant)
  await screen.findByText('The list is away')
  const picker = await screen.findByRole('combobox', { name: 'Data set' })
  expect(picker.getAttribute('aria-description')).toBeNull()
  await userEvent.type(picker, 'Lang')
  // The option gets three seconds to appear, since the default wait of one second may be too short
  // for a search.
  await userEvent.click(await screen.findByRole('option', { name: 'Languages' }, { timeout: 3000 }))
  expect(options().data_set_id).toBe(2)
  await screen.findByRole('button', { name: 'Edit' })
  expect(screen.queryByText('The list is away')).toBeNull()
  // A single Backspace clears the whole choice, not just a letter of its name.
  await userEvent.type(picker, '{Backspace}')
  expect(options().data_set_id).toBeNull()
  expect(picker.getAttribute('aria-description')).toBeNull()
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull()
})

test('a new name becomes a data set after a yes, and none that the field has', async () => {
  const tenant = createTenant()
  // The first attempt to create is refused, so that the test can confirm twice.
  tenant.reply('CreateDataSet', { error: 'Too many lists', times: 1 })
  const { options } = await open({ type: 'dataset_select', options: {} }, tenant)
  const picker = await screen.findByRole('combobox', { name: 'Data set' })
  await userEvent.type(picker, 'Piers{Enter}')
  const question = within(await screen.findByRole('dialog', { name: 'Create new data set ?' }))
  // Typing a new name and pressing Enter only raises the question; the field has no data set yet.
  expect([options().data_set_id, picker.getAttribute('aria-description')]).toEqual([null, null])
  await userEvent.click(await question.findByRole('button', { name: 'Confirm' }))
  await question.findByText('Too many lists')
  // The dialog has stayed open after the refusal, so the same button tries again.
  await userEvent.click(question.getByRole('button', { name: 'Confirm' }))
  expect(await screen.findByDisplayValue('Piers')).toBeTruthy()
  // The tenant now has the new data set, yet the option is still null: creating a data set doesn't
  // choose it for the field.
  expect([options().data_set_id, tenant.data.dataSets.at(-1)]).toMatchObject([null, { name: 'Piers' }])
})
