/*
 * Draws the body of a post against a test tenant and checks which sections appear for new, edited
 * and private posts and for a form that switches some off. A second test lets the form's first
 * request fail, asks again, and looks at a field of unknown type beside a known one. The lazily
 * loaded parts are imported beforehand, so that their loading doesn't use up the time of a single
 * test.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { createTestPost } from 'tests/createTestPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { PostContext } from './PostContext/PostContext'
import { PostFormFields } from './PostFormFields'

// much code, which is fetched when first drawn
beforeAll(
  () =>
    Promise.all([
      import('~/_components/AutoComplete/MultipleAutoComplete'),
      import('~/_components/HTMLContent/WebParsedContent'),
      import('~/_components/Wysiwyg'),
      import('./fieldTypes/EventDatetime/EventDatetimeAddEditMode'),
      import('./fieldTypes/FileAttachments/FileAttachmentsAddEditMode'),
      import('./fieldTypes/PostTextarea/PostTextAreaAddEditMode'),
    ]),
  60_000,
)

interface Given {
  form?: string
  mode?: 'add' | 'edit'
  isPrivate?: boolean
  tenant?: ReturnType<typeof createTenant>
}
/**
 * `form` must be the lower-case name of a form in the tenant's data, or reading its `id` throws. A
 * private post is drawn without a room.
 */
function draw({ form = 'inspection', mode = 'add', isPrivate = false, tenant = createTenant() }: Given = {}) {
  const post = createTestPost({ mode })
  post.set({ isPrivate })
  const { id } = tenant.data.forms.find(({ name }) => name.toLowerCase() === form)!
  renderWithTenant(
    <PostContext value={post}>
      <PostFormFields formId={id} roomId={isPrivate ? undefined : 1} />
    </PostContext>,
    { tenant },
  )
  return tenant
}

/**
 * The names come out in the order of this list, not of the screen, so the expected lists must keep
 * to it.
 */
const sections = () =>
  ['Title', 'Topic', 'Mention colleagues', 'Hashtags', 'Notifications'].filter((name) => screen.queryByText(name))

test.each([
  ['a new post', {}, ['Title', 'Mention colleagues', 'Hashtags', 'Notifications']],
  ['an edited one, whose title stands in its header', { mode: 'edit' }, ['Mention colleagues', 'Hashtags']],
  ['a private one', { isPrivate: true }, ['Title']],
  ['a form without mentions and tags', { form: 'talk' }, ['Topic', 'Notifications']],
] as const)('%s', async (_, given, expected) => {
  draw(given)
  // The form arrives after the first drawing, so the sections have to be waited for.
  await waitFor(() => expect(sections()).toEqual(expected))
})

test('a form that can’t be read can be asked for again; fields of unknown types leave the others alone', async () => {
  const tenant = createTenant()
  // The error is given once; the request behind the button then gets the form.
  tenant.reply('GetForm', { error: 'No line', times: 1 })
  draw({ tenant })
  await userEvent.click(await screen.findByRole('button', { name: /try again/i }))
  expect(await screen.findByText('FieldType: "radio" not implemented yet')).toBeTruthy()
  // The text box still stands beside the field whose type is unknown.
  expect(screen.getByRole('textbox', { name: /^Ship/ })).toBeTruthy()
})
