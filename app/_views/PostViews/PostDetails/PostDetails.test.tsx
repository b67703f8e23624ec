import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { answerLate } from 'tests/answerLate'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import { useOpenPostModal } from '~/_components/Modals/useOpenPostModal'
import { freshRecordLink } from '~/graphql/client/freshRecordLink'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { postListInput } from '~/graphql/hooks/posts/query/usePostList'
import { RouteLeavingGuard } from '~/navigation/RouteLeavingGuard'
import { routes } from '~/navigation/routes'
import { LazyOpenPost } from './LazyOpenPost'
import { PostDetailsComponent } from './PostDetailsComponent'

beforeAll(LazyOpenPost.fetchCode, 30_000)

const LIST = '/bookmarks/0/posts'

function Viewer() {
  const { openPostModal } = useOpenPostModal()
  return (
    <button type="button" onClick={() => openPostModal({ postId: 1 })}>
      View
    </button>
  )
}

/** Post 1 is the "Winter timetable". */
function draw(isBeingEdited = false) {
  const tenant = createTenant()
  const { execute } = tenant
  const line = { isUp: true }
  tenant.execute = async (...request) => {
    if (!line.isUp) throw new TypeError('Failed to fetch')
    return execute(...request)
  }
  const drawn = renderWithTenant(
    <>
      <Viewer />
      <Switch>
        <Route path={routes.bookmarkPost}>
          <PostDetailsComponent />
          <RouteLeavingGuard when={isBeingEdited} />
        </Route>
      </Switch>
    </>,
    { tenant },
  )
  drawn.client.setLink(freshRecordLink.concat(drawn.client.link))
  const post = tenant.data.posts.find(({ id }) => id === 1)!
  const open = (postId: number, query = '') => act(async () => drawn.history.push(`${LIST}/${postId}${query}`))
  const reads = () => drawn.sent.filter((operation) => 'GetPost' in operation)
  return { ...drawn, line, post, open, reads }
}
const heading = (name = 'Winter timetable') => screen.findByRole('heading', { name })
const findText = () => screen.findByText(/The new timetable holds/)

test('a post shows what its list knows in the first frame, and what an earlier visit knows when it is opened again', async () => {
  const { client, history, post, open, reads, tenant } = draw()
  await client.query({
    query: GET_POST_LIST,
    variables: { input: postListInput({ type: 'rooms', id: 1, searchValue: 'Winter' }) },
  })
  const answer = tenant.hold('GetPost')
  act(() => history.push(`${LIST}/1`))
  expect(screen.getByRole('heading', { name: 'Winter timetable' })).toBeTruthy()
  expect(document.title).toBe('Winter timetable')
  answer()
  await findText()
  expect(reads()).toHaveLength(1)

  act(() => history.push(LIST))
  expect(document.title).toBe('')
  post.content.title = 'Summer &amp; winter'
  await open(1)
  expect(screen.getByText(/The new timetable holds/)).toBeTruthy()
  await heading('Summer & winter')
  expect(document.title).toBe('Summer & winter')
  expect(reads()).toHaveLength(2)
})

test('a post that the server refuses leads home; without a line it can be tried again', async () => {
  const { tenant, history, line, open } = draw()
  line.isUp = false
  await open(1)
  await screen.findByText(/^The server can’t be reached/)
  expect(history.location.pathname).toBe(`${LIST}/1`)
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(screen.getByText(/^The server can’t be reached/)).toBeTruthy()
  line.isUp = true
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await findText()

  tenant.reply('GetPost', { error: 'Internal server error', times: 1 })
  await open(4)
  await screen.findByText(/^The server has a problem/)
  expect(history.location.pathname).toBe(`${LIST}/4`)

  tenant.reply('GetPost', { error: 'No access', times: 1 })
  await open(2)
  await screen.findByText('This is gone, or not open to you.')
  expect(history.location.pathname).toBe('/home')
  tenant.reply('GetPost', { body: { data: { getPost: null } }, times: 1 })
  await open(3)
  await expect.poll(() => history.location.pathname).toBe('/home')
})

test.each([
  ['refuses it', { error: 'No access' }, '/home'],
  ['has it no more', { body: { data: { getPost: null } } }, '/home'],
  ['has a problem', { error: 'Internal server error' }, `${LIST}/1`],
])('who comes back to a post that they have read before, while the server %s', async (_, answer, path) => {
  const { tenant, history, line, open } = draw()
  await open(1)
  await findText()
  act(() => history.push(LIST))
  tenant.reply('GetPost', answer)
  await open(1)
  await screen.findByText(path === '/home' ? 'This is gone, or not open to you.' : /^The server has a problem/)
  await expect.poll(() => history.location.pathname).toBe(path)
  const texts = () => screen.queryAllByText(/The new timetable holds/)
  expect(texts()).toHaveLength(path === '/home' ? 0 : 1)
  expect(screen.queryByText('No access')).toBeNull()

  act(() => history.push(LIST))
  line.isUp = false
  await open(1)
  await screen.findByText(/^The server can’t be reached/)
  expect(texts()).toHaveLength(path === '/home' ? 0 : 1)

  line.isUp = true
  if (path !== '/home') tenant.reply('GetPost', { error: 'No access' })
  await expect.poll(() => history.location.pathname, { message: 'the first answer tells' }).toBe('/home')
})

test('an open post stays where a later read fails, and is read until the server answers', async () => {
  const { tenant, client, history, line, open, post } = draw()
  await open(1)
  await findText()
  const readAgain = () => act(() => client.refetchQueries({ include: ['GetPost'] }).catch(() => {}))
  line.isUp = false
  post.content.title = 'Summer timetable'
  await readAgain()
  expect(screen.queryByRole('alert'), 'nobody has asked for it').toBeNull()
  await act(async () => history.push(history.location.pathname)) // as by a notice of it
  await screen.findByText(/^The server can’t be reached/)
  line.isUp = true
  await heading('Summer timetable')
  await waitFor(() => expect(screen.queryByRole('alert')).toBeNull())

  tenant.reply('GetPost', { error: 'No access', times: 1 })
  await readAgain()
  await userEvent.click(within(await screen.findByRole('alert')).getByRole('button', { name: 'Close' }))
  await waitFor(() => expect(screen.queryByText('No access')).toBeNull())
  tenant.reply('GetPost', { error: 'No access', times: 1 })
  await readAgain()
  expect(screen.queryByText('No access'), 'told once').toBeNull()
  tenant.reply('GetPost', { body: { data: { getPost: null } }, times: 1 })
  await readAgain()
  await screen.findByText('This is gone, or not open to you.')
  expect(screen.getByText(/The new timetable holds/)).toBeTruthy()
  expect(history.location.pathname).toBe(`${LIST}/1`)
})

test('who opens several posts while there is no line reads of that once', async () => {
  const { line, open, reads } = draw()
  const titles = { 1: 'Winter timetable', 50: 'Inspection of MS Polaris' }
  for (const isUp of [true, false]) {
    line.isUp = isUp
    for (const [id, title] of Object.entries(titles)) {
      await open(Number(id))
      await heading(title)
    }
  }
  const count = reads().length
  await expect.poll(() => reads().length, { message: 'the next try' }).toBeGreaterThan(count + 1)
  const toasts = document.querySelector<HTMLElement>('.toast-container')!
  expect(within(toasts).getAllByText(/^The server can’t be reached/)).toHaveLength(1)
})

test('what others edit is read after a read that doesn’t know it, and once the page is seen; a deletion is told once', async () => {
  const { post, tenant, history, open, reads } = draw()
  const BEN = 2
  const change = (name: string) =>
    act(async () => void (await tenant.execute({ query: `mutation { ${name}(postId: 1) { id } }` }, BEN)))
  const edit = (title: string) => {
    post.content.title = title
    return change('enableComments')
  }
  const listeners = () => tenant.events.count('postPublished')

  let arrive = answerLate(tenant, 'GetPost')
  await open(1)
  await expect.poll(listeners).toBe(1)
  await edit('Spring timetable')
  expect(reads()).toHaveLength(1)
  await act(async () => arrive())
  await heading('Spring timetable')

  const hide = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  await edit('Summer timetable')
  await edit('Autumn timetable')
  expect(reads()).toHaveLength(2)
  hide.mockRestore()
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  await heading('Autumn timetable')
  expect(reads()).toHaveLength(3)

  arrive = answerLate(tenant, 'GetPost')
  await edit('Winter timetable')
  await change('deletePost')
  tenant.reply('GetPost', { error: 'No access' })
  await screen.findByText('This post has been deleted.')
  await act(async () => arrive())
  expect(history.location.pathname).toBe(LIST)
  expect(screen.queryByText(/^(No access|This is gone)/)).toBeNull()
})

test('a bookmark whose answer comes late takes neither a like nor a correction away', async () => {
  const { post, tenant, open } = draw()
  await open(1)
  await findText()
  const arrive = answerLate(tenant, 'BookmarkPost')
  await userEvent.click((await screen.findAllByRole('button', { name: 'More' }))[0]!)
  await userEvent.click(await screen.findByRole('menuitem', { name: 'Bookmark post' }))
  await expect.poll(() => post.bookmarkedBy).toContain(1)
  const like = screen.getAllByRole('button', { name: 'Like' })[0]! // of the post
  await userEvent.click(like)
  post.content.title = 'Spring timetable'
  await act(async () => void (await tenant.execute({ query: 'mutation { enableComments(postId: 1) { id } }' }, 2)))
  await act(async () => arrive())
  await screen.findByText('Post bookmarked')
  await heading('Spring timetable')
  await expect.poll(() => post.likedBy).toContain(1)
  expect(like.ariaPressed).toBe('true')
})

test('a post that somebody deletes is left for its list, though it is being edited', async () => {
  const { client, history, open } = draw(true)
  await open(1, '?sort=new')
  await findText()
  act(() => void client.cache.modify({ id: 'Post:1', fields: { deleted: () => true } }))
  await screen.findByText('This post has been deleted.')
  expect(history.location).toMatchObject({ pathname: LIST, search: '?sort=new' })
})

test('whoever deletes a post hears that it is deleted, and comes to the list that it stood in', async () => {
  const { history, open } = draw()
  await open(1, '?sort=new')
  await findText()
  await userEvent.click((await screen.findAllByRole('button', { name: 'More' }))[0]!)
  await userEvent.click(await screen.findByRole('menuitem', { name: 'Delete post' }))
  await userEvent.click(await within(await screen.findByRole('dialog')).findByRole('button', { name: 'Delete post' }))
  await screen.findByText('This post has been deleted.')
  expect(history.location).toMatchObject({ pathname: LIST, search: '?sort=new' })
})

test('what was written of a post that somebody deletes stays until it is dropped', async () => {
  const { client, history, open } = draw()
  await open(1)
  await findText()
  await userEvent.click((await screen.findAllByRole('button', { name: 'Edit' }))[0]!)
  await userEvent.type(await screen.findByRole('textbox', { name: /Title/ }), ' for all')
  act(() => void client.cache.modify({ id: 'Post:1', fields: { deleted: () => true } }))
  await screen.findByText(/^This post has been deleted. Your changes are still here/)
  expect(screen.getByDisplayValue('Winter timetable for all')).toBeTruthy()
  await userEvent.click(await screen.findByRole('button', { name: 'Discard changes' }))
  await waitFor(() => expect(history.location.pathname).toBe(LIST))
  expect(screen.getByText('This post has been deleted.')).toBeTruthy()
})

test('the viewer closes itself when its post goes, and the page beneath stays', async () => {
  const { client, history, open, tenant } = draw()
  const path = `${LIST}/${tenant.data.posts[1]!.id}`
  await open(tenant.data.posts[1]!.id)
  await userEvent.click(screen.getByRole('button', { name: 'View' }))
  const viewer = await screen.findByRole('dialog')
  await within(viewer).findByText(/The new timetable holds/)
  act(() => void client.cache.modify({ id: 'Post:1', fields: { deleted: () => true } }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(history.location.pathname).toBe(path)
})

test.each([
  ['while nothing is chosen', false],
  ['as something is chosen, which the server refuses', true],
])('the question whether an answer is for a whole series goes with its event, %s', async (_, isChosen) => {
  const { client, history, open, tenant } = draw()
  const event = tenant.data.posts.find(({ content, roomId }) => content.form.event_datetime && roomId === 4)!
  const start_datetime = Date.now() / 1000 + 3600
  event.content.form.event_datetime!.value = { start_datetime }
  Object.assign(event, { series: event.id, answers: {} })
  await open(event.id)
  await userEvent.click((await screen.findAllByRole('button', { name: 'Attending' }))[0]!) // the panel has one, too
  const forAll = await screen.findByRole('button', { name: /^Set current and all future/ })
  event.deleted = true // by an administrator who has changed the series
  if (isChosen) {
    await userEvent.click(forAll)
    await screen.findByText('No such post')
  } else act(() => void client.cache.modify({ id: `Post:${event.id}`, fields: { deleted: () => true } }))
  await screen.findByText('This post has been deleted.')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(screen.queryByText(/^Updating recurring event/)).toBeNull()
  expect(history.location.pathname).toBe(LIST)
})

test('a link in the viewer leads to a page that it does not hide', async () => {
  const { history } = draw()
  await userEvent.click(screen.getByRole('button', { name: 'View' }))
  await userEvent.click(await screen.findByRole('link', { name: 'Harbour news' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(history.location.pathname).toBe('/rooms/1')
})

test('a post that waits for its time shows its files, and why a click on its fields and on the buttons of plugins does nothing', async () => {
  const { post, open, tenant } = draw()
  tenant.data.plugins.find(({ type }) => type === 'PostPrinter')!.active = true
  Object.assign(post, { scheduledDraft: true, scheduledTime: 2_000_000_000, userId: 1 })
  const [picture] = post.content.attachments
  post.content.attachments = [
    { ...picture!, id: 901, name: 'berths.csv', extension: 'csv', type: 'document', inline: false, draft: true },
  ]
  await open(1)
  await findText()
  await screen.findByText('berths.csv')
  expect((await screen.findByRole('button', { name: /print/i })).closest('[inert]')).toBeTruthy()
  await userEvent.click(screen.getByRole('button', { name: 'Scheduled post' }))
  await screen.findByText('This is a Scheduled post. Please cancel to edit the post.')
})

test('a schedule that was cancelled elsewhere counts as cancelled here, too', async () => {
  const { post, open, history } = draw()
  Object.assign(post, { scheduledDraft: true, scheduledTime: 2_000_000_000, userId: 1 })
  await open(1)
  await findText()
  Object.assign(post, { draft: true, scheduledDraft: false, scheduledTime: undefined })
  await userEvent.click(screen.getByRole('button', { name: 'Cancel schedule' }))
  await waitFor(() => expect(history.location.pathname).toBe(routes.scheduled))
  expect(screen.queryByText('This post is not scheduled any more')).toBeNull()
})

test('a schedule is cancelled, though its answer gets lost', async () => {
  const { post, open, tenant, history } = draw()
  Object.assign(post, { scheduledDraft: true, scheduledTime: 2_000_000_000, userId: 1 })
  await open(1)
  await findText()
  const mend = cutLine(tenant, 'CancelScheduledPost')
  const cancel = screen.getByRole('button', { name: 'Cancel schedule' })
  await userEvent.click(cancel)
  await screen.findByText(/can’t be reached/)
  mend()
  await userEvent.click(cancel)
  await waitFor(() => expect(history.location.pathname).toBe(routes.scheduled))
  expect(post).toMatchObject({ draft: true, scheduledDraft: false })
})
