/*
 * Checks that a page of scheduled posts notices within a minute what happened to them elsewhere.
 * `open` draws the page over a tenant with two scheduled posts and hands out the means to change
 * them, to cut the connection and to let a minute pass. Each test changes the tenant's data
 * directly, then calls `passMinute` and looks at the rows, the buttons or the address.
 */
import { act, screen, waitFor } from '@testing-library/react'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import { BlurContextProvider } from '~/navigation/BlurContext'
import { DrawerContextProvider } from '~/navigation/DrawerContext'
import { routes } from '~/navigation/routes'
import { SplitPaneContextProvider } from '~/navigation/SplitPane'
import PostViews from '.'
import { LazyOpenPost } from './PostDetails/LazyOpenPost'

// Fetched beforehand, so that the waits within the tests don't have to cover the loading of this
// code.
beforeAll(LazyOpenPost.fetchCode, 30_000)

/** Posts 1, which is open, and 50 wait for their time. */
async function open() {
  const tenant = createTenant()
  const posts = [1, 50].map((id) => tenant.data.posts.find((post) => post.id === id)!)
  // Runs over all posts, so that others lose the flag and the list has exactly two rows.
  for (const post of tenant.data.posts) post.scheduledDraft = posts.includes(post)
  for (const post of posts) Object.assign(post, { scheduledTime: 2_000_000_000, userId: 1 })
  const { execute } = tenant
  // The tests flip these midway: without `isUp` every request fails, without `hasLists` only those
  // whose query mentions `GetPostList`.
  const line = { isUp: true, hasLists: true }
  tenant.execute = async (...request) => {
    if (!line.isUp || (!line.hasLists && /GetPostList/.test(request[0].query))) throw new TypeError('Failed to fetch')
    return execute(...request)
  }
  // Only intervals are faked. `passMinute` needs the real `setTimeout` for its pause, which would
  // otherwise never end.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const { history, container } = renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <Switch>
            <Route path={[routes.scheduledPost, routes.scheduled]}>
              <PostViews type="scheduledPostDrafts" />
            </Route>
          </Switch>
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
    { tenant, start: '/scheduled/1' },
  )
  const rows = () => [...container.querySelectorAll('.row-title')].map((title) => title.textContent)
  const cancel = () => screen.queryByRole('button', { name: 'Cancel schedule' })
  await waitFor(() => expect([rows().length, !!cancel()]).toEqual([2, true]))
  // Advances the faked intervals by 60 seconds, then leaves 50 real milliseconds for the answers
  // to come in and be drawn.
  const passMinute = async () => {
    act(() => void vi.advanceTimersByTime(60_000))
    await act(() => new Promise((done) => setTimeout(done, 50)))
  }
  return { posts, line, history, rows, cancel, passMinute }
}

test('a scheduled post that comes out leaves its list within a minute, and can’t be cancelled any more', async () => {
  const { posts, line, rows, cancel, passMinute } = await open()
  const [opened, other] = posts
  // A failed check in the background must change nothing on the screen and raise no alert.
  line.isUp = false
  await passMinute()
  expect([rows().length, !!cancel(), screen.queryByRole('alert')], 'nobody waits for it').toEqual([2, true, null])
  line.isUp = true
  opened!.scheduledDraft = false
  await passMinute()
  await expect.poll(() => [rows(), cancel()]).toEqual([[other!.content.title], null])

  other!.scheduledDraft = false
  await passMinute()
  await expect.poll(rows).toEqual([])
  // With the list empty, a failed check must not put an error with a retry button in its place.
  line.isUp = false
  await passMinute()
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull()
})

test('a post whose schedule is cancelled elsewhere closes: who edited the draft there would publish it', async () => {
  const { posts, line, history, rows, passMinute } = await open()
  Object.assign(posts[0]!, { draft: true, scheduledDraft: false })
  // The list can't be read any more, so the row can vanish only by what is learned of the post
  // itself.
  line.hasLists = false
  await passMinute()
  await expect.poll(() => history.location.pathname).toBe('/scheduled')
  expect(rows(), 'its row goes with it').toEqual([posts[1]!.content.title])
})
