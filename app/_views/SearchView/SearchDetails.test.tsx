import { act, screen, waitFor } from '@testing-library/react'
import { Route, Switch } from 'kits/router/Switch'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { LazyOpenPost } from '~/_views/PostViews/PostDetails/LazyOpenPost'
import { routes } from '~/navigation/routes'
import { SearchDetails } from './SearchDetails'

beforeAll(LazyOpenPost.fetchCode, 30_000)

function open(path: string, tenant = createTenant()) {
  tenant.data.plugins = ['<h2>Ahoy</h2>', '<h2>Not this one</h2>'].map((html, index) =>
    createPlugin(index + 1, 'SearchBlurb', { html }),
  )
  const { history } = renderWithTenant(
    <Switch>
      <Route path={[routes.search, routes.searchPost, routes.searchMember]} exact>
        <SearchDetails />
      </Route>
    </Switch>,
    { tenant },
  )
  act(() => history.push(path))
  return history
}

test.each([
  ['/search?q=ropes', 'Ahoy'],
  ['/search/posts/1?q=ropes', 'Winter timetable'],
  ['/search/members/2?q=ropes', 'Ben Okafor'],
])('%s shows "%s"', async (path, title) => {
  open(path)
  await screen.findByRole('heading', { name: title })
  expect(screen.getAllByRole('heading', { level: title === 'Ahoy' ? 2 : 1 })).toHaveLength(1)
})

test.each(['x', '1'])('where post %s is missing, the search stays', async (id) => {
  const tenant = createTenant()
  tenant.data.posts.find((post) => post.id === 1)!.deleted = true
  const history = open(`/search/posts/${id}?q=ropes`, tenant)
  await waitFor(() => expect(history.location).toMatchObject({ pathname: '/search', search: '?q=ropes' }))
  await screen.findByRole('heading', { name: 'Ahoy' })
})
