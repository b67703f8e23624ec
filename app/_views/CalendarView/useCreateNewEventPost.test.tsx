/*
 * Follows two attempts to create the same event in room 4. The first gets an error from the room
 * query, which has to show as text without any request for a drawer; the second finds the room and
 * has to ask for a drawer with the post filled in.
 */
import { act, screen } from '@testing-library/react'
import { useMessageBus } from 'kits/message-bus/MessageBus'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useCreateNewEventPost } from './useCreateNewEventPost'

test('a new event begins in its room, or tells why it can’t', async () => {
  const { latest, said, tenant } = renderHookWithTenant(() => ({ ...useCreateNewEventPost(), ...useMessageBus() }))
  // Two different days, which is why a whole-day event is expected below.
  const event = { start: new Date(2027, 2, 13), end: new Date(2027, 2, 14) }
  const create = () => act(() => latest().createNewEvent({ event, roomId: 4 }))
  tenant.reply('GetRoomWithoutMembers', { error: 'No access', times: 1 })
  await create()
  await screen.findByText('No access')
  const requests = () => said.flatMap(({ message }) => message ?? [])
  expect(requests()).toEqual([])

  // The error was set for one reply only, so the same call now gets the room from the tenant's
  // data.
  await create()
  const { id, name, iconUrl } = tenant.data.rooms.find(({ id }) => id === 4)!
  // Matches a part only: fields that aren't listed, such as the timestamps, are left unchecked.
  expect(requests()[0]).toMatchObject({
    type: 'openDrawer',
    params: {
      drawerProps: {
        type: 'Regular',
        preFilledPost: {
          room: { id, name, iconUrl },
          content: { title: 'New Event', form: { event_datetime: { value: { allDayChecked: true } } } },
        },
      },
    },
  })
})
