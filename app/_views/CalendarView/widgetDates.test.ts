/*
 * Pins down the translation between the widget's exclusive ends and the inclusive ones used
 * elsewhere, and the two helpers that build on such spans: the months of a page and the days of an
 * event. Dates are made in local time, the way the helpers read them.
 */
import { expect, test } from 'vitest'
import { fromWidgetTimes, isOn, monthsOfPage, toWidgetTimes } from './widgetDates'

/**
 * A day past the end runs over into the next month: `march(32)` is 1 April.
 */
const march = (day: number, hours = 0, ...more: number[]) => new Date(2027, 2, day, hours, ...more)

// Whole days may end at their last millisecond or be named by their midnight; both give the
// midnight after. Hours stay as they are, and an end that is missing or before the start becomes
// undefined.
test.each([
  ['one whole day', { allDay: true, start: march(3), end: march(3, 23, 59, 59, 999) }, march(4)],
  ['whole days to the end of the month', { allDay: true, start: march(3), end: march(31) }, march(32)],
  ['some hours', { allDay: false, start: march(3, 10), end: march(3, 12) }, march(3, 12)],
  ['no end', { allDay: false, start: march(3, 10), end: null }, undefined],
  ['an end before the start', { allDay: true, start: march(3), end: march(2, 23) }, undefined],
])('the widget shows %s', (_, event, end) => {
  expect(toWidgetTimes(event)).toEqual({ allDay: event.allDay, start: event.start, end })
})

// Midnight of the 5th less one millisecond still falls on the 4th.
test('a drag over two days holds these two', () => {
  const { start, end } = fromWidgetTimes({ start: march(3), end: march(5) })
  expect([start.getDate(), end.getDate()]).toEqual([3, 4])
})

// The end of a page is no part of it: one that ends on 1 March at midnight doesn't touch March,
// while one that ends on 3 January does touch January.
test.each([
  [
    'a month with days of its neighbours',
    new Date(2026, 10, 29),
    new Date(2027, 0, 3),
    ['11-2026', '12-2026', '1-2027'],
  ],
  ['a month that fills its weeks', new Date(2027, 1, 1), new Date(2027, 2, 1), ['2-2027']],
  ['a week across two years', new Date(2026, 11, 27), new Date(2027, 0, 3), ['12-2026', '1-2027']],
  ['the last day of a month', march(31), march(32), ['3-2027']],
])('%s touches these months', (_, start, end, months) => {
  expect(monthsOfPage({ start, end })).toEqual(months)
})

test('an event is on the days that it touches', () => {
  // Tries the 2nd to the 5th and keeps the days on which the event takes place.
  const daysOf = (times: { start: Date; end?: Date }) => [2, 3, 4, 5].filter((day) => isOn(march(day), times))
  // An end at midnight doesn't reach into the day that begins then.
  expect(daysOf({ start: march(3), end: march(5) })).toEqual([3, 4])
  expect(daysOf({ start: march(3, 22), end: march(4, 1) })).toEqual([3, 4])
  // Without an end the event counts for the day of its start.
  expect(daysOf({ start: march(4) })).toEqual([4])
})
