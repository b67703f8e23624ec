/*
 * Checks how forms, their fields, field templates and data sets are edited, and what this does to
 * posts, folders and searches that depend on them. `startForms` gives each test a tenant of its
 * own, so no test sees another's changes. Its helpers send GraphQL as Chiara unless told otherwise
 * and return the value of the one field that was asked for. A refusal comes back as its message, a
 * plain string, which is why refusals are compared with `toBe` instead of being caught.
 */
import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'
import { formOf } from './data/forms'

const [ada, ben, chiara, dmitri] = [1, 2, 3, 4]

/**
 * Changes and `getForm` select the same fields, so that the answer to a change can be compared
 * with what is read afterwards.
 */
const fields =
  'id name description type searchable canCreateFolder fields { id name type label { input post buttonLabelLabel } options values security searchType searchRules }'

function startForms() {
  const { tenant, ask: askAs } = startTenant()
  const ask = (query: string, variables = {}, userId = chiara) => askAs(userId, query, variables)
  // The input type follows from the mutation's name: `updateForm` takes `UpdateFormInput!`. An
  // undefined `userId` falls back to Chiara through the default of `ask`.
  const change = (name: string, input: object, userId?: number) =>
    ask(
      `mutation ($input: ${name[0]!.toUpperCase()}${name.slice(1)}Input!) { ${name}(input: $input) { ${fields} } }`,
      { input },
      userId,
    )
  const getForm = (formId: number) => ask(`{ getForm(formId: ${formId}) { ${fields} } }`)
  return { tenant, ask, change, getForm }
}
const refused = 'Only administrators of the whole organisation can do this'
const find = `query ($input: SearchByTypeInput!) {
  searchWithPagination(input: $input) { results { id type label typeSpecificProps } }
}`
const { id: inspection } = formOf('inspection')
const namesOf = (list: { name: string }[]) => list.map(({ name }) => name)

test('a form has the fields that it is saved with, in their order; of each, what isn’t sent stays', async () => {
  const { change, getForm } = startForms()
  const before = await getForm(inspection)
  const find = (wanted: string) => before.fields.find(({ name }: Answer) => name === wanted)
  // Four cases in one list: a stored field that is sent another type and name, a new one without
  // an id, one sent with the rule it has already, and one with new values. Stored fields that
  // aren't listed are removed.
  const sent = {
    formId: inspection,
    description: '<b onclick="steal()">Yearly</b>',
    fields: [
      { formFieldId: find('contact').id, label: { input: 'Who' }, type: 'input', name: 'other', searchRules: 'none' },
      { type: 'date', name: 'painted', searchRules: 'range', label: { input: 'Painted', post: null } },
      { formFieldId: find('seaworthy').id, searchRules: find('seaworthy').searchRules },
      { formFieldId: find('berth').id, searchRules: 'checkbox', values: ['R&D', 'Quay'] },
    ],
  }
  const after = await change('updateForm', sent)
  // Name and type weren't sent and stay as they were. The description loses its `onclick` but
  // keeps the bold text.
  expect(after).toMatchObject({ name: 'Inspection', type: 'custom', description: '<b>Yearly</b>', searchable: true })
  // Lengths must agree too, so these four are all the fields there are. `contact` keeps its type,
  // name and post label despite what was sent, and `berth` keeps its default value next to the new
  // values. For the date the rule `range` turns into the search type `dateRange`, and a label sent
  // as null is read as empty.
  expect(after.fields).toMatchObject([
    {
      name: 'contact',
      type: 'contact',
      label: { input: 'Who', post: 'Contact', buttonLabelLabel: 'Text of the button' },
    },
    { name: 'painted', type: 'date', searchType: 'dateRange', security: null, label: { post: '' } },
    { name: 'seaworthy', searchType: 'boolean' },
    { name: 'berth', searchType: 'checkbox', values: ['R&D', 'Quay'], options: { default_value: 'North quay' } },
  ])
  // The new field must not take over the number of one that was there before.
  expect(before.fields.map(({ id }: Answer) => id)).not.toContain(after.fields[1].id)
  expect(await getForm(inspection)).toEqual(after)
})

test('fields are searched as soon as their rule says so', async () => {
  const { ask, change, getForm } = startForms()
  const search = (wanted: string) =>
    ask('query ($input: SearchResultsInput) { getSearchResults(input: $input) { results } }', {
      input: { searchValue: `form_id_i=${inspection}&${wanted}` },
    })
  const { fields } = await getForm(inspection)
  // Rules for three fields; for the others `rules[name]` is undefined, so they are sent with their
  // id and no new rule.
  const rules: Record<string, string> = { photos: 'string', event_datetime: 'range', ship: 'none' }
  const sent = fields.map(({ id, name }: Answer) => ({ formFieldId: id, searchRules: rules[name] }))
  await change('updateForm', { formId: inspection, fields: sent })
  const found = { results: [{ id: 50 }] }
  // The range has the same day at both ends and still finds the post, so both ends count. `ship`
  // has the rule `none` by now, and its term in the query doesn't keep the post from being found.
  expect(await search('photos=harbour&event_datetime=[2025-12-16 TO 2025-12-16]&ship=other')).toMatchObject(found)
  expect(await search('photos=forest')).toEqual({ results: [] })
  // `*` leaves the end open. Starting a day later is enough to lose the post.
  expect(await search('event_datetime=[2025-12-17 TO *]')).toEqual({ results: [] })
})

// The form no longer says who may see the budget once the field is removed, but the posts still
// hold the value. Dmitri must go on seeing `ship`, which was open to him, without `budget`
// appearing as well.
test('what was written for owners stays theirs when the field goes', async () => {
  const { tenant, ask, change, getForm } = startForms()
  const post = tenant.data.posts.find(({ content }) => content.form.budget)!
  const read = (userId: number) => ask(`{ getPost(postId: ${post.id}) { content { form } } }`, {}, userId)
  const { fields } = await getForm(inspection)
  // Leaving fields out of the list is how they are removed; the others are sent by id alone and
  // stay unchanged.
  const kept = fields.filter(({ name }: Answer) => !['budget', 'ship'].includes(name))
  await change('updateForm', { formId: inspection, fields: kept.map(({ id }: Answer) => ({ formFieldId: id })) })
  // An empty object matches any object here, so this checks that both values are present, not what
  // they are.
  expect((await read(ada)).content.form).toMatchObject({ budget: {}, ship: {} })
  const { form } = (await read(dmitri)).content
  expect(form).toHaveProperty('ship')
  expect(form).not.toHaveProperty('budget')
})

test('a copy is a form of its own; forms go once no folder uses them', async () => {
  const { ask, change, getForm } = startForms()
  const { id: formId } = formOf('task')
  const original = await getForm(formId)
  const copy = await change('copyForm', { formId, name: 'Task [Clone]' })
  expect(copy).toMatchObject({ name: 'Task [Clone]', type: 'task', searchable: true, canCreateFolder: true })
  expect(namesOf(copy.fields)).toEqual(namesOf(original.fields))
  // Emptying the copy would show in the original if both shared their list of fields.
  await change('updateForm', { formId: copy.id, fields: [] })
  expect(await getForm(formId)).toEqual(original)

  // A folder with the id `new` is created by saving the room, and its form is given as `form-` and
  // the number. It ends up last in the list, where it is looked up below.
  const given = { roomId: 1, folders: [{ id: 'new', name: 'To do', form: { id: `form-${copy.id}` } }] }
  const { folders } = await ask(
    'mutation ($input: EditRoomInput!) { editRoom(input: $input) { folders { id name form { id type } } } }',
    { input: given },
  )
  const folder = folders.at(-1)
  expect(folder).toMatchObject({ name: 'To do', form: { id: copy.id, type: 'task' } })
  const post = { folderId: folder.id, content: { title: 'Paint' } }
  const write = 'mutation ($input: CreatePostInput!) { createPostDraft(input: $input) { form { id } } }'
  expect(await ask(write, { input: post }, ben)).toEqual({ form: { id: copy.id } })

  // Refused while the folder exists. Once that is deleted, the same call succeeds, although the
  // form still lists the folder as deleted.
  expect(await change('deleteForm', { formId: copy.id, name: copy.name })).toBe('Folders use this form')
  const remove = 'mutation ($input: DeleteFolderInput!) { deleteFolder(input: $input) { id } }'
  await ask(remove, { input: { roomId: 1, folderId: folder.id } })
  const withFolders = `{ getForm(formId: ${copy.id}, getFolders: true) { folders { id deleted room { id } } } }`
  expect(await ask(withFolders)).toEqual({ folders: [{ id: folder.id, deleted: true, room: { id: 1 } }] })
  expect(await change('deleteForm', { formId: copy.id, name: copy.name })).toMatchObject({ id: copy.id })
  expect(namesOf(await ask('{ getForms { name } }'))).not.toContain(copy.name)
  // Clients may still know the deleted one by its number.
  expect((await change('copyForm', { formId, name: 'Again' })).id).not.toBe(copy.id)
})

test('a template is a copy of the stored field, and found by its name', async () => {
  const { ask, change, getForm } = startForms()
  // The label is split off because the template is expected with its `input` text, while the other
  // properties must be as they were in the field.
  const { label, ...berth } = (await getForm(inspection)).fields.find(({ name }: Answer) => name === 'berth')
  const make = `mutation ($input: CreateFormFieldTemplateFromFieldInput!) { crateFormFieldTemplateFromField(input: $input) }`
  const input = { formFieldId: berth.id, name: 'Where she lies', description: '' }
  expect(await ask(make, { input }, ben)).toBe(refused)
  expect(await ask(make, { input: { ...input, name: '' } })).toBe('A template needs a name')
  expect(await ask(make, { input })).toBe(true)
  // The field is removed before the search, so the template can't be a mere reference to it. The
  // search text is in lower case and still finds "Where she lies".
  await change('updateForm', { formId: inspection, fields: [] })
  const found = await ask(find, { input: { searchText: 'where', type: 'formFieldTemplate' } })
  expect(found.results).toMatchObject([
    {
      type: 'formFieldTemplate',
      label: 'Where she lies',
      typeSpecificProps: { ...berth, label: { input: label.input } },
    },
  ])
})

test('values come and go by hand and by file; posts keep those that they have', async () => {
  const { tenant, ask } = startForms()
  const changeValue = (name: 'add' | 'remove', input: object, userId?: number) =>
    ask(
      `mutation ($input: ${name === 'add' ? 'Add' : 'Remove'}DataSetValueInput!) { ${name}DataSetValue(input: $input) }`,
      { input },
      userId,
    )
  const created = await ask('mutation { createDataSet(name: "Piers") { id name totalDataCount } }')
  expect(created).toMatchObject({ name: 'Piers', totalDataCount: 0 })
  const dataSetId = created.id
  const pair = { value: 'long', key: 'size' }
  expect(await changeValue('add', { dataSetId, value: 'n-1', name: 'North', options: [pair] })).toBe(true)
  expect(await changeValue('add', { dataSetId, value: 'n-1' })).toBe('This value is there already')
  // Posts send several values as one text with commas between them, like `21,3` below, so a comma
  // within a value would split it in two.
  expect(await changeValue('add', { dataSetId, value: 'a,b' })).toBe('A value can’t contain a comma')
  expect(await changeValue('add', { dataSetId, name: 'None' })).toBe('The value is missing')
  expect(await changeValue('add', { dataSetId, value: 'x' }, ben)).toBe(refused)

  const search = { searchText: '', type: 'dataSet', typeSpecificFilters: { data_set_id_i: dataSetId } }
  const { results } = await ask(find, { input: search })
  expect(results).toMatchObject([{ id: 'data-n-1', label: 'North' }])
  // The number of the entry is what follows the first dash of this id; `getDataSetData` wants it
  // without the prefix.
  const id = Number(results[0].typeSpecificProps.id.split('-')[1])
  const read = () => ask(`{ getDataSetData(dataSetDataId: ${id}) { value name options } }`)
  expect(await read()).toEqual({ value: 'n-1', name: 'North', options: [pair] })

  const post = tenant.data.posts.find(({ content }) => content.form.harbours)!
  const harbours = post.content.form.harbours!.value
  // The first call removes the value and says so; the second finds nothing to remove and answers
  // false instead of refusing.
  expect(await changeValue('remove', { dataSetId: 1, value: '21' })).toBe(true)
  expect(await changeValue('remove', { dataSetId: 1, value: '21' })).toBe(false)
  // 21 is no longer in the data set but still in the post, so sending it again keeps the old
  // entry, while 3 is looked up and added as Tallinn.
  const input = { postId: post.id, content: { form: { harbours: { name: 'harbours', value: '21,3' } } } }
  await ask('mutation ($input: UpdatePostInput!) { publishPost(input: $input) { id } }', { input })
  expect(post.content.form.harbours!.value).toEqual([...(harbours as object[]), { name: 'Tallinn', value: 3 }])
})

// Each row is a mutation, the expected message, what is added to the input, and who asks. The
// input starts with the inspection form, which the last row replaces by the profile form.
test.each<[string, string, object, number?]>([
  ['updateForm', refused, {}, ben],
  ['copyForm', refused, {}, dmitri],
  ['deleteForm', refused, {}, ben],
  ['updateForm', 'Two fields have the name "a"', { fields: Array(2).fill({ name: 'a', type: 'input' }) }],
  ['updateForm', 'The form has no field 101 any more', { fields: [{ formFieldId: 101 }] }],
  ['updateForm', 'A new field needs a name and a type', { fields: [{ name: 'a' }] }],
  ['copyForm', 'A form needs a name', { name: ' ' }],
  ['deleteForm', 'The organisation needs this form', { formId: formOf('profile').id }],
])('%s is refused: %s', async (name, reason, input, userId) => {
  const { tenant, change } = startForms()
  // A deep copy, as the list itself is live and would equal itself even after a change. A refused
  // call must leave no half-made changes behind.
  const before = structuredClone(tenant.data.forms)
  expect(await change(name, { formId: inspection, ...input }, userId)).toBe(reason)
  expect(tenant.data.forms).toEqual(before)
})
