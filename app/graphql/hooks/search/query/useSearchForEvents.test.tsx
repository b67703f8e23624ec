import { gql } from '@apollo/client'
import { act, waitFor } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useSearchForEvents } from './useSearchForEvents'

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
  expect(latest().data.allEvents).toBe(allEvents)
})

test('an event goes at once when this client deletes it, whatever the search still finds', async () => {
  const { latest, client } = renderHookWithTenant(useSearchForEvents)
  const search = () => latest().searchEvents({ monthYear })
  await act(search)
  const { allEvents } = latest().data
  const data = { __typename: 'Post', id: allEvents[0]!.id, deleted: true }
  act(() => void client.writeFragment({ fragment: gql`fragment gone on Post { id deleted }`, data }))
  await waitFor(() => expect(latest().data.allEvents).toEqual(allEvents.slice(1)))
  await act(search)
  expect(latest().data.allEvents).toEqual(allEvents.slice(1))
})
