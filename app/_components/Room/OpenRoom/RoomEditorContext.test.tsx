/*
 * Checks that setters kept from one room's editor do nothing once the address names another room,
 * as when a save is answered late. Reader passes out the context on each draw, so `editor` is the
 * latest one while `first` keeps the setters made for room 1.
 */
import { act } from '@testing-library/react'
import { Route, Switch } from 'kits/router/Switch'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { routes } from '~/navigation/routes'
import { nobody, RoomEditorContextProvider, useRoomEditorContext } from './RoomEditorContext'

type Editor = ReturnType<typeof useRoomEditorContext>
function Reader({ onRead }: { onRead: (editor: Editor) => void }) {
  onRead(useRoomEditorContext())
  return null
}

test('a save that is answered once another room is edited leaves that one alone', async () => {
  let editor = {} as Editor
  const take = (now: Editor) => {
    editor = now
  }
  const { history } = renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomEditorContextProvider>
          <Reader onRead={take} />
        </RoomEditorContextProvider>
      </Route>
    </Switch>,
  )
  act(() => history.push('/rooms/1'))
  const first = editor
  act(() => history.push('/rooms/2'))
  act(() => editor.setCurrentView('editSettings'))
  act(() => {
    // A fresh object, so the identity check against `nobody` below would notice if it were let
    // through.
    first.setChosenPeople({ ...nobody, areAdded: true })
    first.setCurrentView('view')
  })
  expect(editor.currentView).toBe('editSettings')
  expect(editor.chosenPeople).toBe(nobody)
  // Room 2's own setter still works, so the calls above were ignored for their room and not
  // because setters are dead.
  act(() => editor.setCurrentView('view'))
  expect(editor.currentView).toBe('view')
})
