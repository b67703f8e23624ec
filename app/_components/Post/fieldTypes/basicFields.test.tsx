/*
 * Draws single fields through FieldComponent and checks what they show against what they write.
 * createPost makes a store whose dispatch runs the real reducer, open draws one field on it in add
 * mode, and written reads the field's entry from the draft. Saved values and entries stay apart: a
 * field that merely shows something leaves written at undefined, while an emptied date or contact
 * writes null. The contact buttons are checked by the message they send, and the last test runs a
 * change against a tenant that refuses it.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useMessageBus } from 'kits/message-bus/MessageBus'
import { createStore } from 'kits/react-tools/createStore'
import { useLayoutEffect, useState } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { FieldComponent } from '~/_components/Post/FieldComponent'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { type Action, DEFAULT_INITIAL_STATE, reducer } from '~/_components/Post/PostContext/reducer'
import type { FormEntry } from '~/_components/Post/PostContext/types'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import type { FormField } from './FieldComponentProps'

/**
 * The title is kept with its entity escaped; the contact cases expect it as "R&D" in the title of
 * the new post.
 */
const SAVED = { id: 5, content: { title: 'R&amp;D', form: {} as Record<string, FormEntry> } }

/** As much of a post as its fields need. */
function createPost(change: object = {}) {
  const post = createStore({
    mode: 'add',
    state: DEFAULT_INITIAL_STATE,
    saved: SAVED,
    lastSaved: SAVED,
    chosenEntities: {},
    validationErrors: [],
    isAdmin: false,
    // Reads the state when it is called, not when the store is made, so that several actions in a
    // row build on each other.
    dispatch: (action: Action) => post.set({ state: reducer(post.get().state, action) }),
    // Replaces the whole map, so the choice of one field is held at a time. That is enough for
    // tests that draw a single field.
    setChosenEntities: (name: string, chosen: []) => post.set({ chosenEntities: { [name]: chosen } }),
    setFormDefaults: vi.fn(),
    ...change,
  } as unknown as PostContextState)
  return post
}
const fieldOf = (type: string, more?: object) =>
  ({ id: 1, name: 'field', type, label: { input: 'Field', post: 'Field' }, ...more }) as FormField

/**
 * `saved` becomes the stored value of the field, and the remaining keys become properties of the
 * field itself. Without `saved` the form is empty, which differs from a field saved as null.
 */
function open(type: string, { saved, ...more }: { saved?: unknown } & Record<string, unknown> = {}) {
  const content = { ...SAVED.content, form: saved === undefined ? {} : { field: { value: saved } } }
  const post = createPost({ saved: { ...SAVED, content }, lastSaved: { ...SAVED, content } })
  renderWithTenant(
    <PostContext value={post}>
      <FieldComponent field={fieldOf(type, more)} />
    </PostContext>,
  )
  // Looks at the draft and not at `saved`, so it is undefined until the field reports a change,
  // even where a saved value shows.
  return { post, written: () => post.get().state.content.form?.field?.value }
}

// Enter, leaving the field and commas each finish an id. The saved ids come along in the first
// write, because the text that is written is the whole choice and not the addition.
test('unique ids are written as they are chosen and typed', async () => {
  const { written } = open('alt_post_id', { saved: 'safety,fire' })
  const field = await screen.findByRole('combobox', { name: 'Field' })
  await screen.findByText('fire')
  await userEvent.type(field, 'Deck 4{Enter}')
  expect(written()).toBe('safety,fire,Deck 4')
  // The first button belongs to "safety", so "fire,Deck 4" is left.
  await userEvent.click(screen.getAllByRole('button', { name: /remove|delete/i })[0]!)
  expect(written()).toBe('fire,Deck 4')
  await userEvent.type(field, 'Deck 5')
  await userEvent.tab()
  expect(written()).toBe('fire,Deck 4,Deck 5')
  // The text is split at its commas and trimmed, the empty part is dropped, and "fire" is there
  // already. Of four parts, "safety" and "2027" are added at the end.
  await userEvent.type(field, 'safety, 2027,,fire{Enter}')
  expect(written()).toBe('fire,Deck 4,Deck 5,safety,2027')
  await screen.findByText('2027')
})

test('a day is written as its noon, and a date that is half typed not at all; an emptied field takes it back', async () => {
  const { written } = open('date')
  const field = screen.getByLabelText('Field')
  fireEvent.change(field, { target: { value: '03/05/20' } })
  expect(written()).toBeUndefined()
  fireEvent.change(field, { target: { value: '03/05/2024' } })
  // Months count from 0, so 2 is March. The time is local noon, in seconds rather than the
  // milliseconds of getTime.
  expect(written()).toBe(new Date(2024, 2, 5, 12).getTime() / 1000)
  // Emptying writes null, which tells a removed date from one that was never touched (undefined).
  fireEvent.change(field, { target: { value: '' } })
  fireEvent.blur(field)
  expect([written(), field]).toEqual([null, expect.objectContaining({ value: '' })])
})

test('a check box starts as it was saved and is written as true or false', async () => {
  const { written } = open('checkbox', { saved: true })
  const box = screen.getByRole<HTMLInputElement>('checkbox')
  expect(box.checked).toBe(true)
  fireEvent.click(box)
  expect([written(), box.checked]).toEqual([false, false])
})

test('a drop-down tells its default, which is no change of the member', () => {
  const { post, written } = open('dropdown', { values: 'Open,Done', options: { default_value: 'Done' } })
  expect(screen.getByRole('combobox').textContent).toBe('Done')
  // setFormDefaults is a mock that stores nothing, so the "Done" on the button can't come from the
  // store. The default is reported apart from the draft, which stays without an entry.
  expect(post.get().setFormDefaults).toHaveBeenCalledWith({ field: { value: 'Done' } })
  expect(written()).toBeUndefined()
})

test('a drop-down shows what the post holds, also when that can’t be chosen any more', () => {
  open('dropdown', { values: 'Open,Done', saved: 'Closed' })
  expect(screen.getByRole('combobox').textContent).toBe('Closed')
})

test('a contact is somebody: the text of its button alone is kept, but not written', async () => {
  const label = { input: 'Field', inputSearch: 'Who', buttonLabelLabel: 'Text' }
  const { written } = open('contact', { label })
  const text = () => screen.getByLabelText<HTMLInputElement>('Text')
  expect(text().value).toBe('Contact')
  fireEvent.change(text(), { target: { value: 'Ask' } })
  // The text alone shows in its input while the draft has no entry. It is written once somebody is
  // picked, as `button_label` of that person.
  expect([written(), text().value]).toEqual([undefined, 'Ask'])

  const picker = await screen.findByRole('combobox', { name: 'Who' })
  await userEvent.type(picker, 'Ben Ok')
  // The options come from a search, which may take longer than the second that findByRole waits by
  // default.
  await userEvent.click(await screen.findByRole('option', { name: /Ben Okafor/ }, { timeout: 3000 }))
  expect(written()).toMatchObject({ type: 'users', id: 2, name: 'Ben Okafor', button_label: 'Ask' })
  // Backspace in the empty picker takes the person away: null is written, and the kept text "Ask"
  // gives way to the default "Contact".
  await userEvent.type(picker, '{Backspace}')
  expect([written(), text().value]).toEqual([null, 'Contact'])
})

/**
 * The last drawer request that Drawer saw. It isn't reset between the cases, but their expected
 * types differ, so what the first leaves can't satisfy the second.
 */
let heard: unknown
function Drawer() {
  const { message } = useMessageBus()
  useLayoutEffect(() => {
    // The effect also runs at mount, when there may be no message yet.
    if (message) heard = message.params.drawerProps
  }, [message])
  return null
}

// A loop leads to a regular post in that room, a user to a private post to that person with a link
// back in its body. The link ends in 5, the id of SAVED, and starts with the tenant's domain name.
// A missing and an empty `button_label` both leave the button with the text "Contact".
test.each([
  [
    { type: 'loop', id: 3, name: 'Galley', image: 'i.png' },
    {
      type: 'Regular',
      preFilledPost: { room: { id: 3, name: 'Galley', iconUrl: 'i.png' }, content: { title: 'RE: R&D' } },
    },
  ],
  [
    { type: 'users', id: 2, name: 'Ben', image: 'b.png', button_label: '' },
    {
      type: 'Private',
      preFilledPost: {
        privatePostRecipients: [{ id: 2, displayName: 'Ben', avatarSrc: 'b.png' }],
        content: { title: 'RE: R&D', form: { body: { name: 'body', value: 'RE: ferries.example/posts/5' } } },
      },
    },
  ],
])('the button of a contact begins a post: %j', async (value, expected) => {
  const saved = { ...SAVED, content: { ...SAVED.content, form: { field: { value } } } }
  renderWithTenant(
    <PostContext value={createPost({ mode: 'view', saved })}>
      <Drawer />
      <FieldComponent field={fieldOf('contact')} />
    </PostContext>,
    { appSettings: { domain_name: 'ferries.example' } },
  )
  fireEvent.click(screen.getByRole('button', { name: 'Contact' }))
  await waitFor(() => expect(heard).toEqual(expected))
})

/** Shows a drop-down of the tenant's first post. */
function Post() {
  // The post comes from the query, so the drop-down follows what the query gives, before and after
  // a refusal.
  const { data: saved } = usePost({ postId: 1 })
  // The initializer runs once, so later renders keep the same store and what was set in it.
  const [post] = useState(() => createPost({ mode: 'view', saved: null }))
  useLayoutEffect(() => post.set({ saved: saved as never }), [post, saved])
  const options = { allowInlineEditingBlocks: true }
  return (
    <PostContext value={post}>
      <FieldComponent field={fieldOf('dropdown', { values: 'Open,Done', options, security: 'all' })} />
    </PostContext>
  )
}

test('readers change a drop-down where they read it, and a refusal brings the former value back', async () => {
  const tenant = createTenant()
  // Has to be in the tenant's data before the first render, as the query reads it from there.
  Object.assign(tenant.data.posts[0]!.content.form, { field: { name: 'field', value: 'Open' } })
  renderWithTenant(<Post />, { tenant })
  const pressed = () => screen.getAllByRole('button', { pressed: true }).map(({ textContent }) => textContent)
  await waitFor(() => expect(pressed()).toEqual(['Open']))
  // The delay leaves time in which the new choice is seen before the refusal comes: "Done" is
  // pressed at first and no alert is there.
  tenant.reply('PublishPost', { error: 'Refused', delay: 400 })
  fireEvent.click(screen.getByText('Done'))
  await waitFor(() => expect(pressed()).toEqual(['Done']))
  expect(screen.queryByRole('alert')).toBeNull()
  await screen.findByText(/Your changes have been reverted/)
  // After the refusal "Open" is pressed again, and the reader is told once, not by several alerts.
  expect([pressed(), screen.getAllByRole('alert').length]).toEqual([['Open'], 1])
})
