import { act, screen } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import {
  useEditRoom,
  useRoom,
  useSetHideRoomPostsFromHomefeed,
  useSetInboundHelpDeskEmail,
  useSetShowRoomPostsInHomefeed,
  useSubscribeToFolder,
  useUnsubscribeFromFolder,
} from './roomsHooksIndex'

/** Ada has subscribed to the second of the two folders. */
const useFolders = () => ({
  room: useRoom({ roomId: 1 }).data,
  subscribe: [
    useSubscribeToFolder({ roomId: '1', folderId: '1' }).subscribeToFolder,
    useSubscribeToFolder({ roomId: 1, folderId: 2 }).subscribeToFolder,
  ] as const,
  leave: useUnsubscribeFromFolder({ roomId: 1, folderId: 2 }).unsubscribeFromFolder,
})

test('a room is subscribed when none of its folders is left out, also where one of two is refused', async () => {
  const { tenant, latest, sent } = renderHookWithTenant(useFolders)
  const shown = () => [latest().room.isSubscribed, ...(latest().room.folders ?? []).map(({ subscribed }) => subscribed)]
  await expect.poll(shown).toEqual([false, false, true])
  await act(() => latest().subscribe[0]())
  await expect.poll(shown).toEqual([true, true, true])
  await act(() => latest().leave())
  await expect.poll(shown).toEqual([false, true, false])

  const refuse = tenant.hold('SubscribeToFolder', { error: 'Not now' })
  let refused: Promise<unknown> | undefined
  act(() => {
    refused = expect(latest().subscribe[1]()).rejects.toThrow('Not now')
  })
  await expect.poll(shown).toEqual([true, true, true])
  await vi.waitFor(() => expect(sent.at(-1)).toEqual({ SubscribeToFolder: { folderId: 2 } }))
  tenant.reply('SubscribeToFolder', {})
  await act(() => latest().subscribe[0]())
  refuse()
  await act(() => refused)
  await expect.poll(shown).toEqual([false, true, false])
})

test('the home feed counts the posts of those rooms that it shows', async () => {
  const { tenant, latest } = renderHookWithTenant(() => ({
    isShown: useRoom({ roomId: 1 }).data.showPostsInHomefeed,
    counted: useUser().data?.homefeedRoomIds?.includes(1),
    ...useSetHideRoomPostsFromHomefeed({ roomId: '1' }),
    ...useSetShowRoomPostsInHomefeed({ roomId: '1' }),
    ...useEditRoom(),
  }))
  const shown = () => [latest().isShown, latest().counted]
  await expect.poll(shown).toEqual([true, true])
  tenant.reply('SetHideRoomPostsFromHomefeed', { error: 'no', times: 1 })
  await act(() => latest().setHideRoomPostsFromHomefeed())
  expect(screen.getByRole('alert').textContent).toContain('Your changes have been reverted')
  await expect.poll(shown).toEqual([true, true])
  await act(() => latest().setHideRoomPostsFromHomefeed())
  await expect.poll(shown).toEqual([false, false])
  await act(() => latest().setShowRoomPostsInHomefeed())
  await expect.poll(shown).toEqual([true, true])
  const options = { hidePostsFromHomefeed: true }
  await act(() => latest().editRoom({ roomId: 1, options, hidePostsFromHomefeedChange: true }))
  await expect.poll(shown).toEqual([false, false])
})

test('a new address for the mails of a folder leaves the others as they are', async () => {
  const tenant = createTenant()
  tenant.data.rooms[3]!.ownerIds = [1]
  const { latest, sent } = renderHookWithTenant(
    () => ({ room: useRoom({ roomId: 4 }).data, ...useSetInboundHelpDeskEmail({ roomId: '4', folderId: '17' }) }),
    { tenant },
  )
  await expect.poll(() => latest().room.id).toBe(4)
  const folders = latest().room.folders!
  await act(() => latest().setInboundEmail(' help@nordlicht.example'))
  expect(sent).toContainEqual({
    SetInboundHelpDeskEmailAddress: { input: { roomId: 4, folderId: 17, email: ' help@nordlicht.example' } },
  })
  const withAddress = (folder: (typeof folders)[0]) => ({
    ...folder,
    typeSpecificProps: { ...folder.typeSpecificProps, inboundEmail: ' help@nordlicht.example' },
  })
  await expect
    .poll(() => latest().room.folders)
    .toEqual(folders.map((each) => (each.id === 17 ? withAddress(each) : each)))
})
