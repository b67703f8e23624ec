/*
 * Runs the calendar's hook against a tenant and checks that its list outlasts a repeated search, a
 * failed one and a deletion. Both tests search the current month, where the tenant has events.
 */
import { act, waitFor } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useDeletePost } from '~/graphql/hooks/posts/postsHooksIndex'
import type { CalendarEvent } from './calendarEvents/toCalendarEvent'
import { useSearchForEvents } from './useSearchForEvents'

/**
 * `getMonth` counts from 0, so March 2027 gives "3-2027".
 */
const monthYear = `${new Date().getMonth() + 1}-${new Date().getFullYear()}`

test('a month keeps its events while it is asked for again, and when that fails', async () => {
  const { latest, tenant } = renderHookWithTenant(useSearchForEvents)
  const search = () => latest().searchEvents({ monthYear })
  await act(search)
  const { allEvents, eventRooms } = latest().data
  expect(allEvents.length).toBeGreaterThan(2)
  expect(eventRooms.map(({ id }) => id)).toEqual(expect.arrayContaining(allEvents.map(({ room }) => room.id)))

  tenant.reply('SearchForEvents', { error: 'Try later', times: 1 })
  await act(() => expect(search()).rejects.toThrow('Try later'))
  expect(latest()).toMatchObject({ loading: false, error: { message: 'Try later' } })
  await act(search)
  // The very same array, not just an equal one, although the month was fetched anew.
  expect(latest().data.allEvents).toBe(allEvents)
})

test('an event goes at once when this client deletes it, though the search still finds it', async () => {
  const { latest, tenant } = renderHookWithTenant(() => ({ ...useDeletePost(), ...useSearchForEvents() }))
  const search = () => latest().searchEvents({ monthYear })
  await act(search)
  const { allEvents } = latest().data
  const [{ id: postId }, ...others] = allEvents as [CalendarEvent, ...CalendarEvent[]]
  await act(() => latest().deletePost({ postId }))
  await waitFor(() => expect(latest().data.allEvents).toEqual(others))
  // The server has the event again, like a search that lags behind; only this client's knowledge
  // of the deletion keeps it out.
  tenant.data.posts.find(({ id }) => id === postId)!.deleted = false
  await act(search)
  expect(latest().data.allEvents).toEqual(others)
})
