/*
 * Draws the whole menu with its providers against a tenant and works it as a member would, by
 * clicks and keys. Tests shape the first load by changing tenant.data or scripting replies before
 * they call draw, which waits for that load. Later changes go into tenant.data too, and announce
 * then makes the menu provider read again. Answers can be held back, to look at the screen while a
 * request is still under way.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { menuOf } from 'tenant/src/resolvers/menu/menuOf'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, expect, test, vi } from 'vitest'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { BlurContextProvider } from '~/navigation/BlurContext'
import { DrawerContextProvider, useDrawerContext } from '~/navigation/DrawerContext'
import { MenuProvider } from './Context/MenuContext'
import { Menu } from './Menu'

let tenant: Tenant
// Tests write straight into tenant.data, so each needs a tenant of its own.
beforeEach(() => {
  tenant = createTenant()
})

/**
 * Opens the sidebar and shows through aria-pressed whether it is open, which the test of closing
 * links reads.
 */
function SidebarButton() {
  const { isSidebarOpen, toggleSidebar } = useDrawerContext()!
  return <button type="button" aria-label="Sidebar" aria-pressed={isSidebarOpen} onClick={toggleSidebar(true)} />
}

/** The menu of the first member, whose favourites are the calendar and the room "Harbour news". */
async function draw() {
  const drawn = renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <UnreadNotificationsContextProvider>
          <MenuProvider>
            <SidebarButton />
            <ModalBodies value={{ chatRoomCreator: () => 'Who talks?' }}>
              <Menu />
            </ModalBodies>
          </MenuProvider>
        </UnreadNotificationsContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
    { tenant },
  )
  // The queries that don't wait, such as link below, would find nothing before the first load is
  // drawn.
  await screen.findByRole('link', { name: /^Home/ })
  return drawn
}
/**
 * Matches the beginning of the name alone, as an unread count may follow the label. Gives null for
 * a missing link instead of throwing, so that tests can also expect absence.
 */
const link = (name: string) => screen.queryByRole('link', { name: new RegExp(`^${name}`) })
const star = (name: string) => screen.getByRole('button', { name: `Favorite: ${name}` })
/**
 * User 0 is the one under whom useMenuNews hears what concerns everybody.
 */
const announce = () => act(async () => tenant.events.publish('menuUpdates', { appId: 7, userId: 0 }))

test('the menu stands although the server sends null for lists and within them', async () => {
  const menu = menuOf(tenant.data, 1)
  const { favoritesSection, fleetSection, l102 } = menu.menuItems
  // Null stands here for an item, for a whole list of children, and within the top order, a list
  // of children and a list of badges.
  const menuItems = {
    ...menu.menuItems,
    gone: null,
    favoritesSection: { ...favoritesSection, children: null },
    fleetSection: { ...fleetSection, children: [null, 'calendar'] },
    l102: { ...l102, config: { user: { ...l102!.config!.user, badges: [null] } } },
  }
  tenant.reply('GetMyMenu', { body: { data: { getMyMenu: { order: [null, ...menu.order], menuItems } } } })
  tenant.reply('GetPlugins', { body: { data: { getPlugins: [null] } } })
  await draw()
  // With no list of favourites, the calendar isn't taken out of other categories, so it shows in
  // the fleet section and in its other place.
  expect(screen.getAllByRole('link', { name: /^Calendar/ })).toHaveLength(2)
  expect(link('Ben Okafor')).toBeTruthy()
})

test.each([
  ['does not come', { error: 'Down' }],
  ['comes as null', { body: { data: { getMyMenu: null } } }],
])('a menu that %s says so, and comes when it is asked for again', async (_, reply) => {
  // The failure is given once; the next read gets the tenant's own menu.
  tenant.reply('GetMyMenu', { ...reply, times: 1 })
  // Not awaited yet: draw waits for the Home link, which is missing until the menu has been read
  // again.
  const drawing = draw()
  await userEvent.click(await screen.findByRole('button', { name: 'Try again' }))
  await drawing
  expect(screen.queryByText('The menu could not be loaded.')).toBeNull()
})

test('a closed category stays closed when the menu changes, and the server knows it', async () => {
  const { sent } = await draw()
  await userEvent.click(screen.getByRole('button', { name: 'Rooms' }))
  expect(link('Crew lounge')).toBeNull()
  // The menu that is read next no longer says that Rooms is closed, so the sidebar itself must
  // have kept it.
  tenant.data.menu.openStates = {}
  tenant.data.menu.menuItems.tasks!.value = 'My jobs'
  await announce()
  // The new label shows that the changed menu has been drawn; without this wait the next check
  // could pass on the old one.
  await screen.findByRole('link', { name: 'My jobs' })
  expect(link('Crew lounge')).toBeNull()
  expect(sent).toContainEqual({ ToggleCategory: { id: 'roomsSection', isOpen: false } })
})

test('a toast tells of a star once the server took it; a refused one goes out again with the error', async () => {
  await draw()
  // The answer is held until accept is called, so the lines between see the star already pressed
  // and no toast yet.
  const accept = tenant.hold('AddLinkToFavorites')
  await userEvent.click(star('My tasks'))
  expect(star('My tasks').ariaPressed).toBe('true')
  expect(screen.queryByText('My tasks added to favorites')).toBeNull()
  accept()
  await screen.findByText('My tasks added to favorites')

  const refuse = tenant.hold('RemoveLinkFromFavorites', { error: 'Refused' })
  await userEvent.click(star('Calendar'))
  expect(star('Calendar').ariaPressed).toBe('false')
  refuse()
  // The star goes out at once on the click and is lit again when the refusal arrives.
  await waitFor(() => expect(star('Calendar').ariaPressed).toBe('true'))
  expect(screen.getByText(/An error occurred/)).toBeTruthy()
  expect(screen.queryByText('Calendar removed from favorites')).toBeNull()
})

test('a link closes the sidebar on its way, unless it opens apart, outside or nowhere', async () => {
  const { menuItems } = tenant.data.menu
  menuItems.tasks!.href = 'https://elsewhere.example/tasks'
  menuItems.vnf!.href = 'javascript:alert(1)'
  // With "noopener" a browser returns null from window.open as well.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  const { history } = await draw()
  const sidebar = screen.getByRole('button', { name: 'Sidebar' })
  /** Whether the browser was left to follow the link itself. */
  const follow = (name: string, init?: MouseEventInit) => {
    let isLeft = false
    // A click reaches the window after the handlers further in, so defaultPrevented tells here
    // whether one of them took it over. Preventing it afterwards keeps the test page from
    // following the link.
    const look = (event: Event) => {
      isLeft = !event.defaultPrevented
      event.preventDefault()
    }
    window.addEventListener('click', look, { once: true })
    fireEvent.click(screen.getByText(name), init)
    return [isLeft, history.location.pathname, sidebar.ariaPressed]
  }
  fireEvent.click(sidebar)
  expect(follow('Notifications')).toEqual([true, '/', 'true'])
  // The label is still there to click, but the row no longer has the role of a link, since its
  // address is a script.
  expect(link('Notifications')).toBeNull()
  // With Ctrl held the browser opens the link apart, so neither the path nor the sidebar changes.
  expect(follow('Crew lounge', { ctrlKey: true })).toEqual([true, '/', 'true'])
  expect(follow('My tasks')).toEqual([false, '/', 'false'])
  expect(open).toHaveBeenCalledWith('https://elsewhere.example/tasks', '_blank', 'noopener')
  // The link before has closed the sidebar, so it is opened again to see the next one close it.
  fireEvent.click(sidebar)
  expect(follow('Crew lounge')).toEqual([false, '/rooms/4', 'false'])
  expect(link('Crew lounge')!.ariaCurrent).toBe('page')
})

test('a link says how much is unread, and a category creates what it holds', async () => {
  tenant.data.unreadCounts[1] = { l2: 150 }
  await draw()
  await screen.findByRole('link', { name: 'Safety first 99+ unread' })
  // The dialog's body comes from the chatRoomCreator entry that draw hands to ModalBodies.
  await userEvent.click(await screen.findByRole('button', { name: 'Create a chat: Chats' }))
  await screen.findByRole('dialog', { name: 'Create a chat' })
})

test('one stop of the Tab key leads to hundreds of rows, and the focus outlives them', async () => {
  const { menu } = tenant.data
  const ids = Array.from({ length: 500 }, (_, index) => `place${index}`)
  for (const id of ids) menu.menuItems[id] = { id, __typename: 'Link', value: id, href: `/${id}` }
  menu.order = [...menu.order, ...ids]
  await draw()
  const focused = () => document.activeElement?.textContent
  // Rows far down are in the menu but not in the document until they are reached.
  expect(link('place499')).toBeNull()

  await userEvent.tab()
  await userEvent.tab()
  expect(document.activeElement).toBe(link('Home'))
  await userEvent.keyboard('{End}')
  expect(focused()).toBe('place499')
  await userEvent.keyboard('{ArrowUp}')
  expect(focused()).toBe('place498')

  // The row that has the focus goes, and the focus passes to the one that follows it.
  delete menu.menuItems.place498
  await announce()
  await expect.poll(focused).toBe('place499')
  // A row that is merely renamed keeps the focus.
  menu.menuItems.place499!.value = 'The end'
  await announce()
  await expect.poll(focused).toBe('The end')
  // Two presses lead out of the list, however many rows it has.
  await userEvent.tab()
  await userEvent.tab()
  expect(screen.getByRole('list').contains(document.activeElement)).toBe(false)
})

test('the focus stays on a star whose link moves, or goes to the closed category that the link is in now', async () => {
  await draw()
  const category = (name: string) => screen.getByRole('button', { name })
  const press = async (name: string) => {
    // The star is worked by keyboard, so that the focus is on it when its link moves.
    star(name).focus()
    await userEvent.keyboard('{Enter}')
  }
  await press('Crew lounge')
  expect([document.activeElement, star('Crew lounge').ariaPressed]).toEqual([star('Crew lounge'), 'true'])
  await userEvent.keyboard('{Enter}')
  expect([document.activeElement, star('Crew lounge').ariaPressed]).toEqual([star('Crew lounge'), 'false'])

  // The refusal comes after a second, which leaves time to see the star pressed. The wait below
  // gets 5000 ms because the usual limit of waitFor is itself one second.
  tenant.reply('AddLinkToFavorites', { error: 'Refused', delay: 1000, times: 1 })
  await userEvent.keyboard('{Enter}')
  expect(star('Crew lounge').ariaPressed).toBe('true')
  await waitFor(() => expect(star('Crew lounge').ariaPressed).toBe('false'), { timeout: 5000 })
  expect(document.activeElement).toBe(star('Crew lounge'))

  // Harbour news is a favourite, so its star sends it back to Rooms. As Rooms is closed, the star
  // is no longer drawn and the focus goes to the category's button.
  await userEvent.click(category('Rooms'))
  await press('Harbour news')
  expect(document.activeElement).toBe(category('Rooms'))
  await userEvent.click(category('Favorites'))
  await press('My tasks')
  expect(document.activeElement).toBe(category('Favorites'))
})
