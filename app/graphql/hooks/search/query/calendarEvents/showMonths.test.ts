/*
 * Checks what `showMonths` makes of events that went in through `takeMonth`: local days, colours
 * by time, plain texts, and colours of folders and rooms that last. `show` holds a single month
 * and takes its clock in seconds, like the timestamps of the events. The test of folder colours
 * calls both functions itself, as it compares two successive states.
 */
import { range } from 'es-toolkit'
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { afterEach, expect, test, vi } from 'vitest'
import { type FoundEvent, noMonths, takeMonth } from './months'
import { showMonths } from './showMonths'

/**
 * Readable words in two places of the theme let an expected value say which branch chose it.
 */
const color = { ...defaultTheme.color, secondary: 'running', primary: 'coming' }
const over = color.neutral[300]
const unix = (date: string) => Date.parse(date) / 1000
/**
 * They share one folder, which keeps folder colours out of the cases about time: those need more
 * than one folder.
 */
const event = (more: Partial<FoundEvent> = {}) =>
  ({ id: 1, folderId: 1, room: { id: 7, name: 'Deck' }, ...more }) as FoundEvent

/** In the calendar of a room, or of all. */
function show(events: FoundEvent[], { now = 0, roomId = 7 }: { now?: number; roomId?: number | null } = {}) {
  // Null stands for all rooms, because an undefined `roomId` would bring the default of 7 back.
  const held = takeMonth(noMonths(roomId ?? undefined), '3-2027', { asked: 1, events })
  return showMonths(held, { color, deleted: [], now: now * 1000 })
}

afterEach(() => void vi.unstubAllEnvs())

test.each(['America/Los_Angeles', 'Europe/Berlin', 'Pacific/Auckland'])(
  'in %s whole days stand where their author has them',
  (zone) => {
    vi.stubEnv('TZ', zone)
    // New York changes its clocks on the first day, the others on other ones
    const times = { startTimestamp: unix('2027-03-14T05:00Z'), endTimestamp: unix('2027-03-15T04:00Z') }
    // The start is midnight in New York at UTC-5, the end the next midnight at UTC-4, just 23
    // hours later. In Los Angeles the start is still 21:00 on the 13th, yet the 14th must be
    // shown.
    const days = event({ ...times, allDay: true, creatorTimezone: 'America/New_York' })
    const [shown, open] = show([days, { ...days, id: 2, endTimestamp: null }]).allEvents
    expect([shown!.start, shown!.end]).toEqual([new Date(2027, 2, 14), new Date(2027, 2, 15, 23, 59, 59, 999)])
    expect([open!.start, open!.end]).toEqual([new Date(2027, 2, 14), null])
  },
)

test.each([
  ['over', { endTimestamp: 200 }, 201, over],
  ['under way', { endTimestamp: 200 }, 200, 'running'],
  ['to come', { endTimestamp: 200 }, 99, 'coming'],
  ['over, without an end', {}, 101, over],
  ['to come, without an end', {}, 99, 'coming'],
  ['on its only day', { allDay: true, endTimestamp: 100 }, 20 * 3600, 'running'],
  ['on its only day, without an end', { allDay: true }, 20 * 3600, 'running'],
])('an event that is %s has its colour', (_, times, now, expected) => {
  vi.stubEnv('TZ', 'UTC')
  // Second 100 lies on 1 January 1970, and 20 * 3600 is 20:00 of that day: long past the
  // timestamp, but before the day ends, so a whole-day event still runs.
  const utc = { startTimestamp: 100, creatorTimezone: 'UTC' }
  expect(show([event({ ...utc, ...times })], { now }).allEvents[0]!.color).toBe(expected)
})

test('stored titles and descriptions are shown as plain text', () => {
  const written = event({ startTimestamp: 100, text: 'R&amp;D', description: 'Bring tea &amp; <cake>' })
  expect(show([written]).allEvents[0]).toMatchObject({ text: 'R&D', description: 'Bring tea & <cake>' })
})

test('folders and rooms keep the colours that they were first given', () => {
  const inFolder = (folderId: number) => event({ id: folderId, folderId, startTimestamp: 100 })
  const first = takeMonth(noMonths(7), '3-2027', { asked: 1, events: [7, 6, 5, 4, 3, 2].map(inFolder) })
  // Sorted in among the others, folder 1 would take the first colour and shift the rest.
  const next = takeMonth(first, '4-2027', { asked: 2, events: [inFolder(1)] })
  const colorsOf = (held: typeof first) =>
    Object.fromEntries(showMonths(held, { color, deleted: [], now: 0 }).allEvents.map(({ id, color }) => [id, color]))
  expect(colorsOf(first)).toMatchObject({ 2: '#a61d8d', 6: '#5583f7', 7: expect.stringMatching(/^#[0-9a-f]{6}$/) })
  expect(colorsOf(next)).toMatchObject(colorsOf(first))

  const backgrounds = color.indexedBackgrounds
  // Higher ids start earlier, so by time room 30 comes last and room 31 last but one, though 31
  // has the second colour.
  const inRoom = (id: number) => event({ id, startTimestamp: 100 - id, room: { id, name: `${id}` } as never })
  const { allEvents, eventRooms } = show(range(30, 30 + backgrounds.length + 1).map(inRoom), { roomId: null })
  expect(eventRooms.map(({ color }) => color)).toEqual([...backgrounds, backgrounds[0]])
  expect(allEvents.at(-2)).toMatchObject({ room: { id: 31 }, color: backgrounds[1] })
})
