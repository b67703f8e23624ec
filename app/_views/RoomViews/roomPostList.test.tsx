import { act, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { RoomEditorContextProvider, useRoomEditorContext } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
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

test.each([
  ['Room settings', 'Settings'],
  ['Edit members', 'Members'],
])('after "%s", the tab "%s" alone is left, beside the same page', async (edit, tab) => {
  const { history } = renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <RoomEditorContextProvider>
            <RoomPostList />
            <EditMembers />
          </RoomEditorContextProvider>
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
  )
  act(() => history.push('/rooms/4?q=ferry&page=events'))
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
