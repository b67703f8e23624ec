/*
 * Runs the room provider under a real route and checks what its readers get as the address, the
 * server's data and the news change. Reader records the context of every draw, so tests can look
 * at the latest state or at all the draws since the record was emptied. The tests steer by pushing
 * addresses, calling the context's own callbacks and altering the tenant's data, then wait for the
 * outcome. They cover the filters, the redirects, and rooms that change or vanish while they are
 * known.
 */
import { act, screen } from '@testing-library/react'
import { Prompt } from 'kits/router/LeaveGate'
import { Route, Switch } from 'kits/router/Switch'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { announceMenuNews } from '~/graphql/hooks/menu/menuNews'
import { routes } from '~/navigation/routes'
import { RoomPostListContextProvider, useRoomPostListContext } from './RoomPostListContext'

type OpenRoom = ReturnType<typeof useRoomPostListContext>

function Reader({ drawn }: { drawn: OpenRoom[] }) {
  const room = useRoomPostListContext()
  drawn.push(room)
  // The keyword "unsaved" stands for unsaved words: it puts up a prompt that holds the member on
  // the page.
  return room.searchValue === 'unsaved' && <Prompt message="Leave?" />
}

/** Opens rooms by their address; each has a folder that it starts with. */
async function openRoom(address: string) {
  const drawn: OpenRoom[] = []
  const { history, tenant, client, sent } = renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <Reader drawn={drawn} />
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
  )
  // Set before the first room is opened, so that its first read has it. Room 1 starts with folder
  // '10' and room 2 with '20', which tells a room's own default from a leftover.
  for (const room of tenant.data.rooms)
    room.typeSpecificProps = { defaultValue: room.id * 10, options: [null, { value: room.id * 10, label: 'Own' }] }
  const room = () => drawn.at(-1)!
  const go = async (to: string) => {
    act(() => history.push(to))
    await expect.poll(() => room().renderComponent).toBe(true)
  }
  const filters = () => [room().searchValue, room().showUnread, room().folderValue]
  await go(address)
  return {
    drawn,
    room,
    go,
    filters,
    history,
    tenant,
    client,
    sent,
    address: () => history.location.pathname + history.location.search,
  }
}

test('a room starts with its own folder, and never shows the filters of the one before', async () => {
  const { drawn, go, filters, room } = await openRoom('/rooms/1?unread=1')
  expect(filters()).toEqual(['', true, '10'])
  await go('/rooms/2')
  await go('/rooms/1?folder=7&q=jo%20%26%20co')
  expect(filters()).toEqual(['jo & co', false, '7'])
  // Emptied so that the next check sees each draw of room 2, not just the last: a single one with
  // folder 7 or the old keyword would add a second entry to the set.
  drawn.length = 0
  await go('/rooms/2?page=x') // from the cache
  expect(new Set(drawn.map(({ folderValue, searchValue }) => folderValue + searchValue))).toEqual(new Set(['20']))
  // No page has the key "x", so the default page is shown.
  expect(room().dashboardPage).toBe('details')
})

test('a keyword outlasts links within the room, but neither "back" nor the way to another room', async () => {
  const { go, filters, room, address, history } = await openRoom('/rooms/1')
  const keyword = () => room().searchValue
  act(() => room().onFolderValueChange('7'))
  act(() => room().onSearchValueChange('jo'))
  expect(address()).toBe('/rooms/1?folder=7&q=jo')
  // This link carries no `q`, but it is a push within the same room, so the keyword stays.
  await go('/rooms/1/posts/1')
  expect(keyword()).toBe('jo')
  act(() => history.goBack())
  expect(filters()).toEqual(['jo', false, '7'])
  // Going back is no push, so the missing `q` now empties the keyword. Folder 7 was chosen one
  // step earlier and remains.
  act(() => history.goBack())
  expect(filters()).toEqual(['', false, '7'])
  act(() => history.goBack())
  expect([...filters(), address()]).toEqual(['', false, '10', '/rooms/1'])

  act(() => room().onSearchValueChange('mia'))
  act(() => room().onShowUnreadChange(true))
  // Choosing a folder sets the query anew with keyword and folder alone, so `unread` is dropped,
  // while the other two changes keep what else the address holds.
  act(() => room().onFolderValueChange('7'))
  expect([...filters(), address()]).toEqual(['mia', false, '7', '/rooms/1?q=mia&folder=7'])
  // Kept from room 1 to play the filter box that reports after its pause, when room 2 is open.
  const { onSearchValueChange } = room()
  await go('/rooms/2')
  act(() => onSearchValueChange('mia and b')) // typed just before
  expect([...filters(), address()]).toEqual(['', false, '20', '/rooms/2'])
  // Taken while the box is there. With `unread` set and no keyword it is gone, and the late report
  // must not bring a keyword back.
  const { onSearchValueChange: reportLate } = room()
  act(() => room().onShowUnreadChange(true)) // takes the box away
  act(() => reportLate('mia'))
  expect([...filters(), address()]).toEqual(['', true, '20', '/rooms/2?unread=1'])
  act(() => room().onShowUnreadChange(false))
  act(() => room().onSearchValueChange('x'))
  act(() => room().onSearchValueChange(''))
  expect([keyword(), address()]).toEqual(['', '/rooms/2'])

  act(() => room().onSearchValueChange('x'))
  await go('/rooms/2?type=task') // leads to certain posts, all of them
  expect(keyword()).toBe('')
})

test('who opens a room that there is not to show is led on, and a reload that fails keeps the room', async () => {
  const { room, history, address, tenant, client } = await openRoom('/rooms/1')
  const [, chat] = tenant.data.rooms
  chat!.type = 'chat'
  // Unlike `go`, this waits for the final address, since these rooms are never shown.
  const leadsTo = async (to: string, end: string) => {
    act(() => history.push(to))
    await expect.poll(address).toBe(end)
  }
  await leadsTo('/rooms/2?q=a', '/rooms/2/chat')
  // A room that was never at hand leads home even from a post's address, as there is nothing to
  // keep on show.
  await leadsTo('/rooms/99/posts/1', '/')
  await screen.findByText("This room doesn't exist, or you may not see it.")

  tenant.reply('GetRoomWithoutMembers', { error: 'Not now' })
  act(() => history.push('/rooms/1'))
  // The refetch may reject because of the reply set above; what counts is the message and the room
  // that stays.
  await act(() => client.refetchQueries({ include: ['GetRoomWithoutMembers'] }).catch(() => {}))
  await screen.findByText('Not now')
  expect([address(), room().renderComponent]).toEqual(['/rooms/1', true])
  // The same error now meets a room of which nothing is known yet, so it leads home.
  await leadsTo('/rooms/3', '/')
})

test('who comes back to a room sees at once what is known of it, and then what they are there by now', async () => {
  const { drawn, room, history, address, tenant, go, sent } = await openRoom('/rooms/1')
  const [first] = tenant.data.rooms
  const reads = () => sent.filter((operation) => 'GetRoomWithoutMembers' in operation).length
  // Opening a room both queries it and reads it again, yet only one request is sent, because the
  // two are deduplicated.
  expect([room().subscribed, reads()]).toEqual([false, 1])
  act(() => history.push('/'))
  first!.subscriberIds = [1]
  // Makes `drawn[0]` the first draw after the return, which must show the cached room, not yet
  // subscribed and not loading.
  drawn.length = 0
  await go('/rooms/1')
  expect([drawn[0]!.subscribed, drawn[0]!.loading]).toEqual([false, false])
  await expect.poll(() => room().subscribed).toBe(true)
  expect(reads()).toBe(2)

  act(() => history.push('/'))
  tenant.data.rooms = tenant.data.rooms.filter((each) => each !== first)
  await go('/rooms/1')
  await expect.poll(address).toBe('/')
  await screen.findByText("This room doesn't exist, or you may not see it.")
})

test('an open room follows what others make of it, and is left when it is gone, but not with unsaved words', async () => {
  const { room, tenant, address, go, sent } = await openRoom('/rooms/1')
  const [first, second] = tenant.data.rooms
  first!.name = 'Pier'
  announceMenuNews()
  await expect.poll(() => room().roomName).toBe('Pier')

  // Fails a single read, which must not be taken for the room being gone.
  tenant.reply('GetRoomWithoutMembers', { error: 'Not now', times: 1 })
  const reads = () => sent.filter((operation) => 'GetRoomWithoutMembers' in operation).length
  const before = reads()
  announceMenuNews()
  // Waits until the failing read is sent before the rooms are removed, so that it is the next news
  // that finds room 1 missing.
  await expect.poll(reads).toBe(before + 1)
  tenant.data.rooms = tenant.data.rooms.filter((each) => each !== first && each !== second)
  expect([address(), room().roomName]).toEqual(['/rooms/1', 'Pier'])
  announceMenuNews()
  await expect.poll(address).toBe('/')
  await screen.findByText("This room doesn't exist, or you may not see it.")

  tenant.data.rooms.push(second!)
  // This keyword raises Reader's prompt, so the room keeps its address and its name although the
  // server now denies it.
  await go('/rooms/2?q=unsaved')
  tenant.reply('GetRoomWithoutMembers', { error: 'Room Not found or unauthorized' })
  announceMenuNews()
  await expect.poll(() => screen.queryAllByRole('alert').length).toBeGreaterThan(0)
  expect([address(), room().roomName]).toEqual(['/rooms/2?q=unsaved', second!.name])
})
