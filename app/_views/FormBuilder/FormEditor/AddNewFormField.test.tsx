/*
 * Drives the panel that adds a field by its roles and button names, then reads the form's values
 * to see what joined it. Each test calls start, which prepares a tenant with a template, renders
 * the form and opens the panel, so it begins at the choice between scratch and template. The first
 * and the last test also change the form through builder, behind the panel's back, to show that
 * the name check follows the current fields.
 */
import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderInFormBuilder } from 'tests/renderInFormBuilder'
import { expect, test } from 'vitest'
import { AddNewFormField } from './AddNewFormField'
import { FormEditor } from './FormEditor'

const user = userEvent.setup()
const press = (name: string) => user.click(screen.getByRole('button', { name }))
const nameInput = () => screen.queryByRole<HTMLInputElement>('textbox', { name: /^Input name/ })
const canAdd = () => !!screen.queryByRole('button', { name: 'Add field' })
async function chooseType(name: string) {
  await user.click(screen.getByRole('combobox', { name: /Select field type/ }))
  await user.click(screen.getByRole('option', { name }))
}
async function typeName(name: string) {
  await user.clear(nameInput()!)
  await user.type(nameInput()!, name)
}

/** The form for tasks, while a field is added to it. */
async function start(elements = <AddNewFormField />) {
  // The template copies a stored field but holds its choices as one text. toBuilderField splits
  // 'North,South' at the comma, which is why the template test expects a list.
  const tenant = createTenant()
  const field = { ...tenant.data.forms[0]!.fields[0]!, type: 'dropdown', name: 'berth', values: 'North,South' }
  tenant.data.formFieldTemplates.push({ id: 1, name: 'Berths', description: '', field })
  const { builder, values, form } = await renderInFormBuilder(elements, 'Task', { tenant })
  await press('Add a field')
  return { builder, form, fields: () => values().fields }
}

test('a field made from scratch joins the others under a name that is free', async () => {
  const { builder, form, fields } = await start()
  expect(nameInput()).toBeNull()
  await user.click(screen.getByRole('radio', { name: 'from scratch' }))
  await chooseType('Whole number')
  expect(canAdd()).toBe(false)
  const { name: taken } = form.fields[0]!
  for (const [name, error] of [
    [taken, 'input name already exist for the curren form'],
    ['crew size', 'input name cannot contain spaces'],
  ] as const) {
    await typeName(name!)
    expect([screen.getByRole('alert').textContent, canAdd()]).toEqual([error, false])
  }
  // Names are compared exactly, so the taken name in capitals counts as another one.
  await typeName(taken!.toUpperCase())
  expect([screen.queryByRole('alert'), canAdd()]).toEqual([null, true])
  await typeName('crew')
  await user.keyboard('{Enter}')
  // The id is a text made in the browser. toFieldInput tells by this that the field is new and
  // sends its type and name instead of a number.
  expect(fields().at(-1)).toEqual({
    id: expect.any(String),
    type: 'input_long',
    name: 'crew',
    label: { input: '', post: '', search: '' },
    values: '',
    required: false,
    options: {},
    searchRules: 'range',
  })

  // what was chosen last is there again, and the name is taken for as long as the field stays
  await press('Add a field')
  expect(nameInput()!.value).toBe('')
  await typeName('crew')
  expect(canAdd()).toBe(false)
  // Takes crew, the last field, out again: the typed name becomes free without another key being
  // pressed.
  act(() => builder.setFormState(({ fields }) => ({ fields: fields.slice(0, -1) })))
  expect(canAdd()).toBe(true)
  // No template is chosen yet, so the type is empty, and the name input goes along with the
  // button.
  await user.click(screen.getByRole('radio', { name: 'from saved template' }))
  expect([nameInput(), canAdd()]).toEqual([null, false])
})

test('a field from a template has all of it but name and number', async () => {
  const { fields } = await start()
  await user.click(screen.getByRole('radio', { name: 'from saved template' }))
  await user.type(await screen.findByRole('combobox', { name: 'Select template' }), 'Ber')
  await user.click(await screen.findByRole('option', { name: 'Berths' }))
  await typeName('pier')
  await press('Add field')
  expect(fields().at(-1)).toMatchObject({
    id: expect.any(String),
    type: 'dropdown',
    name: 'pier',
    values: ['North', 'South'],
  })
})

test('types that are found by one name only begin with it, and say what another one means', async () => {
  await start()
  await user.click(screen.getByRole('radio', { name: 'from scratch' }))
  await chooseType('Date and time of an event')
  expect([nameInput()!.value, canAdd(), screen.queryByRole('status')]).toEqual(['event_datetime', true, null])
  await typeName('departure')
  expect(screen.getByRole('status').textContent).toMatch(/calendars/)
  // An emptied input holds '' and not undefined, so the suggestion doesn't come back while the
  // type stays. The next choice of a type turns '' into undefined, and the new type's name
  // appears.
  await user.clear(nameInput()!)
  expect(nameInput()!.value).toBe('')
  await chooseType('Identifier for prerequisites')
  expect(nameInput()!.value).toBe('alt_post_id')
  await chooseType('Text')
  expect(nameInput()!.value).toBe('')

  await chooseType('Date and time of an event')
  await press('Add field')
  await press('Add a field') // the type is still chosen, and its name is taken
  // The form now has event_datetime, so nothing is suggested, and an empty name is no error
  // although it can't be added.
  expect([nameInput()!.value, canAdd(), screen.queryByRole('alert')]).toEqual(['', false, null])
  await typeName('event_datetime')
  expect(screen.getByRole('alert').textContent).toBe('input name already exist for the curren form')
})

test('what is typed of a new field stays when the form goes back to what is stored', async () => {
  const { builder, form } = await start(<FormEditor />)
  await user.click(screen.getByRole('radio', { name: 'from scratch' }))
  await chooseType('Text')
  // Removing the first field frees its name, which the panel then accepts.
  act(() => builder.setFormState(({ fields }) => ({ fields: fields.slice(1) })))
  await typeName(form.fields[0]!.name)
  expect(canAdd()).toBe(true)
  // The reset restores the first field but not the panel: what is typed there is the component's
  // own state and no part of the form.
  act(() => builder.formState.reset())
  expect([nameInput()?.value, canAdd()]).toEqual([form.fields[0]!.name, false]) // its twin is back
})
