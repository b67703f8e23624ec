/*
 * Checks the form state behind the builder: editing, merging with a colleague's changes, saving,
 * and the shape of what is sent. Most tests draw a probe that passes out the context and its
 * hooks, act through them, and compare with the tenant's stored form, which also plays the
 * colleague. The merge and the field input are tested as plain functions, without drawing.
 */
import { act, screen } from '@testing-library/react'
import { renderInFormBuilder } from 'tests/renderInFormBuilder'
import { expect, test } from 'vitest'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { useFormBuilderContext, useShownForm } from '.'
import { formRules, toBuilderField, toFieldInput } from './FormState'
import { useFormFieldLabelState } from './useFormFieldLabelState'
import { useFormFieldSettingsState } from './useFormFieldSettingsState'
import { useFormFieldsState } from './useFormFieldsState'

/**
 * Gathers the hooks in one object, so that a test can reach all of them through a single
 * component.
 */
const useBuilder = () => ({
  ...useFormBuilderContext(),
  ...useFormFieldsState(),
  ...useFormFieldLabelState(),
  ...useFormFieldSettingsState(),
  isEdited: useShownForm(({ isEdited }) => isEdited),
})
type Builder = ReturnType<typeof useBuilder>

function Probe({ onDraw }: { onDraw: (builder: Builder) => void }) {
  onDraw(useBuilder())
  return null
}

/** The form for tasks, as two administrators have it open. */
async function build() {
  // Filled by the probe's first draw, which renderInFormBuilder has to wait for; before that it is
  // undefined despite its type.
  let builder!: Builder
  const { tenant, form } = await renderInFormBuilder(<Probe onDraw={(drawn) => (builder = drawn)} />, 'Task')
  const names = () => builder.formState.get().values.fields.map(({ name }) => name)
  return {
    tenant,
    form,
    // A function because every draw replaces the builder. A test that kept the object would go on
    // reading values such as isEdited from an old draw.
    latest: () => builder,
    names,
    // Looks the field up at the time of the call, as tests replace the array of fields.
    field: (name: string) => form.fields.find((f) => f.name === name)!,
  }
}

test('a save keeps what a colleague has changed since, in the order that was arranged here', async () => {
  const { form, latest, names, field } = await build()
  const [, , due, assignees] = form.fields
  // The changes made here: the first two fields swap places, and the due date gets a new input
  // label.
  act(() => {
    latest().setFormFields(([first, second, ...others]) => [second!, first!, ...others])
    latest().setFormFieldLabel({ fieldId: due!.id, labelType: 'input', labelText: 'Until' })
  })
  // The colleague's changes: assigned_to is removed, budget is added, and the same due date gets a
  // new post label.
  form.fields = form.fields.filter((field) => field !== assignees)
  form.fields.push({ ...assignees!, id: 99_999, name: 'budget', type: 'input' })
  due!.label = { ...due!.label, post: 'Due by' }
  await act(() => latest().formState.save())
  // The swap made here holds, the removed field is gone and the new one comes last. The label
  // below has both texts, so labels are merged by their parts and not as a whole.
  expect(names()).toEqual(['priority', 'body', 'due_date', 'viewer_input', 'budget'])
  expect(form.fields.map(({ name }) => name)).toEqual(names())
  expect(field('due_date').label).toMatchObject({ input: 'Until', post: 'Due by' })
  expect(latest().formState.isUnsaved()).toBe(false)
})

test('all that was set of a field reaches the server, stored before or not', async () => {
  const { form, latest } = await build()
  const set = {
    label: { input: 'Berth', post: 'Berthed at', search: 'Where' },
    options: { default_value: 'South' },
    values: ['North', 'South'],
    required: true,
    security: 'owners_only',
    searchRules: 'radio',
    validationRegex: '/[0-9]*/',
  }
  const added = { id: 'new', type: 'dropdown', name: 'berth', ...set }
  // Replaces the whole list by two fields, so the save has to update one, create one and drop the
  // others.
  act(() => latest().setFormFields(([first]) => [{ ...first!, ...set }, added]))
  await act(() => latest().formState.save())
  // The added field went in with the id "new"; the server must have given it a number.
  expect(form.fields).toMatchObject([set, { ...added, id: expect.any(Number) }])
})

test('a field of a template that has no choices is no change any more once it is saved', async () => {
  const { form, latest } = await build()
  const template = toBuilderField(form.fields[0] as unknown as FormField)
  act(() => latest().setFormFields((fields) => [...fields, { ...template, id: 'new', name: 'berth' }]))
  await act(() => latest().formState.save())
  // What comes back from the server has to count as equal to what was sent, or the form would seem
  // changed right after its save.
  expect([form.fields.at(-1)!.name, latest().formState.isChanged()]).toEqual(['berth', false])
})

test('two who change the choices of one field, or whom it is for, both keep what they did', () => {
  const before = { id: 7, type: 'dropdown', name: 'berth', label: {}, options: {}, security: 'all', values: ['N', 'S'] }
  // Against the starting point, this side adds Inner in front and narrows who may view; the other
  // removes N, adds Outer at the end and narrows who may create and edit.
  const mine = { ...before, security: 'owners_only_view', values: ['Inner', 'N', 'S'] }
  const theirs = { ...before, security: 'owners_only_create_edit', values: ['S', 'Outer'] }
  const merged = formRules.merge!.fields!([mine], [before], [theirs])
  // The additions of both and the removal survive, which leaves Inner, S and Outer. The two
  // partial limits together make the full one, owners_only.
  expect(merged).toEqual([{ ...before, security: 'owners_only', values: ['Inner', 'S', 'Outer'] }])
})

test('what is typed shows at once in the form, and later where it is watched; the way back takes it all', async () => {
  const { form, latest } = await build()
  const label = () => latest().formState.get().values.fields[0]!.label.input
  const before = label()
  act(() => latest().setFormFieldLabel({ fieldId: form.fields[0]!.id, labelType: 'input', labelText: 'Story' }))
  // The store has the text at once, while isEdited, which is watched through useShownForm, follows
  // only after a delay. Hence the polling below.
  expect([label(), latest().isEdited]).toEqual(['Story', false])
  await expect.poll(() => latest().isEdited).toBe(true)
  act(() => latest().formState.reset())
  // A reset is seen without that delay: the watched flag is false as soon as the act ends.
  expect([label(), latest().isEdited]).toEqual([before, false])
  act(() => latest().formState.open())
  const { id: fieldId } = form.fields[0]!
  const set = (settingValue: unknown) =>
    act(() => latest().setFormFieldSetting({ fieldId, settingName: 'default_value', settingValue }))
  // An empty text is a setting of its own and counts as a change from having none; undefined takes
  // the setting away again and leaves no change.
  set('')
  expect(latest().formState.isChanged()).toBe(true)
  set(undefined)
  expect(latest().formState.isChanged()).toBe(false)
})

test('an added field is made once, though the answer to its save was lost', async () => {
  const { tenant, form, latest } = await build()
  act(() =>
    latest().setFormFields((fields) => [
      ...fields,
      { id: 'new', type: 'input', name: 'ship', label: {}, options: {}, values: '', required: false },
    ]),
  )
  tenant.reply('UpdateForm', { error: 'The line is dead', times: 1 })
  await act(() => latest().formState.save())
  // The reported failure hid a save that had gone through, so the stored form now has the field
  // under a real number while the builder still calls it new.
  form.fields.push({ ...form.fields[0]!, id: 99_999, type: 'input', name: 'ship' }) // it had arrived
  await act(() => latest().formState.save())
  // The second save has to recognise that field as its own instead of creating another.
  expect(form.fields.filter(({ name }) => name === 'ship')).toHaveLength(1)
  expect(latest().formState.get().failure).toBeUndefined()
})

test.each<[string, object, RegExp]>([
  ['a type', { type: 'loop' }, /this type/],
  ['the type of profiles', { type: 'profile' }, /this type/],
  ['a name', { name: 'Private Post' }, /this name/],
])('a form can’t take %s that would hide it', async (_, change, reason) => {
  const { form, latest } = await build()
  // Puts the refused value straight into the state, so that it is the save that has to stop it.
  // The stored form below keeps its type and name.
  act(() => latest().setFormState(() => change))
  await act(() => latest().formState.save())
  await screen.findByText(reason)
  expect(form).toMatchObject({ type: 'task', name: 'Task' })
})

test('the default of a drop-down isn’t sent without its choice', () => {
  const field = { id: 7, type: 'dropdown', name: 'berth', label: {}, values: ['North', 'South', '5'] }
  const send = (default_value: string | number) => toFieldInput({ ...field, options: { default_value } }).options
  // South is among the choices, an empty default is allowed, and the number 5 matches the choice
  // "5" and stays a number. East is no choice, so the setting is left out.
  expect(['South', '', 5, 'East'].map(send)).toEqual([
    { default_value: 'South' },
    { default_value: '' },
    { default_value: 5 },
    {},
  ])
})

test('new fields are sent with type and name, stored ones by their number', () => {
  const field = { type: 'dropdown', name: 'berth', label: { input: 'Berth', inputSearch: '' }, options: {} }
  const values = ['North', { label: 'South' }]
  // For a new field the choice given as an object is sent as its label, South, and the empty
  // inputSearch label doesn't appear.
  expect(toFieldInput({ ...field, id: 'new', values })).toMatchObject({
    type: 'dropdown',
    name: 'berth',
    label: { input: 'Berth' },
    values: ['North', 'South'],
  })
  // A stored field goes by formFieldId, without type or name, and its choices are sent as they
  // stand, objects included. toEqual rather than toMatchObject, so that an extra property with a
  // value would fail.
  expect(toFieldInput({ ...field, id: 7, values })).toEqual({
    formFieldId: 7,
    label: { input: 'Berth' },
    options: {},
    values,
  })
  // Choices that are null are sent as undefined, which JSON leaves out of the request.
  expect(toFieldInput({ ...field, id: 7, values: null }).values).toBeUndefined()
})
