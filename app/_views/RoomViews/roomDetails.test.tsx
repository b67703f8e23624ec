import { act, screen } from '@testing-library/react'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { LazyOpenPost } from '~/_views/PostViews/PostDetails/LazyOpenPost'
import { PrerequisitesDetailsComponent } from '~/_views/Prerequisites/PrerequisitesDetailsComponent'
import { GET_PREREQUISITES } from '~/graphql/gql/src/posts/query/getPrerequisites'
import { routes } from '~/navigation/routes'
import { RoomPostsDetailsComponent } from './RoomPostsDetailsComponent'

beforeAll(LazyOpenPost.fetchCode, 30_000)

const MOVED = 'This post has moved. You find it here:'

/** Post 1, "Winter timetable", stands in room 1 and bears the unique ids "winter 1" and "frost". */
async function open(path: string, isDeleted = false, tenant = createTenant(), listed = '') {
  const post = tenant.data.posts.find(({ id }) => id === 1)!
  post.deleted = isDeleted
  post.content.form.alt_post_id = { name: 'alt_post_id', value: 'winter 1, frost' }
  const { history, client } = renderWithTenant(
    <Switch>
      <Route path={routes.prerequisitesPost}>
        <PrerequisitesDetailsComponent />
      </Route>
      <Route path={[routes.roomMember, routes.roomPost, routes.room]}>
        <RoomPostListContextProvider>
          <RoomPostsDetailsComponent />
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
    { tenant },
  )
  if (listed) await client.query({ query: GET_PREREQUISITES, variables: { input: { altPostId: listed } } })
  act(() => history.push(path))
  return { history, client, post }
}

test.each([
  ['/rooms/1/posts/1', 'Winter timetable'],
  ['/rooms/4/posts/x', 'About this room'],
  ['/rooms/4?page=events', 'Calendar'],
  ['/rooms/4?page=policy', 'About this room'], // which the room doesn't have
  ['/rooms/4/members/2', 'Ben Okafor'],
  ['/prerequisites/winter%201/posts/1', 'Winter timetable'],
  ['/prerequisites/frost/posts/1', 'Winter timetable'],
])('%s shows "%s"', async (path, title) => {
  await open(path)
  await screen.findByRole('heading', { name: title })
  expect(screen.queryByText(MOVED)).toBeNull()
})

test.each(['/rooms/4/posts/1', '/prerequisites/summer/posts/1'])('%s leads to where the post is now', async (path) => {
  await open(path)
  await screen.findByText(MOVED)
  const link = await screen.findByRole('link', { name: /Winter timetable/ })
  expect(link.getAttribute('href')).toMatch(/\/rooms\/1\/posts\/1$/)
})

test.each(['/rooms/1/posts/1', '/prerequisites/winter%201/posts/1'])(
  'who has %s open keeps it when somebody moves the post',
  async (path) => {
    const { client, post } = await open(path)
    await screen.findByText(/The new timetable holds/)
    post.content.form.alt_post_id = { name: 'alt_post_id', value: 'summer' }
    Object.assign(post, { roomId: 4, folderId: 14 })
    await act(() => client.refetchQueries({ include: ['GetPost'] }))
    await screen.findByText('Noticeboard')
    expect(screen.queryByText(MOVED)).toBeNull()
  },
)

test.each(['/rooms/4/posts/1', '/prerequisites/summer/posts/1'])('%s is left when the post fails', async (path) => {
  const tenant = createTenant()
  tenant.reply('GetPost', { error: 'Not now' })
  const { history } = await open(path, false, tenant)
  await expect.poll(() => history.location.pathname).toBe('/home')
})

test('of a deleted post nothing is said in another room', async () => {
  await open('/rooms/4/posts/1', true)
  await screen.findByRole('heading', { name: 'About this room' })
  expect(screen.queryByText(MOVED)).toBeNull()
})

test('a post of the list shows its title before it has come', async () => {
  const tenant = createTenant()
  const release = tenant.hold('GetPost')
  await open('/prerequisites/winter%201/posts/1', false, tenant, 'winter 1')
  screen.getByRole('heading', { name: 'Winter timetable' })
  release()
})
