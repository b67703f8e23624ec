import { expect, test } from 'vitest'
import { getDefaultView } from './useCalendarDefaultViewPlugin'

test.each([
  // the calendar of all rooms, of room 8, of room 9
  [undefined, 'month', 'month', 'month'],
  [{ location: 'all', viewType: 'week' }, 'week', 'week', 'week'],
  [{ location: 'main', viewType: 'week' }, 'week', 'month', 'month'],
  [{ location: 'room', viewType: 'day', roomId: '8' }, 'month', 'day', 'month'],
  [{ location: 'room', viewType: 'list' }, 'month', 'month', 'month'],
  [{ viewType: 'list', roomId: '8' }, 'month', 'month', 'month'],
  [{ location: 'all' }, 'month', 'month', 'month'],
] as const)('with %j the calendars open by %s, %s and %s', (options, ...expected) => {
  expect([undefined, 8, 9].map((roomId) => getDefaultView(options, roomId))).toEqual(expected)
})
