/*
 * Uploads and resets a room's pictures through the hooks, against a simulated tenant, and compares
 * what the room and its menu entry show afterwards. Every test starts from openRoom, which gives
 * the first room a designed icon and waits until both places carry it. Uploads are answered by the
 * spied `fetch`, while the GraphQL operations are collected in `sent`, so a test can steer the one
 * and count the other. The tenant's data is plain and shared: changing `room` changes what later
 * reads find.
 */
import { act } from '@testing-library/react'
import { menuOf } from 'tenant/src/resolvers/menu/menuOf'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { useMenu } from '~/graphql/hooks/menu'
import { useResetRoomIcon, useRoom, useUploadRoomBannerImage, useUploadRoomIconImage } from './roomsHooksIndex'

function usePictures() {
  const { data: menu, refetch: readMenuAgain } = useMenu()
  return {
    room: useRoom({ roomId: 1 }).data,
    link: menu?.menuItems.l1,
    readMenuAgain,
    icon: useUploadRoomIconImage(),
    banner: useUploadRoomBannerImage(),
    ...useResetRoomIcon({ roomId: '1' }),
  }
}
const designed = {
  name: 'faShip',
  type: 'solid',
  color: '#fff',
  secondaryColor: null,
  backgroundColor: null,
  spin: null,
}
const photo = new File(['a photo'], 'photo.png')

async function openRoom() {
  const tenant = createTenant()
  const room = Object.assign(tenant.data.rooms[0]!, { svgIcon: designed })
  const fetch = vi.spyOn(globalThis, 'fetch')
  const setting = renderHookWithTenant(usePictures, { tenant })
  // The chain yields the name only once the menu's link has an icon too, so no test starts with
  // half of the data.
  await expect.poll(() => setting.latest().link?.svgIcon && setting.latest().room.svgIcon?.name).toBe('faShip')
  return { ...setting, tenant, room, fetch }
}

test.each([
  ['a refusal', () => Response.json({ error: 'Too big' }, { status: 413 })],
  ['an answer without the address', () => Response.json({})],
])('%s brings a designed icon back, and is told until the next try', async (_, answer) => {
  const { tenant, latest, sent, fetch, room } = await openRoom()
  fetch.mockImplementation(async () => answer())
  // Marks where the reads of the opening end; the slice below then holds just what the failed
  // upload has sent.
  const before = sent.length
  await act(() => expect(latest().icon.upload('1', photo)).rejects.toThrow())
  expect(latest().icon).toMatchObject({ loading: false, error: true })
  // The cached icon carries `__typename`, which `designed` lacks, and toEqual would fail on it.
  const { __typename, ...icon } = latest().room.svgIcon!
  expect(icon).toEqual(designed)
  expect(latest().link?.svgIcon).toMatchObject(designed)
  expect(sent.slice(before)).toEqual([
    { ResetRoomIcon: { roomId: 1 } },
    { SetSvgRoomIcon: { roomId: 1, svgIcon: designed } },
  ])

  // The tenant's room changes in the same step as the answer is given, so whatever is read after
  // the upload finds the stored picture.
  fetch.mockImplementation(async () => {
    Object.assign(room, { iconUrl: '/cdn/photo.png', svgIcon: null })
    return Response.json({ roomIcon: '/cdn/photo.png' })
  })
  await act(() => latest().icon.upload(1, photo))
  expect(latest().icon).toMatchObject({ loading: false, error: false })
  await expect.poll(() => latest().room).toMatchObject({ iconUrl: '/cdn/photo.png', svgIcon: null })
  expect(latest().link).toMatchObject({ iconUrl: '/cdn/photo.png' })
  // The link drops the property altogether, whereas the room holds null for it.
  expect(latest().link).not.toHaveProperty('svgIcon')
  const [address, { body } = {}] = fetch.mock.calls.at(-1)!
  expect(`${address}`).toMatch(/\/loops\/1\.json$/)
  expect(((body as FormData).get('loop_icon') as File).name).toBe('photo.png')
  await act(() => latest().resetRoomIcon())
  await expect.poll(() => latest().link?.iconUrl).toBe(tenant.data.appSettings.app_icon_url)
})

test('a banner shows once it is stored, and the icon stays', async () => {
  const { latest, fetch } = await openRoom()
  const { room } = latest()
  // The first answer is a success without an address and has to count as a failure; the second one
  // names the picture.
  fetch.mockResolvedValueOnce(Response.json({})).mockResolvedValueOnce(Response.json({ roomBanner: '/cdn/sea.jpg' }))
  await act(() => expect(latest().banner.upload(1, photo)).rejects.toThrow())
  expect(latest().banner.error).toBe(true)
  // Compares identity: a failed banner must not even replace the room object with an equal one.
  expect(latest().room).toBe(room)
  await act(() => latest().banner.upload(1, photo))
  await expect.poll(() => latest().room).toEqual({ ...room, bannerIconUrl: '/cdn/sea.jpg' })
  expect(latest().banner.error).toBe(false)
})

test('a menu that was on its way when the icon changed is asked for again', async () => {
  const { tenant, latest, sent } = await openRoom()
  // Built before the reset, so this menu still has the designed icon when it is delivered after
  // it.
  const body = { data: { getMyMenu: menuOf(tenant.data, 1) } }
  const deliver = tenant.hold('GetMyMenu', { body })
  const before = sent.length
  const menu = latest().readMenuAgain()
  // The menu's request has to be out before the icon is reset, or its answer would not be
  // outdated.
  await expect.poll(() => sent.length).toBe(before + 1)
  await act(() => latest().resetRoomIcon())
  deliver()
  await act(() => menu)
  await expect.poll(() => latest().link).not.toHaveProperty('svgIcon')
})
