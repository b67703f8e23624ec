/*
 * Follows a post from writing it through two edits, while its two required fields at first have
 * nothing to choose from and later do. The drawer, the split pane and the route are all needed,
 * since the post is written in the drawer and then opened under its own path. The choices are
 * taken out of the tenant's data before the rendering and put back between the edits, so the first
 * edit has to succeed and the second has to be stopped.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { BlurContextProvider } from '~/navigation/BlurContext'
import { DrawerContextProvider, useDrawerContext } from '~/navigation/DrawerContext'
import { RightDrawer } from '~/navigation/RightDrawer'
import { routes } from '~/navigation/routes'
import { SplitPaneContextProvider } from '~/navigation/SplitPane'
import { LazyOpenPost } from '../PostDetails/LazyOpenPost'
import { PostDetailsComponent } from '../PostDetails/PostDetailsComponent'

// Both parts are fetched on demand. Doing it here, with up to 60 seconds, keeps their loading out
// of the test's own waits.
beforeAll(() => Promise.all([LazyOpenPost.fetchCode(), import('~/_views/AddPost/DraftPost')]), 60_000)

const drawerProps = { preFilledPost: { room: { id: 9 }, content: { title: 'Soup' } } }
const Writer = () => {
  const { toggleRightDrawer } = useDrawerContext()!
  return (
    <button type="button" onClick={toggleRightDrawer({ open: true, type: 'addPost', drawerProps })}>
      Write
    </button>
  )
}
const press = async (name: string) => {
  await waitFor(() => expect(screen.queryByText(/^(Publishing|Saving)/)).toBeNull()) // it keeps the page from whoever types
  const button = await screen.findByRole('button', { name })
  // A button may be found while it is still disabled, as the one for editing is until the whole
  // post has come; a click would then do nothing.
  await waitFor(() => expect(button).toHaveProperty('disabled', false))
  await userEvent.click(button)
}
/**
 * `label *` leaves out error messages that begin with the same words. The mark of a required field
 * is part of the text, as in `Berth*`.
 */
const marks = () =>
  screen.getAllByText(/^(Berth|Harbours)/, { selector: 'label *' }).map(({ textContent }) => textContent)

test('required fields keep no post from going out, and from being edited, while they offer nothing', async () => {
  const tenant = createTenant()
  const { forms, dataSets, posts } = tenant.data
  const fieldsOf = (form: string) => forms.find(({ name }) => name === form)!.fields
  const [berth, harbours] = ['berth', 'harbours'].map((wanted, place) => {
    const field = fieldsOf('Inspection').find(({ name }) => name === wanted)!
    // The copies get the ids 9000 and 9001, and the fields of `Inspection` itself stay as they
    // are.
    return { ...field, id: 9000 + place, required: true }
  })
  // `berth` has its choices in its own `values`, `harbours` in the data set, so both sources are
  // emptied. A blank option must not count as something to choose.
  Object.assign(berth!, { values: '', options: { blankOption: 1 } })
  fieldsOf('Discussion').push(berth!, harbours!)
  const { values } = dataSets[0]!
  dataSets[0]!.values = []

  const { history } = renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <Writer />
          <RightDrawer />
          <Switch>
            <Route path={routes.roomPost}>
              <PostDetailsComponent />
            </Route>
          </Switch>
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
    { tenant, userId: 2 },
  )
  await press('Write')
  await screen.findByRole('combobox', { name: /^Harbours/ })
  // No `*` on either: a required field that offers nothing isn't marked as required.
  await waitFor(() => expect(marks()).toEqual(['Berth', 'Harbours']))
  await press('Publish')
  await waitFor(() => expect(history.location.pathname).toBe(`/rooms/9/posts/${posts.at(-1)!.id}`))
  expect(posts.at(-1)).toMatchObject({ draft: false, content: { title: 'Soup' } })

  const rename = async (title: string) => {
    await press('Edit')
    const field = await screen.findByLabelText<HTMLInputElement>(/^Title/)
    await userEvent.clear(field)
    await userEvent.type(field, title)
    await press('Publish changes')
  }
  await rename('Stew')
  await screen.findByRole('heading', { name: 'Stew' })

  // meanwhile an administrator makes good
  berth!.values = 'North quay'
  dataSets[0]!.values = values
  // Neither field has been filled in so far. Now that they offer choices, the steps that published
  // `Stew` end in two errors.
  await rename('Bread')
  const errors = () => screen.queryAllByRole('alert').map(({ textContent }) => textContent)
  await waitFor(() => expect(errors()).toEqual(['Berth is required', 'Harbours is required']))
  expect(marks()).toEqual(['Berth*', 'Harbours*'])
  // The title of the first edit is still there, so nothing of the refused edit was stored.
  expect(posts.at(-1)!.content.title).toBe('Stew')
})
