import { act, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant, type Setting } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { RoomEditorContextProvider, useRoomEditorContext } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { PostListRefetchContextProvider } from '~/graphql/hooks/posts/PostListRefetchContext'
import { routes } from '~/navigation/routes'
import { RoomPostList } from './RoomPostList'

function EditMembers() {
  const { setCurrentView } = useRoomEditorContext()
  return (
    <button type="button" onClick={() => setCurrentView('editMembers')}>
      Edit members
    </button>
  )
}

function openRoom(address: string, setting?: Setting) {
  const opened = renderWithTenant(
    <UnreadNotificationsContextProvider>
      <PostListRefetchContextProvider>
        <Switch>
          <Route path={routes.room}>
            <RoomPostListContextProvider>
              <RoomEditorContextProvider>
                <RoomPostList />
                <EditMembers />
              </RoomEditorContextProvider>
            </RoomPostListContextProvider>
          </Route>
        </Switch>
      </PostListRefetchContextProvider>
    </UnreadNotificationsContextProvider>,
    setting,
  )
  act(() => opened.history.push(address))
  return opened
}

test.each([
  ['Room settings', 'Settings'],
  ['Edit members', 'Members'],
])('after "%s", the tab "%s" alone is left, beside the same page', async (edit, tab) => {
  const { history } = openRoom('/rooms/4?q=ferry&page=events')
  const [tabs] = await screen.findAllByRole('tablist') // what is edited has some of its own
  const open = () =>
    within(tabs!)
      .queryAllByRole<HTMLButtonElement>('tab')
      .filter(({ disabled }) => !disabled)
  await expect.poll(open).toHaveLength(3)
  await screen.findAllByRole('button', { name: 'Subscribe' })
  await userEvent.click((await screen.findAllByRole('button', { name: edit }))[0]!)
  expect(open().map(({ textContent }) => textContent)).toEqual([tab])
  expect(screen.queryByRole('button', { name: /Subscribe|Room settings/ })).toBeNull()
  expect(history.location.search).toBe('?page=events')
})

test('who joins reads the posts as soon as it is clear that they have, though the answer got lost', async () => {
  const tenant = createTenant()
  openRoom('/rooms/2', { tenant, userId: 5 })
  await screen.findByText('Join this room to follow what is written here')
  const mend = cutLine(tenant, 'JoinRoom')
  await userEvent.click(screen.getAllByRole('button', { name: 'Join' })[0]!)
  await screen.findAllByRole('button', { name: 'Subscribe' })
  await screen.findByText(/Loading posts/)
  expect(screen.queryByText('No posts yet')).toBeNull()
  mend()
  await screen.findByText('Fire drill on MS Polaris', undefined, { timeout: 5000 })
  expect(screen.queryByRole('alert')).toBeNull()
})
