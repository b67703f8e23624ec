import { expect, test } from 'vitest'
import { formOf } from './data/forms'
import { createTenant } from './tenant'

const [ada, ben, chiara, dmitri] = [1, 2, 3, 4]

// biome-ignore lint/suspicious/noExplicitAny: whatever the server answers
type Answer = any

const fields =
  'id name description type searchable canCreateFolder fields { id name type label { input post buttonLabelLabel } options values security searchType searchRules }'

function startTenant() {
  const tenant = createTenant()
  /** Runs one operation and returns its answer, or the reason why it was refused. */
  async function ask(query: string, variables = {}, userId = chiara): Promise<Answer> {
    const { data, errors } = (await tenant.execute({ query, variables }, userId)) as Answer
    return errors?.[0].message ?? Object.values(data)[0]
  }
  const change = (name: string, input: object, userId?: number) =>
    ask(
      `mutation ($input: ${name[0]!.toUpperCase()}${name.slice(1)}Input!) { ${name}(input: $input) { ${fields} } }`,
      { input },
      userId,
    )
  const getForm = (formId: number) => ask(`{ getForm(formId: ${formId}) { ${fields} } }`)
  return { tenant, ask, change, getForm }
}
const { id: inspection } = formOf('inspection')
const namesOf = (list: { name: string }[]) => list.map(({ name }) => name)

test('a form has the fields that it is saved with, in their order; of each, what isn’t sent stays', async () => {
  const { change, getForm } = startTenant()
  const before = await getForm(inspection)
  const find = (wanted: string) => before.fields.find(({ name }: Answer) => name === wanted)
  const sent = {
    formId: inspection,
    description: '<b onclick="steal()">Yearly</b>',
    fields: [
      { formFieldId: find('contact').id, label: { input: 'Who' }, type: 'input', name: 'other', searchRules: 'none' },
      { type: 'date', name: 'painted', searchRules: 'range', label: { input: 'Painted', post: null } },
      { formFieldId: find('insured').id, searchRules: find('insured').searchRules },
      { formFieldId: find('berth').id, searchRules: 'checkbox', values: ['R&D', 'Quay'] },
    ],
  }
  const after = await change('updateForm', sent)
  expect(after).toMatchObject({ name: 'Inspection', type: 'custom', description: '<b>Yearly</b>', searchable: true })
  expect(after.fields).toMatchObject([
    {
      name: 'contact',
      type: 'contact',
      label: { input: 'Who', post: 'Contact', buttonLabelLabel: 'Text of the button' },
    },
    { name: 'painted', type: 'date', searchType: 'dateRange', security: 'all', label: { post: '' } },
    { name: 'insured', searchType: 'checkbox' },
    { name: 'berth', searchType: 'checkbox', values: ['R&D', 'Quay'], options: { default_value: 'North quay' } },
  ])
  expect(before.fields.map(({ id }: Answer) => id)).not.toContain(after.fields[1].id)
  expect(await getForm(inspection)).toEqual(after)
})

test('what was written for owners stays theirs when the field goes', async () => {
  const { tenant, ask, change, getForm } = startTenant()
  const post = tenant.data.posts.find(({ content }) => content.form.budget)!
  const read = (userId: number) => ask(`{ getPost(postId: ${post.id}) { content { form } } }`, {}, userId)
  const { fields } = await getForm(inspection)
  const kept = fields.filter(({ name }: Answer) => !['budget', 'ship'].includes(name))
  await change('updateForm', { formId: inspection, fields: kept.map(({ id }: Answer) => ({ formFieldId: id })) })
  expect((await read(ada)).content.form).toMatchObject({ budget: {}, ship: {} })
  const { form } = (await read(dmitri)).content
  expect(form).toHaveProperty('ship')
  expect(form).not.toHaveProperty('budget')
})

test('a copy is a form of its own; forms go once no folder uses them', async () => {
  const { ask, change, getForm } = startTenant()
  const { id: formId } = formOf('task')
  const original = await getForm(formId)
  const copy = await change('copyForm', { formId, name: 'Task [Clone]' })
  expect(copy).toMatchObject({ name: 'Task [Clone]', type: 'task', searchable: true, canCreateFolder: true })
  expect(namesOf(copy.fields)).toEqual(namesOf(original.fields))
  await change('updateForm', { formId: copy.id, fields: [] })
  expect(await getForm(formId)).toEqual(original)

  expect(await change('deleteForm', { formId, name: 'Task' })).toBe('Folders use this form')
  expect(await change('deleteForm', { formId: copy.id, name: copy.name })).toMatchObject({ id: copy.id })
  expect(namesOf(await ask('{ getForms { name } }'))).not.toContain(copy.name)
  // Clients may still know the deleted one by its number.
  expect((await change('copyForm', { formId, name: 'Again' })).id).not.toBe(copy.id)
})

test.each<[string, string, object, number?]>([
  ['updateForm', 'Only administrators of the whole organisation can do this', {}, ben],
  ['copyForm', 'Only administrators of the whole organisation can do this', {}, dmitri],
  ['deleteForm', 'Only administrators of the whole organisation can do this', {}, ben],
  ['updateForm', 'Two fields have the name "a"', { fields: Array(2).fill({ name: 'a', type: 'input' }) }],
  ['updateForm', 'The form has no field 101 any more', { fields: [{ formFieldId: 101 }] }],
  ['updateForm', 'A new field needs a name and a type', { fields: [{ name: 'a' }] }],
  ['copyForm', 'A form needs a name', { name: ' ' }],
  ['deleteForm', 'The organisation needs this form', { formId: formOf('profile').id }],
])('%s is refused: %s', async (name, reason, input, userId) => {
  const { tenant, change } = startTenant()
  const before = structuredClone(tenant.data.forms)
  expect(await change(name, { formId: inspection, ...input }, userId)).toBe(reason)
  expect(tenant.data.forms).toEqual(before)
})
