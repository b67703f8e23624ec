/*
 * Runs the menu hooks against a simulated tenant as an editor uses them: `useEditor` joins
 * reading, saving and the links in one hook, and `edit` turns the menu it shows into the structure
 * to save. The tests cover a save that overtakes an older read, a save that is refused, and the
 * transport as JSON text.
 */
import { act } from '@testing-library/react'
import { menuOf } from 'tenant/src/resolvers/menu/menuOf'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { FAVORITES, type MenuDocument, useAllMenuLinks, useMenu, useUpdateMenuFromEdit } from './index'

const useEditor = () => ({ ...useMenu(), ...useUpdateMenuFromEdit(), links: useAllMenuLinks().data })

/** What an editor sends that renames "Rooms" and puts "Services" into a new category at the top. */
function edit({ order, menuItems }: MenuDocument) {
  const categories = Object.values(menuItems).filter(({ __typename }) => __typename === 'Category')
  const extend = categories.map(({ id, value = '', expand }) => [
    id,
    { title: id === 'roomsSection' ? 'Our rooms' : value, type: 'section' as const, expand: !!expand },
  ])
  // `servicesSection` leaves the top and turns up under `section1`, so it is moved and not
  // doubled: an order of `['a', 'servicesSection']` becomes `['section1', 'a']`.
  return {
    order: ['section1', ...order.filter((id) => id !== 'servicesSection')],
    parents: {
      ...Object.fromEntries(categories.map(({ id, children = [] }) => [id, children])),
      section1: ['servicesSection'],
    },
    extend: { ...Object.fromEntries(extend), section1: { title: 'More', type: 'section' as const, expand: true } },
  }
}

test('a saved structure is everybody’s, but not the favourites that came with it', async () => {
  const tenant = createTenant()
  const { latest, sent } = renderHookWithTenant(useEditor, { tenant })
  await expect.poll(() => latest().data).not.toBeNull()
  // The menu in this reply is built here, before the save, and held back for 300 ms, so it arrives
  // out of date.
  tenant.reply('GetMyMenu', { delay: 300, times: 1, body: { data: { getMyMenu: menuOf(tenant.data, 1) } } })
  const older = latest().refetch()
  await expect.poll(() => sent.length).toBe(2) // still on its way when the structure is saved
  await act(() => latest().updateMenu(edit(latest().data!)))
  // Waits for the old answer and one timer more. Had it replaced the saved menu, the checks below
  // would see that.
  await act(() => older.then(() => new Promise((drawn) => setTimeout(drawn))))
  // Built after the save for another member, to show that the structure reaches more than its
  // sender.
  const ofOther = menuOf(tenant.data, 2)
  for (const { order, menuItems } of [latest().data!, ofOther]) {
    expect(order[0]).toBe('section1')
    expect(menuItems.section1).toMatchObject({ value: 'More', children: ['servicesSection'] })
    expect(menuItems.roomsSection?.value).toBe('Our rooms')
  }
  // `edit` sent the sender's favourites along in `parents`; member 2 still has their own.
  expect(ofOther.menuItems[FAVORITES]?.children).toEqual(['l1'])
  expect(ofOther.menuItems.directMessagesSection?.children, 'rooms that the editor does not get').toContain('l104')
  expect(latest().links.menuLinksMap.featured?.value, 'a hidden link').toBe('Featured posts')
})

test('a refused structure changes nothing and is told to its sender', async () => {
  const { latest } = renderHookWithTenant(useEditor, { userId: 2 })
  await expect.poll(() => latest().data).not.toBeNull()
  const { data, updateMenu } = latest()
  await expect(act(() => updateMenu(edit(data!)))).rejects.toThrow('Only super administrators')
  // `toBe` compares identity, so even an equal copy of the menu in its place would fail.
  expect(latest().data).toBe(data)
})

test('over AppSync the structure travels as text in both directions', async () => {
  const tenant = createTenant()
  const { latest, sent } = renderHookWithTenant(useEditor, {
    tenant,
    appSettings: { graphql_settings: { useAppSync: true } },
  })
  await expect.poll(() => latest().data).not.toBeNull()
  // Differs from the menu shown, so that the comparison after the save proves that the answer was
  // parsed and taken over.
  const menu = { ...latest().data!, order: ['calendar'] }
  tenant.reply('UpdateMenuFromEdit', { body: { data: { updateMenuFromEdit: JSON.stringify(menu) } } })
  const { order, parents, extend } = edit(menu)
  await act(() => latest().updateMenu({ order, parents, extend }))
  // `order` stays an array; `parents` and `extend` go out as strings.
  expect(sent.at(-1)).toEqual({
    UpdateMenuFromEdit: { input: { order, parents: JSON.stringify(parents), extend: JSON.stringify(extend) } },
  })
  expect(latest().data).toEqual(menu)
  // Now the reading direction: `refetch` has to resolve to the parsed menu, not to the text.
  tenant.reply('GetMyMenu', { body: { data: { getMyMenu: JSON.stringify(menu) } } })
  expect(await act(() => latest().refetch())).toEqual(menu)
})
