/*
 * Tries the cards of fields as administrators use them, mostly on the form "Inspection", and
 * compares what is shown with what the builder holds. Tests that need special stored data change
 * the tenant's objects before or while the form is open, and then let the builder read or save. So
 * three states are in play: the screen, the builder's values and the tenant's data. Fields are
 * found by name, which is also the accessible name of their card.
 */
import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderInFormBuilder } from 'tests/renderInFormBuilder'
import { expect, test } from 'vitest'
import { readDataSetAgain } from '~/graphql/hooks/forms/mutations/readDataSetAgain'
import { FormEditorFields } from './FormEditorFields'
import { FormEditorTitle } from './FormEditorTitle'

const user = userEvent.setup()

const card = (name: string) => within(screen.getByRole('group', { name }))
const toggleDetails = (name: string) => user.click(screen.getByRole('button', { name: `Details of ${name}` }))
/**
 * The labels of the buttons whose details are unfolded, such as "Details of ship".
 */
const openCards = () =>
  screen.getAllByRole('button', { name: /^Details of/, expanded: true }).map((each) => each.getAttribute('aria-label'))

/** The tenant's form that has a field of every type. */
async function open() {
  const opened = await renderInFormBuilder(
    <>
      <FormEditorTitle />
      <FormEditorFields />
    </>,
    'Inspection',
  )
  // Reads the builder's values at each call, so an assertion after a click sees the state after
  // that click.
  const field = (name: string) => opened.values().fields.find((each) => each.name === name)!
  return { ...opened, field }
}

test('a card says who gets its field, how it is checked, and what it is called', async () => {
  const { field, values } = await open()
  await toggleDetails('ship')
  const ship = card('ship')
  const audience = (scope: string, name: string) =>
    user.click(within(ship.getByRole('radiogroup', { name: scope })).getByRole('radio', { name }))
  // The rows build on each other: two choices are stored as one value. Limiting "View" gives
  // `owners_only_view`, limiting the other as well gives `owners_only`, freeing "View" again
  // leaves `owners_only_create_edit`, and freeing both gives `all`. Another order would need other
  // values.
  for (const [scope, choice, stored] of [
    ['View', 'Owners only', 'owners_only_view'],
    ['Create and edit', 'Owners only', 'owners_only'],
    ['View', 'All', 'owners_only_create_edit'],
    ['Create and edit', 'All', 'all'],
  ] as const) {
    await audience(scope, choice)
    expect(field('ship').security).toBe(stored)
  }

  const choose = async (name: string) => {
    await user.click(ship.getByRole('combobox', { name: 'Validate input' }))
    await user.click(screen.getByRole('option', { name }))
  }
  const pattern = () => ship.queryByRole('textbox', { name: 'Custom RegEx' })
  await choose('Only numbers allowed')
  // A ready-made rule is stored as its pattern and shows no text field; the custom one starts out
  // empty.
  expect([field('ship').validationRegex, pattern()]).toEqual(['/[0-9]*/', null])
  await choose('Custom RegEx')
  expect(field('ship').validationRegex).toBe('')
  // In `user.type` a doubled bracket stands for one typed "[", so the pattern arrives as
  // `^[A-Z]+$`.
  await user.type(pattern()!, '^[[A-Z]+$')
  expect(field('ship').validationRegex).toBe('^[A-Z]+$')

  const written = ship.getByRole('textbox', { name: 'When a post is written' })
  const warning = () => ship.queryByRole('alert')?.textContent
  await user.clear(written)
  await user.click(written)
  // Pasted, as typing 1000 characters would mean 1000 key strokes. Exactly 1000 is still allowed;
  // "y" makes it 1001 and "es" 1003, which also tries the singular and the plural of the message.
  await user.paste('x'.repeat(1000))
  expect(warning()).toBeUndefined()
  await user.type(written, 'y')
  expect(warning()).toBe('This label is too long by 1 character.')
  await user.type(written, 'es')
  expect(warning()).toBe('This label is too long by 3 characters.')
  for (const [rule, searchRules, labels] of [
    ['Not searchable', 'none', 0],
    ['String', 'string', 1],
  ] as const) {
    await user.click(ship.getByRole('radio', { name: rule }))
    expect(field('ship').searchRules).toBe(searchRules)
    // A field that can't be searched has no label for the search either.
    expect(ship.queryAllByRole('textbox', { name: 'In the search' })).toHaveLength(labels)
  }

  await toggleDetails('title')
  await user.type(card('title').getByRole('textbox'), 'Ship’s name')
  // The title isn't among the form's fields, so its label is kept in the options of the form.
  expect(values().options.titleLabel).toBe('Ship’s name')
  expect(card('title').queryAllByRole('radio')).toEqual([])
})

// Each row holds what is stored, which choices are shown for it, and what is stored after a change
// if that differs from what is shown. Single values become lists, the number 2024 becomes "2024",
// and an encoded "&amp;" is shown as "&" but kept as it was.
test.each<[unknown, string[], string[]?]>([
  ['2024', ['2024']],
  ['1.0', ['1.0']],
  ['true', ['true']],
  [2024, ['2024']],
  ['Beer &amp; Wine', ['Beer & Wine'], ['Beer &amp; Wine']],
  [
    ['North', { label: 'South' }],
    ['North', 'South'],
  ],
])('choices that are stored as %j can be changed', async (stored, shown, kept = shown) => {
  const tenant = createTenant()
  const inspection = tenant.data.forms.find(({ name }) => name === 'Inspection')!
  // The cast is needed because several rows aren't the list of strings that the type asks for.
  inspection.fields.find(({ name }) => name === 'berth')!.values = stored as string[]
  const { values } = await renderInFormBuilder(<FormEditorFields />, 'Inspection', { tenant })
  for (const choice of shown) await card('berth').findByText(choice)
  // Enter adds "Pier"; "Basin" is still in the input and is added when the focus leaves it.
  await user.type(card('berth').getByRole('combobox'), 'Pier{Enter}Basin')
  await user.tab()
  expect(values().fields.find(({ name }) => name === 'berth')!.values).toEqual([...kept, 'Pier', 'Basin'])
})

test('a tick that nobody could meet can be taken away, and is gone once that is saved', async () => {
  const tenant = createTenant()
  const form = tenant.data.forms.find(({ name }) => name === 'Inspection')!
  const intro = form.fields.find(({ name }) => name === 'intro')!
  intro.required = true
  const { builder } = await renderInFormBuilder(<FormEditorFields />, 'Inspection', { tenant })
  const tick = (name: string) => card(name).queryByRole<HTMLInputElement>('checkbox', { name: 'Make required' })
  // "intro" has the tick only because it is stored as required; "viewer_input" isn't, and has
  // none.
  expect([!!tick('intro'), !!tick('viewer_input'), !!tick('ship')]).toEqual([true, false, true])
  await user.click(tick('intro')!)
  await waitFor(() => expect(screen.queryAllByRole('button', { name: /^More for/ })).toEqual([])) // the form counts as changed
  // The tick stays, unticked and focused, until the save. If it went at the click, it would take
  // the focus along and the click couldn't be undone.
  expect([tick('intro')!.checked, document.activeElement]).toEqual([false, tick('intro')])
  expect(tick('viewer_input')).toBeNull()
  await act(() => builder.formState.save())
  await waitFor(() => expect(tick('intro')).toBeNull())
  expect(form.fields.find(({ name }) => name === 'intro')!.required).toBe(false)
})

test('a choice that is removed takes the default along', async () => {
  const { field } = await open()
  const berth = card('berth')
  // The text of a choice and its button share an ancestor with the class `sortable`, so the search
  // climbs there first.
  const remove = async (name: string) =>
    user.click(
      within((await berth.findByText(name)).closest<HTMLElement>('.sortable')!).getByRole('button', { name: 'Remove' }),
    )
  await remove('Outer harbour')
  // Removing a choice that isn't the default leaves the default alone; removing "North quay"
  // itself deletes the option.
  expect(field('berth')).toMatchObject({
    values: ['North quay', 'South quay'],
    options: { default_value: 'North quay', allowInlineEditingBlocks: 1 },
  })
  await remove('North quay')
  expect(field('berth')).toMatchObject({ values: ['South quay'], options: { allowInlineEditingBlocks: 1 } })
  // `toMatchObject` overlooks extra properties, so the missing default needs a check of its own.
  expect(field('berth').options).not.toHaveProperty('default_value')
  await user.type(berth.getByRole('combobox', { name: 'Available options' }), 'Fish & Chips{Enter}')
  expect(field('berth').values).toEqual(['South quay', 'Fish & Chips'])
})

test('a colleague’s field leaves open cards and the focus alone; one that is removed here closes them', async () => {
  const { form, builder, values } = await open()
  await toggleDetails('ship')
  const label = card('ship').getByRole('textbox', { name: 'When a post is written' })
  await user.type(label, ' or boat')
  // Changes the tenant's form behind the builder's back. The copy needs an id and a name of its
  // own, and its id is a number, as with stored fields, so it doesn't count as added here.
  form.fields.splice(1, 0, { ...form.fields[2]!, id: 99_999, name: 'weight' })
  await act(() => builder.formState.begin())
  expect(card('weight')).toBeTruthy()
  expect([openCards(), document.activeElement]).toEqual([['Details of ship'], label])

  const names = values().fields.map(({ name }) => name)
  await user.click(screen.getByRole('button', { name: 'Remove reference' }))
  expect(values().fields.map(({ name }) => name)).toEqual(names.filter((name) => name !== 'reference'))
  // The focus moves to the card that followed the removed one.
  expect(document.activeElement).toBe(screen.getByRole('group', { name: 'passengers' }))
  expect(screen.queryAllByRole('button', { name: /^Details of/, expanded: true })).toEqual([])
  expect(card('body').queryByRole('button', { name: 'Remove body' })).toBeNull()
})

test('a tick that doesn’t count yet says so, until there is something to choose', async () => {
  const { builder, client, tenant } = await open()
  const isEmpty = (name: string) => !!card(name).queryByRole('checkbox', { name: /required Nothing to choose yet$/ })
  // Goes past the inputs and sets the builder's values directly, for states that are tedious to
  // reach by clicks.
  const change = (name: string, fieldChange: object) =>
    act(() =>
      builder.setFormState(({ fields }) => ({
        fields: fields.map((each) => (each.name === name ? { ...each, ...fieldChange } : each)),
      })),
    )
  expect(['berth', 'harbours', 'ship'].filter(isEmpty)).toEqual([])
  change('berth', { values: '' })
  expect(isEmpty('berth')).toBe(true)
  await user.type(card('berth').getByRole('combobox', { name: 'Available options' }), 'Pier{Enter}')
  expect(isEmpty('berth')).toBe(false)

  change('harbours', { options: {} })
  expect(isEmpty('harbours')).toBe(true)
  const routes = tenant.data.dataSets[2]!
  // Empties the stored array in place and keeps its entries, so that they can be pushed back into
  // the same array later.
  const values = routes.values.splice(0)
  change('harbours', { options: { data_set_id: routes.id } })
  await waitFor(() => expect(isEmpty('harbours')).toBe(true))
  routes.values.push(...values)
  readDataSetAgain(client, routes.id) // as whoever fills it does
  await waitFor(() => expect(isEmpty('harbours')).toBe(false))
})

test('templates are made of stored fields only, as they are stored', async () => {
  const { builder } = await open()
  const offers = () => screen.queryAllByRole('button', { name: /^More for/ }).length
  const all = offers()
  // One offer for each field; the title's card is drawn too, but its id is a string and it has
  // none.
  expect(all).toBe(builder.formState.get().values.fields.length)
  await user.click(card('ship').getByRole('checkbox', { name: 'Make required' }))
  // A change to one field hides the offers on all cards, since they hang on the whole form being
  // edited. Queries by role leave hidden elements out.
  await waitFor(() => expect(offers()).toBe(0))
  act(() => builder.formState.reset())
  expect(offers()).toBe(all)
})
