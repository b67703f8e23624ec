/*
 * Draws one field of each type in the builder's list from a post of the test tenant that has a
 * value for them. The first test puts values of foreign shapes under all names and passes if
 * nothing throws. The second draws the same fields empty and then saved, and expects the two
 * readings to differ for each type that can show its value. draw returns a reader that looks at
 * the page when it is called, so it must be used before cleanup.
 */
import { cleanup, screen, waitFor } from '@testing-library/react'
import { pick } from 'es-toolkit'
import { createTenant } from 'tenant/src/tenant'
import { createTestPost } from 'tests/createTestPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, expect, test } from 'vitest'
import { FieldComponent } from '~/_components/Post/FieldComponent'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { ModeTypes } from '~/_components/Post/PostContext/types'
import type { FormField } from './FieldComponentProps'
import { fieldsInBuilder } from './fieldsInBuilder'

const { forms, posts } = createTenant().data
/** Its form has a field of every type, and the post a value in each. */
const inspection = posts.find(({ id }) => id === 50)!
const { fields } = forms.find(({ id }) => id === inspection.formId)!
const types = Object.keys(fieldsInBuilder)
/**
 * Takes the first field of the type and throws if the form has none, so a type added to
 * fieldsInBuilder needs a field in this form too. Options other than the data set are dropped, and
 * `required` makes the asterisk appear that the edit mode is checked for.
 */
const fieldOf = (type: string) => {
  const { options, ...field } = fields.find((field) => field.type === type)!
  return { ...field, required: true, options: pick(options, ['data_set_id']) } as unknown as FormField
}

afterEach(cleanup)

/** Draws a field of each type; what it returns reads the texts, pictures and controls of one. */
function draw(mode: ModeTypes, savedIn: (name: string) => unknown) {
  // Values go by field name, not by type.
  const form = Object.fromEntries(fields.map(({ name }) => [name, { value: savedIn(name!) }]))
  renderWithTenant(
    <PostContext value={createTestPost({ mode, saved: { content: { form } } })}>
      <InFlightAttachmentsContextProvider mode="add">
        {types.map((type) => (
          <div key={type} data-testid={type}>
            <FieldComponent field={fieldOf(type)} />
          </div>
        ))}
      </InFlightAttachmentsContextProvider>
    </PostContext>,
  )
  // Values of inputs, ticks and picture sources are not part of textContent, so they are read
  // separately. One JSON string for all of it lets two readings be compared with ===.
  return (type: string) => {
    const place = screen.getByTestId(type)
    const controls = [...place.querySelectorAll('input')].map(({ value, checked }) => [value, checked])
    const pictures = [...place.querySelectorAll('img')].map(({ src }) => src)
    return JSON.stringify([place.textContent, controls, pictures])
  }
}

// A number, a text, an object and a list: each is left under all names, in both modes.
test.each([12, 'Polaris', { id: 1 }, [{ id: 1 }]])(
  'a field bears what one of another type has left under its name: %j',
  (left) => {
    for (const mode of ['edit', 'view'] as const) {
      draw(mode, () => left)
      cleanup()
    }
  },
)

const savedOf = (name: string) => inspection.content.form[name]?.value
const silent = ['label', 'viewer_input', 'video_private'] // they hold nothing, or need the post's server
const unread = [...silent, 'alt_post_id', 'prereq_ids'] // readers see nothing of them, or what their server says
const unwritten = [...silent, 'textarea'] // its editor runs in browsers only
const withoutCaption = [...unread, 'event_datetime', 'contact']

test.each(['edit', 'view'] as const)('each field shows what is saved, with its name, in mode %s', async (mode) => {
  const shown = types.filter((type) => !(mode === 'view' ? unread : unwritten).includes(type))
  const readEmpty = draw(mode, () => undefined)
  // Read at once into a map, because cleanup removes the elements that readEmpty looks at.
  const empty = new Map(shown.map((type) => [type, readEmpty(type)]))
  cleanup()
  const read = draw(mode, savedOf)
  // Some fields fetch what they show, so the types that still read as empty are asked for until
  // none is left.
  await waitFor(() => expect(shown.filter((type) => read(type) === empty.get(type))).toEqual([]))
  // Edit mode is checked by the asterisk of a required field, view mode by the caption for
  // readers.
  const lacksName = (type: string) =>
    mode === 'edit' ? !read(type).includes('*') : !read(type).includes(fieldOf(type).label?.post ?? '?')
  expect((mode === 'edit' ? shown : types.filter((type) => !withoutCaption.includes(type))).filter(lacksName)).toEqual(
    [],
  )
})
