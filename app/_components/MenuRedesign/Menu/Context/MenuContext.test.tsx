import { act, fireEvent, screen } from '@testing-library/react'
import { clearSessionKeys, setCookie } from 'kits/session-native/keyStore'
import { menuOf } from 'tenant/src/resolvers/menu/menuOf'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, expect, test, vi } from 'vitest'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { announceReturn } from '~/graphql/client/websocket/transports'
import { type MenuDocument, useAddLinkToFavorites, useMenu, useRemoveLinkFromFavorites } from '~/graphql/hooks/menu'
import { MenuProvider, useMenuContext } from './MenuContext'

/** What the latest drawing got. */
let menu: NonNullable<ReturnType<typeof useMenuContext>>
let isAppAdmin: boolean
let placeholders = 0
const add: Record<string, () => Promise<boolean>> = {}
const remove: typeof add = {}

function Star({ id }: { id: string }) {
  add[id] = useAddLinkToFavorites({ id }).addLink
  remove[id] = useRemoveLinkFromFavorites({ id }).removeLink
  return null
}
function Reader() {
  menu = useMenuContext()!
  isAppAdmin = useGetMyUserAdminLevel().isAppAdmin
  if (useMenu().loading) placeholders++
  return (
    <>
      <input ref={menu.inputRef} onChange={({ target }) => menu.onFilterChange(target.value)} />
      {['tasks', 'l1', 'l2'].map((id) => (
        <Star key={id} id={id} />
      ))}
    </>
  )
}

let tenant: Tenant
beforeEach(() => {
  tenant = createTenant()
})

/** Opens the menu of a member. The first one's favourites are "calendar" and "l1". */
async function openMenu(userId = 1) {
  const { sent, unmount } = renderWithTenant(
    <MenuProvider>
      <Reader />
    </MenuProvider>,
    { tenant, userId },
  )
  await expect.poll(() => menu.menuRoot.length && tenant.events.count('menuUpdates')).toBe(2)
  const sends = (name: string) => sent.filter((operation) => name in operation).length
  return { unmount, sends, loads: () => sends('GetMyMenu'), pluginLoads: () => sends('GetPlugins') }
}
const favorites = () => menu.itemsInFavorites
const announce = (userId = 1) => tenant.events.publish('menuUpdates', { appId: 7, userId })
const wait = (ms: number) => act(() => new Promise((done) => setTimeout(done, ms)))

test('a star shows at once; a refused one goes out again, and no other with it', async () => {
  await openMenu()
  tenant.reply('AddLinkToFavorites', { error: 'Refused', delay: 500, times: 1 })
  const refused = add.tasks!()
  const taken = [add.l2!(), add.l2!(), remove.l1!()]
  await expect.poll(favorites).toEqual(['calendar', 'tasks', 'l2'])
  expect(await act(() => Promise.all([refused, ...taken]))).toEqual([false, true, true, true])
  expect(favorites()).toEqual(['calendar', 'l2'])
  expect(screen.getByRole('alert').textContent).toContain('AddLinkToFavorites')
  expect(tenant.data.menu.favorites[1]).toEqual(['calendar', 'l2'])

  tenant.reply('RemoveLinkFromFavorites', { error: 'Refused', times: 1 })
  expect(await act(() => Promise.all([add.l1!(), remove.l2!()]))).toEqual([true, false])
  await expect.poll(favorites).toEqual(['calendar', 'l2', 'l1'])
})

test('a star whose answer gets lost stays, and no failure is told', async () => {
  await openMenu()
  for (const [operation, star, isOn] of [
    ['AddLinkToFavorites', add, true],
    ['RemoveLinkFromFavorites', remove, false],
  ] as const) {
    const connect = cutLine(tenant, operation)
    const change = star.tasks!()
    await expect.poll(() => tenant.data.menu.favorites[1]!.includes('tasks')).toBe(isOn)
    await wait(100)
    connect()
    expect(await act(() => change)).toBe(true)
    expect([favorites().includes('tasks'), screen.queryByRole('alert')]).toEqual([isOn, null])
  }
})

test('a star that waits for another is not sent once the member has signed out', async () => {
  setCookie('session_key', 'own')
  const { sends } = await openMenu()
  tenant.reply('AddLinkToFavorites', { delay: 300 })
  const stars = [add.tasks!(), add.l2!()]
  await expect.poll(() => sends('AddLinkToFavorites')).toBe(1)
  clearSessionKeys()
  expect(await act(() => Promise.all(stars))).toEqual([true, false])
  expect(sends('AddLinkToFavorites')).toBe(1)
})

test('a star waits for no menu, and one that was asked for before it doesn’t undo it', async () => {
  const { loads } = await openMenu()
  tenant.reply('GetMyMenu', { delay: 500, times: 1, body: { data: { getMyMenu: menuOf(tenant.data, 1) } } })
  announce()
  await expect.poll(loads).toBe(2)
  tenant.reply('GetMyMenu', { delay: 500, times: 1 })
  await act(() => add.tasks!())
  expect([loads(), tenant.data.menu.favorites[1]]).toEqual([2, ['calendar', 'l1', 'tasks']])
  await expect.poll(loads).toBe(3) // the old menu has come, the next has not
  await wait(50)
  expect(favorites()).toContain('tasks')
})

test.each([
  ['data', (document: MenuDocument) => document],
  ['text', (document: MenuDocument) => JSON.stringify(document)],
])('a burst of news costs two loads and changes only what is new, with the menu as %s', async (_, form) => {
  const answer = () =>
    tenant.reply('GetMyMenu', { delay: 300, body: { data: { getMyMenu: form(menuOf(tenant.data, 1)) } } })
  answer()
  const { loads, unmount } = await openMenu()
  const before = menu
  placeholders = 0
  tenant.data.menu.menuItems.tasks!.value = 'My jobs'
  answer()
  for (let event = 0; event < 10; event++) announce(event % 2)
  await expect.poll(() => menu.menuItems.tasks?.value).toBe('My jobs')
  await expect.poll(loads).toBe(3)
  expect(menu.menuRoot).toBe(before.menuRoot)
  expect(Object.keys(menu.menuItems).filter((id) => menu.menuItems[id] !== before.menuItems[id])).toEqual(['tasks'])
  expect(placeholders).toBe(0)

  // The member leaves while the last load is under way and more is known to be new.
  announce()
  await wait(50)
  unmount()
  await expect.poll(() => tenant.events.count('menuUpdates') + tenant.events.count('pluginUpdated')).toBe(0)
  await wait(400)
  expect(loads()).toBe(3)
})

test('news that comes before the first menu counts, though that menu is older', async () => {
  tenant.reply('GetMyMenu', { delay: 300, times: 1, body: { data: { getMyMenu: menuOf(tenant.data, 1) } } })
  const opening = openMenu()
  await expect.poll(() => tenant.events.count('menuUpdates')).toBe(2)
  tenant.data.menu.menuItems.tasks!.value = 'My jobs'
  announce()
  await opening
  await expect.poll(() => menu.menuItems.tasks?.value).toBe('My jobs')
})

test('a changed plugin may change the menu, a changed menu no plugin', async () => {
  const { loads, pluginLoads } = await openMenu()
  announce(0)
  await expect.poll(loads).toBe(2)
  tenant.events.publish('pluginUpdated', { appId: 7 }, tenant.data.plugins[0])
  await expect.poll(() => [loads(), pluginLoads()]).toEqual([3, 2])
})

test('with the news of the menu the member’s rights come, whichever answer is late or missing', async () => {
  const { loads, sends } = await openMenu(5)
  const member = tenant.data.members[4]!
  const before = sends('GetMySettings')
  const menuComes = tenant.hold('GetMyMenu')
  member.adminLevel = 'app'
  for (let event = 0; event < 5; event++) announce(event % 2 && 5)
  await expect.poll(() => isAppAdmin).toBe(true)
  menuComes()
  await expect.poll(loads).toBe(3)
  await wait(50)
  expect(sends('GetMySettings') - before).toBe(2)

  tenant.reply('GetMySettings', { error: 'Down', times: 1 })
  tenant.data.menu.menuItems.tasks!.value = 'My jobs'
  announce(0)
  await expect.poll(() => menu.menuItems.tasks?.value).toBe('My jobs')
  expect(isAppAdmin).toBe(true)

  member.adminLevel = 'none'
  announceReturn() // after an outage, in which no news came
  await expect.poll(() => isAppAdmin).toBe(false)
})

test('a menu that goes on failing comes by itself once the server has it', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0) // the shortest pauses
  tenant.reply('GetMyMenu', { error: 'Down', times: 3 })
  const { loads } = await openMenu()
  expect(loads()).toBeLessThan(6)
})

test('a menu that fails or comes empty leaves the one before in its place', async () => {
  tenant.reply('GetMyMenu', { error: 'Down', times: 1 })
  const opening = openMenu()
  await expect.poll(() => tenant.events.count('menuUpdates')).toBe(2)
  announce()
  const { loads } = await opening
  const { menuRoot } = menu
  for (const failure of [{ error: 'Down' }, { body: { data: { getMyMenu: { order: [], menuItems: {} } } } }]) {
    const before = loads()
    tenant.reply('GetMyMenu', { ...failure, times: 1 })
    announce()
    await expect.poll(loads).toBe(before + 1)
    await wait(100)
    expect(menu.menuRoot).toBe(menuRoot)
  }
})

test('the filter finds links by a part of their label, new ones too, and ends at once', async () => {
  installNativeShell()
  await openMenu()
  const field = screen.getByRole<HTMLInputElement>('textbox')
  const type = (value: string) => fireEvent.change(field, { target: { value } })
  type('TRAIN')
  await expect.poll(() => menu.menuRoot).toEqual(['training', 'showAllButton']) // "Training reports" are for desktops
  tenant.data.menu.menuItems.trainers = { id: 'trainers', __typename: 'Link', value: 'Our trainers' }
  announce(0)
  await expect.poll(() => menu.menuRoot).toEqual(['training', 'trainers', 'showAllButton'])

  type('calendar')
  act(() => menu.onClear())
  expect(field.value).toBe('')
  await wait(700)
  expect(menu.filterActive).toBe(false)
  expect(menu.menuRoot).toContain('favoritesSection')
})
