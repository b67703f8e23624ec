/*
 * Checks how fields behave together within a post: which value wins, which fields are drawn again,
 * and what happens when a post, its form or its translation changes under them. draw puts the
 * fields into one PostContext, each in a Profiler that logs its renders, and returns the store,
 * which the tests then change from outside. save replaces the saved post and leaves the draft
 * alone, so entries and saved values can be moved apart. Later tests cover validation, values left
 * by other types, the title and the captions.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Profiler } from 'react'
import { createTestPost } from 'tests/createTestPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { FieldComponent } from './FieldComponent'
import type { FormField } from './fieldTypes/FieldComponentProps'
import { fieldTypeComponentMap } from './fieldTypes/fieldTypeComponentMap'
import { postPreviewFieldTypeMap } from './fieldTypes/PostPreviewFieldTypeMap'
import { InFlightAttachmentsContextProvider } from './InFlightAttachments/InFlightAttachmentsContext'
import { PostContext } from './PostContext/PostContext'
import { ActionTypes } from './PostContext/reducer'
import { TitleInput } from './TitleInput'
import { TranslatedPostProvider, useTranslatedPost } from './TranslatedPost/TranslatedPostContext'

/**
 * The name doubles as caption for writers and readers, so the tests find a field by its name.
 * `rest` comes last and can replace the captions.
 */
const field = (name: string, type = 'input', rest: object = {}) =>
  ({ id: 1, name, type, label: { input: name, post: name }, ...rest }) as FormField

/**
 * Reader lends the context's handle to the tests, which can't call the hook themselves.
 */
let translated: ReturnType<typeof useTranslatedPost>
const Reader = () => {
  translated = useTranslatedPost()
  return null
}

function draw(fields: FormField[], post = createTestPost()) {
  // Gets the field's name each time something inside its Profiler is rendered, the first time
  // included.
  const drawn: string[] = []
  renderWithTenant(
    <PostContext value={post}>
      <TranslatedPostProvider>
        {fields.map((each) => (
          <Profiler key={each.name} id={each.name!} onRender={(name) => drawn.push(name)}>
            <FieldComponent field={each} />
          </Profiler>
        ))}
        <Reader />
      </TranslatedPostProvider>
    </PostContext>,
  )
  return { post, drawn }
}
/**
 * Runs in act, so that the fields are drawn anew before the next line looks at them.
 */
const save = (post: ReturnType<typeof createTestPost>, form: object) =>
  act(() => post.set({ saved: { id: 1, content: { form } } as never }))
/**
 * Matches the beginning of the name, so a mark behind the caption does no harm.
 */
const input = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name: new RegExp(`^${name}`) })

test('a field shows what was entered, else what is saved last, and a key draws its own field only', async () => {
  const { post, drawn } = draw(
    [field('ship'), field('berth')],
    createTestPost({
      mode: 'edit',
      saved: { content: { form: { ship: { value: 'Ada' }, berth: { value: 'North' } } } },
    }),
  )
  await userEvent.type(input('ship'), ' II')
  // One render is the mount: the three keys typed into "ship" drew "berth" no further time.
  expect(drawn.filter((name) => name === 'berth')).toHaveLength(1)
  // The draft holds what was entered and nothing else; "berth" shows a saved value and is absent.
  expect(post.get().state.content.form).toEqual({ ship: { value: 'Ada II' } })

  save(post, { ship: { value: 'Ada I' }, berth: { value: 'South' } })
  // The entry "Ada II" outlasts the newer "Ada I", while the untouched field follows to "South".
  expect([input('ship').value, input('berth').value]).toEqual(['Ada II', 'South'])

  act(() => post.get().dispatch({ type: ActionTypes.resetContent }))
  // With the entry gone the field shows what was saved last, "Ada I", not the "Ada" it started
  // with.
  expect(input('ship').value).toBe('Ada I')
})

// Plain objects inherit something under these names. A lookup that doesn't ask for own properties
// would find that in place of an empty field's undefined.
test.each(['constructor', 'toString', '__proto__'])('a field may go by the name "%s"', async (name) => {
  draw([field(name, 'mention')])
  await screen.findByRole('combobox', { name: new RegExp(`^${name}`) })
})

test('a translation draws the fields that have one, until their originals change', async () => {
  const saved = { content: { form: { ship: { value: 'Schiff' }, berth: { value: 'Kai' } } } }
  const { post, drawn } = draw([field('ship'), field('berth')], createTestPost({ mode: 'view', saved }))
  await screen.findByText('Schiff')
  // Emptied in place, because the Profilers go on pushing into this very array.
  drawn.length = 0
  // A translation carries the original it was made from. "Ship" shows while the saved value is
  // still "Schiff"; after the change to "Boot" the original text is shown.
  act(() => translated.set({ fields: { ship: { original: 'Schiff', text: 'Ship' } } }))
  await screen.findByText('Ship')
  expect(drawn).not.toContain('berth')
  save(post, { ship: { value: 'Boot' }, berth: { value: 'Kai' } })
  await screen.findByText('Boot')
})

// The saved crew is a list with names, the draft a text of ids. Pasting "pilot" makes
// "users-3,groups-2,pilot" of it, where "pilot" stands for itself.
test('members who are chosen keep their names when the post gives its draft up', async () => {
  const saved = {
    content: {
      form: {
        crew: {
          value: [
            { user_id: 3, alias: 'cleo' },
            { group_id: 2, group_name: 'Deck' },
          ],
        },
      },
    },
  }
  const { post } = draw([field('crew', 'mention')], createTestPost({ mode: 'edit', saved, form: undefined }))
  const chips = () => screen.queryAllByText(/cleo|Deck|Ben|pilot/).map(({ textContent }) => textContent)
  await waitFor(() => expect(chips()).toEqual(['@cleo', 'Deck']))
  fireEvent.paste(screen.getByRole('combobox'), { clipboardData: { getData: () => 'pilot' } })
  await waitFor(() => expect(post.get().state.content.form?.crew?.value).toBe('users-3,groups-2,pilot'))
  act(() => post.set({ saved: null, chosenEntities: {} }))
  expect(chips()).toEqual(['@cleo', 'Deck', 'pilot'])
})

test('opening a form is no change, although its metadata starts with an empty pair', async () => {
  const { post } = draw([field('facts', 'metadata')])
  // The empty pair is reported as a default, and the draft stays {}; otherwise merely opening the
  // form would count as a change.
  const [start] = post.get().formDefaults.facts!.value
  expect([start.name, start.value, post.get().state.content]).toEqual(['', '', {}])
  await userEvent.type(input('Name'), 'Draught')
  // The pair that was shown is the one written, with its other properties as they were, and not a
  // new one.
  expect(post.get().state.content.form?.facts?.value).toEqual([{ ...start, name: 'Draught' }])
  await userEvent.click(screen.getByRole('button', { name: 'Remove' }))
  expect(screen.getByText('No entries yet')).toBeTruthy()
  // The button that had the focus goes with its pair, so the focus moves to one that remains.
  expect(document.activeElement?.textContent).toBe('Add more')
})

test('the first field with an error is led to; what is wrong shows until it is put right', async () => {
  // "ship" is optional and passes at first; it gets its error by hand further down.
  const fields = [
    field('ship'),
    field('berth', 'input', { required: true }),
    field('pier', 'input', { required: true }),
  ]
  const { post } = draw(
    fields,
    createTestPost({ form: { fields }, saved: { content: { title: 'Tides' }, form: { id: 5 } } }),
  )
  await act(() => post.get().validatePost())
  // Both "berth" and "pier" are empty; the focus goes to the first in the form's order.
  expect(document.activeElement).toBe(input('berth'))
  await waitFor(() => expect(screen.getAllByRole('alert')).toHaveLength(2))
  await userEvent.type(input('berth'), 'North')
  // The alert of "berth" goes as soon as it is filled, without another validation, and that of
  // "pier" stays.
  expect(screen.getByRole('alert').textContent).toBe('pier is required')

  await act(() => post.get().validatePost())
  expect(document.activeElement).toBe(input('pier'))
  // An error without a message of its own shows a general text. The list is replaced, so the error
  // of "pier" is gone; getByRole would fail on two alerts.
  act(() => post.set({ validationErrors: [{ inputName: 'ship' }] }))
  await waitFor(() => expect(screen.getByRole('alert').textContent).toBe('Please compete this field'))
})

// A mention finds a number and a text input finds a list of members: both start empty. The 7 is no
// such case, as a number can be shown as text, and it becomes "7".
test('a field takes nothing over from one of another type that had its name before', async () => {
  const fields = [field('crew', 'mention'), field('ship'), field('berth')]
  const crew = [{ user_id: 1, alias: 'ada' }]
  const form = { crew: { value: 77 }, ship: { value: crew }, berth: { value: 7 } }
  draw(fields, createTestPost({ mode: 'edit', saved: { content: { form } } }))
  expect(await screen.findByRole('combobox', { name: 'crew' })).toBeTruthy()
  expect([input('ship').value, input('berth').value]).toEqual(['', '7'])
})

test('a field takes nothing over that was entered in another form under its name', async () => {
  const post = createTestPost()
  const formUpdates = { ship: { value: 'MS Polaris' }, crew: { value: 'users-1' }, pier: { value: [{ id: 1 }] } }
  // Entered before the fields are drawn, so they meet the foreign entries at their first render.
  // Here the values lie in the draft, where the test above has them in the saved post.
  act(() => post.get().dispatch({ type: ActionTypes.updateForm, formUpdates }))
  draw([field('ship', 'metadata'), field('crew', 'event_datetime'), field('pier')], post)
  // The text under "ship" is no list of pairs, so the metadata field starts afresh with one empty
  // pair.
  await waitFor(() => expect(screen.getAllByRole('textbox', { name: 'Name' })).toHaveLength(1))
  expect(await screen.findByRole('checkbox', { name: 'All Day Event' })).toBeTruthy()
  expect(input('pier').value).toBe('')
})

test('a title is edited as it is read, and leaves no letter behind when its field goes', async () => {
  const post = createTestPost({ mode: 'edit', saved: { content: { title: 'R&amp;D' } } })
  const { unmount } = renderWithTenant(
    <PostContext value={post}>
      <TitleInput formId={3} />
    </PostContext>,
  )
  const title = await screen.findByLabelText<HTMLInputElement>(/Title/)
  expect(title.value).toBe('R&D')
  fireEvent.change(title, { target: { value: 'R&D at sea' } }) // at once: between two keys a busy machine may take a pause
  // The draft is still empty right after the change: the title is passed on with a delay.
  expect(post.get().state.content).toEqual({})
  // A newer title arrives while the typed one is still waiting, and must not replace it in the
  // input.
  act(() => post.set({ saved: { id: 1, content: { title: 'R&amp;D, revised' } } as never }))
  expect(title.value).toBe('R&D at sea')
  // Going away passes the waiting text on at once; without that the last letters would be lost.
  unmount()
  expect(post.get().state.content.title).toBe('R&D at sea')
})

test('the form builder shows how a post with each type of field will read', async () => {
  // Nothing is saved, so what stands behind the caption is the sample of each type: "Label0.5" is
  // the caption "Label" and the sample 0.5.
  const none = { id: 1, name: 'none', label: { post: 'Label' }, savedValue: null, onChange: () => {} }
  const { container } = renderWithTenant(
    <PostContext value={createTestPost({ mode: 'view' })}>
      {Object.entries(postPreviewFieldTypeMap).map(([type, Field]) => (
        <div key={type} data-type={type}>
          {Field && <Field {...none} />}
        </div>
      ))}
    </PostContext>,
  )
  const textOf = (type: string) => container.querySelector(`[data-type=${type}]`)!.textContent
  await waitFor(() => expect(textOf('input_double')).toBe('Label0.5'))
  const types = ['input_long', 'dropdown', 'checkbox', 'dataset_select', 'label', 'mention', 'alt_post_id']
  // In the order of `types`. Some show the bare caption, and mention and alt_post_id show nothing
  // at all.
  expect(types.map(textOf)).toEqual(['Label1', 'LabelDropdown Value', 'Label1', 'LabelData Item', 'Label', '', ''])
})

test('a field without a caption shows none, and has its name for those who can’t see what it is for', async () => {
  const types = Object.keys(fieldTypeComponentMap)
  // the first two say what they are for themselves, the others only show something, or come with the editor's code
  const silent = ['event_datetime', 'viewer_input', 'label', 'textarea']
  // Whatever isn't listed as silent is checked, so a type that joins the map is covered without a
  // change here.
  const named = types.filter((type) => !silent.includes(type))
  const { container } = renderWithTenant(
    <PostContext value={createTestPost()}>
      <InFlightAttachmentsContextProvider mode="add">
        {named.map((type) => (
          <FieldComponent key={type} field={field(`my ${type}`, type, { label: null })} />
        ))}
      </InFlightAttachmentsContextProvider>
    </PostContext>,
  )
  // The label has to match as a whole, so "my input" isn't satisfied by "my input_long".
  await waitFor(() => expect(named.filter((type) => !screen.queryAllByLabelText(`my ${type}`).length)).toEqual([]))
  // A name given as an attribute isn't part of textContent; "my " found there would mean that a
  // name is shown as a caption.
  expect(container.textContent).not.toContain('my ')
})
