/*
 * Tests the editor's state without its screen: a component that draws nothing hands the context
 * out, and the tests call its actions directly. Each one edits, saves through the tenant and
 * compares what the editor shows with what the tenant holds. They cover the cases where the two
 * drift apart: news from others, refused saves, lost answers, saves that overlap and a menu that
 * comes empty. Edits have to survive these, and a save must not undo what others did.
 */
import { act } from '@testing-library/react'
import { unpackFor } from 'kits/session-native/luggage'
import { packUnsavedWork } from 'kits/session-native/unsavedWork'
import { outcomeOf } from 'kits/toasts/retraction'
import { menuOf } from 'tenant/src/resolvers/menu/menuOf'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, expect, test, vi } from 'vitest'
import { MenuProvider } from '~/_components/MenuRedesign/Menu/Context/MenuContext'
import { FAVORITES, HIDDEN, useAddLinkToFavorites } from '~/graphql/hooks/menu'
import { MenuEditorProvider, useMenuEditorContext } from './MenuEditorContext'
import { MENU_ROOT, TOP } from './menuStructure'

/** What the latest drawing got. */
let editor: ReturnType<typeof useMenuEditorContext>
let star: () => Promise<boolean>
/**
 * Writes to the outer variables at each draw, so a test has to read `editor` afresh after a
 * change; a value kept from before is out of date.
 */
function Reader() {
  editor = useMenuEditorContext()
  star = useAddLinkToFavorites({ id: 'tasks' }).addLink
  return null
}

let tenant: Tenant
beforeEach(() => {
  tenant = createTenant()
})

/** Opens the editor beside the sidebar, which hears of news. */
async function openEditor() {
  const drawn = renderWithTenant(
    <MenuProvider>
      <MenuEditorProvider>
        <Reader />
      </MenuEditorProvider>
    </MenuProvider>,
    { tenant },
  )
  // Gives false until the menu is there, then the number of listeners, so 2 means that both are
  // ready. News published earlier could go unheard.
  await expect.poll(() => editor.hasMenu && tenant.events.count('menuUpdates')).toBe(2)
  return drawn
}
const childrenOf = (id: string) => tenant.data.menu.menuItems[id]?.children
const top = { parentValue: MENU_ROOT, sortAfterValue: TOP }
/**
 * The promise is passed on, so a refused save rejects here and can be expected.
 */
const save = () => act(() => editor.onSaveChanges())

/** As another super administrator would, with news for all. */
function changeElsewhere(change: (menu: Tenant['data']['menu']) => void) {
  change(tenant.data.menu)
  tenant.events.publish('menuUpdates', { appId: tenant.data.appSettings.vapp_id, userId: 0 })
}

test('edits outlive a star, news and a refusal, and a save changes nothing else', async () => {
  await openEditor()
  act(() => editor.onCreateCategory({ nameValue: 'New', place: top }))
  // The editor makes the id itself; being placed at Top, the new category is the first of the
  // root.
  const created = editor.menuRoot[0]!
  act(() => {
    editor.onUpdateMenuItem({ id: 'archiveSection', nameValue: 'Old ships' })
    editor.onUpdateMenuItem({ id: 'tasks', place: { parentValue: created, sortAfterValue: TOP } })
    editor.onRemoveCategoryItem('ashoreSection')
  })
  // The rooms in this category that the member's own menu lacks. There must be some, or the last
  // check of this test would prove nothing.
  const unseen = childrenOf('ashoreSection')!.filter((id) => !(id in editor.menuItems))
  expect(unseen).not.toEqual([])

  await act(() => star())
  // The colleague moves the very category that was renamed here, and adds a link that this editor
  // hasn't seen yet.
  changeElsewhere(({ order, menuItems }) => {
    menuItems.fleetSection!.children = menuItems.fleetSection!.children!.filter((id) => id !== 'archiveSection')
    order.push('archiveSection')
    menuItems.news = { id: 'news', __typename: 'Link', value: 'News' }
    menuItems.chatsSection!.children!.push('news')
  })
  await expect.poll(() => editor.menuItems.chatsSection?.children).toContain('news')
  expect(editor.menuItems[created]).toMatchObject({ value: 'New', children: ['tasks'] })
  // Favorites are shown without children, although the star has just added one.
  expect(editor.menuItems[FAVORITES]?.children).toEqual([])

  // A save is refused either by an error or by an empty result. After both, the edits are still
  // unsaved and the tenant has none of them.
  for (const reply of [{ error: 'Refused' }, { body: { data: { updateMenuFromEdit: null } } }]) {
    tenant.reply('UpdateMenuFromEdit', { ...reply, times: 1 })
    await expect(save()).rejects.toThrow(/refused/i)
    expect([editor.isUnsaved(), tenant.data.menu.menuItems[created]]).toEqual([true, undefined])
  }
  await save()
  expect([editor.isUnsaved(), editor.menuRoot[0]]).toEqual([false, created])
  const { order, menuItems, favorites } = tenant.data.menu
  // Both changes to the same category hold: its place from the colleague and its name from here.
  expect([order[0], order.at(-1)]).toEqual([created, 'archiveSection'])
  expect(menuItems.archiveSection?.value).toBe('Old ships')
  expect([childrenOf(created), childrenOf('start')]).toEqual([['tasks'], ['vh', 'vnf', 'calendar']])
  expect(childrenOf('chatsSection')).toContain('news')
  // The star of member 1 was saved on its own, and the save of the menu leaves it and the
  // favorites of member 2 alone.
  expect(favorites).toMatchObject({ 1: ['calendar', 'l1', 'tasks'], 2: ['l1'] })
  expect(menuItems).not.toHaveProperty('ashoreSection')
  // What lay in the removed category moves up to its parent, with the rooms that the saving member
  // can't see.
  expect(childrenOf('fleetSection'), 'rooms without the saving member').toEqual(expect.arrayContaining(unseen))
})

test('edits outlast the end of the session', async () => {
  unpackFor(2, () => '/')
  const { unmount } = await openEditor()
  act(() => {
    editor.onCreateCategory({ nameValue: 'New', place: top })
    editor.onUpdateMenuItem({ id: 'servicesSection', nameValue: 'Help' })
    editor.onRemoveCategoryItem('ashoreSection')
  })
  expect(packUnsavedWork()).toBe(true)
  unmount()
  // The menu changes between the two openings, so the packed edits have to be laid over a newer
  // menu instead of replacing it: 'Talks' appears beside 'New' and 'Help'.
  tenant.data.menu.menuItems.chatsSection!.value = 'Talks'
  await openEditor()
  const { menuItems, menuRoot } = editor
  expect(menuRoot.map((id) => menuItems[id]?.value)).toEqual(expect.arrayContaining(['New', 'Help', 'Talks']))
  expect([menuItems.ashoreSection, editor.menuHasChanged]).toEqual([undefined, true])
})

test('a save whose answer was lost is not done again over what others change after it', async () => {
  await openEditor()
  act(() => {
    editor.onUpdateMenuItem({ id: 'servicesSection', nameValue: 'Help' })
    editor.onRemoveCategoryItem('mineSection')
    editor.onUpdateMenuItem({ id: 'drafts', place: { parentValue: HIDDEN, sortAfterValue: TOP } })
  })
  loseAnswer(tenant, 'UpdateMenuFromEdit')
  await save()
  // The tenant took the save although no answer came, and the editor has to find that out.
  expect(editor.isUnsaved()).toBe(false)

  changeElsewhere(({ menuItems }) => {
    menuItems.servicesSection!.value = 'Support'
  })
  act(() => editor.onUpdateMenuItem({ id: 'featured', place: top }))
  await save()
  const { order, menuItems } = tenant.data.menu
  // Were the first edits sent again with the second save, 'Help' would overwrite the colleague's
  // 'Support'.
  expect([order[0], menuItems.servicesSection?.value]).toEqual(['featured', 'Support'])
  expect(childrenOf(HIDDEN)).toEqual(['drafts'])
})

test('what is edited while a save has no answer stays unsaved, beside what a colleague changes', async () => {
  await openEditor()
  act(() => editor.onUpdateMenuItem({ id: 'servicesSection', nameValue: 'Help' }))
  const connect = cutLine(tenant, 'UpdateMenuFromEdit')
  const onSaved = vi.fn()
  // The rejection is kept as a value, because the later outcome is asked of that same failure.
  const saving = editor.onSaveChanges(onSaved).catch((reason: unknown) => reason)
  // Made after the save was sent, so it isn't part of it and has to stay unsaved.
  act(() => editor.onUpdateMenuItem({ id: 'drafts', place: top }))
  const failure = await act(() => saving)
  expect(onSaved).not.toHaveBeenCalled()

  tenant.data.menu.menuItems.chatsSection!.value = 'Talks'
  connect()
  // Once the line is back, the failed save turns out to have succeeded, and only then is its
  // callback called.
  expect(await act(() => outcomeOf(failure))).toBe(true)
  expect(onSaved).toHaveBeenCalledOnce()
  await expect.poll(() => [editor.menuItems.chatsSection?.value, editor.menuRoot[0]]).toEqual(['Talks', 'drafts'])
  // The rename is saved, but the later move is known to the editor alone until the next save.
  expect([editor.isUnsaved(), tenant.data.menu.order.includes('drafts')]).toEqual([true, false])
  await save()
  const { order, menuItems } = tenant.data.menu
  expect([order[0], menuItems.servicesSection?.value, menuItems.chatsSection?.value]).toEqual([
    'drafts',
    'Help',
    'Talks',
  ])
})

test('nobody reads that the menu has been saved while a later save has failed', async () => {
  await openEditor()
  const connect = cutLine(tenant, 'UpdateMenuFromEdit')
  const onSaved = vi.fn()
  const fail = () => act(() => editor.onSaveChanges(onSaved).catch((reason: unknown) => reason))
  act(() => editor.onUpdateMenuItem({ id: 'servicesSection', nameValue: 'Help' }))
  const first = await fail()
  act(() => editor.onUpdateMenuItem({ id: 'drafts', place: top }))
  const second = await fail()
  connect()
  // The first save did go through, the second didn't. Telling of the first would make the user
  // believe that the second is stored too, so neither callback is called.
  expect(await act(() => Promise.all([first, second].map(outcomeOf)))).toEqual([true, false])
  expect(onSaved).not.toHaveBeenCalled()
  await act(() => editor.onSaveChanges(onSaved))
  expect([onSaved.mock.calls.length, tenant.data.menu.order[0]]).toEqual([1, 'drafts'])
})

test('a menu that comes empty leaves nothing to edit, and never replaces the tenant’s', async () => {
  const empty = { body: { data: { getMyMenu: { order: [], menuItems: {} } } } }
  const restore = tenant.reply('GetMyMenu', empty)
  renderWithTenant(
    <MenuEditorProvider>
      <Reader />
    </MenuEditorProvider>,
    { tenant },
  )
  await expect.poll(() => editor.loading).toBe(false)
  // Loading has ended without an error, yet an empty menu doesn't count as one that can be edited.
  expect(editor.hasMenu).toBe(false)
  restore()
  await act(() => editor.refetch())
  expect(editor.hasMenu).toBe(true)

  const before = menuOf(tenant.data, 2)
  act(() => editor.onCreateCategory({ nameValue: 'New', place: top }))
  // The menu comes empty again just when a save is due. The save has to fail and keep the edits,
  // or it would write a menu with little but the new category.
  tenant.reply('GetMyMenu', empty)
  await expect(save()).rejects.toThrow()
  expect([menuOf(tenant.data, 2), editor.isUnsaved()]).toEqual([before, true])
})

test('the filter finds items of every kind by the names that the server has', async () => {
  await openEditor()
  act(() => {
    editor.onUpdateMenuItem({ id: 'servicesSection', nameValue: 'Help' })
    editor.onFilterChange('SERVICES')
  })
  // The new name 'Help' isn't saved, so the category is still found by its old one, in any case of
  // letters. The row that clears the filter comes last.
  await expect.poll(() => editor.menuRoot).toEqual(['servicesSection', 'showAllButton'])
  act(() => editor.onFilterClear())
  expect([editor.filterActive, editor.menuRoot[0]]).toEqual([false, FAVORITES])
})
