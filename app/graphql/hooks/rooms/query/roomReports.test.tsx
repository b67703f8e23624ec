/*
 * Runs the two report hooks in one component against a test tenant, and checks their answers, the
 * requests sent and a refusal.
 */
import { act } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useProfileReport } from './useProfileReport'
import { useRoomUsersCSV } from './useRoomUsersCSV'

/**
 * Each render replaces this, so the tests have to read `screen.data` afresh after a call.
 */
let screen = {} as ReturnType<typeof useProfileReport> & Pick<ReturnType<typeof useRoomUsersCSV>, 'getRoomUsersCSV'>
function Screen() {
  const { getRoomUsersCSV } = useRoomUsersCSV()
  screen = { ...useProfileReport(), getRoomUsersCSV }
  return null
}

test('reports come as lists and addresses, made anew each time', async () => {
  const { tenant, sent } = renderWithTenant(<Screen />)
  expect(screen.data).toEqual([])
  // A string id and a number have to lead to the same request.
  for (const userId of ['3', 3]) {
    const { getProfileReport } = await act(() => screen.getProfileReport({ userId }))
    expect(getProfileReport?.sharedRooms).toContainEqual({ loop_id: 2, name: 'Safety first' })
    expect(screen.data).toBe(getProfileReport)
  }
  const files = [await act(() => screen.getRoomUsersCSV({ roomId: '2' })), await screen.getRoomUsersCSV({ roomId: 2 })]
  expect(files.map((file) => file.getRoomUsersCSV)).toEqual(Array(2).fill(expect.stringMatching(/\.csv$/)))
  const [report, file] = [{ GetProfileReport: { userId: 3 } }, { GetRoomUsersCSV: { roomId: 2 } }]
  // Each question was asked twice and went out twice: a repeated report doesn't come from the
  // cache.
  expect(sent).toEqual([report, report, file, file])

  tenant.reply('GetProfileReport', { error: 'Refused' })
  await expect(act(() => screen.getProfileReport({ userId: 4 }))).rejects.toThrow('Refused')
})
