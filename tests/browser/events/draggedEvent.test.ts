/*
 * Makes an event by dragging over two cells of a room's calendar and follows its dates through the
 * form, the owner's calendar, the calendar file and the page of a reader in another time zone. The
 * days are compared as plain dates everywhere, so a shift between Berlin and Los Angeles would
 * show up as a wrong day.
 */
import dayjs from 'dayjs'
import { expect } from 'vitest'
import { drawMember, openAs, openElsewhere } from '../member'
import { travelWith } from '../page'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'
import { calendarOf, clearCalendars } from './calendar'

test('two days that the owner of a room drags over in its calendar become an event on these days for everybody', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  clearCalendars(tenant)
  const title = drawWords(random)
  const [owner, reader] = [9, 10].map((id) => drawMember(tenant, random, { id }))
  const room = tenant.data.rooms.find(({ id }) => id === 16)!
  // The drawn owner becomes the only one, so the reader is none and must not be offered the switch
  // at the end.
  Object.assign(room, { name: drawWords(random, 2), ownerIds: [owner!.id] })
  // The first day is from 1 to 27 and the second at most the 28th, so both fall in the same month,
  // even in February.
  const first = dayjs()
    .add(1, 'month')
    .date(1 + Math.floor(27 * random()))
  const days = [first, first.add(1, 'day')] as const
  const named = days.map((day) => day.format('YYYY-MM-DD'))
  const address = `/rooms/${room.id}?page=events`

  await page.setViewportSize({ width: 1280, height: 1000 }) // all weeks are in view, and below their events is room to drag
  const travelTo = await travelWith(page)
  await travelTo('Europe/Berlin')
  await openAs(page, tenant, owner!, address)
  const { cell, turnTo, daysOf } = calendarOf(page)
  await turnTo(first)
  await page.getByRole('switch', { name: 'Enable event creation on drag' }).check()
  const place = { x: 30, y: 80 }
  await cell(days[0]).dragTo(cell(days[1]), { sourcePosition: place, targetPosition: place })
  await page.getByRole('dialog').getByRole('button', { name: 'Yes, create new event', exact: true }).click()

  const { field, press, expectClosed, ...written } = writingOf(page)
  await written.title.fill(title)
  const dates = [field('Event Date (Europe/Berlin)'), field('to')].map((each) => each.inputValue())
  expect(await Promise.all(dates)).toEqual(days.map((day) => day.format('MM/DD/YYYY')))
  await press('Publish')
  await expectClosed()
  await page.goBack()
  // Going back may show another month than the one that was left. If it is the right one already,
  // this does nothing.
  await turnTo(first)
  await expect.poll(() => daysOf(title)).toEqual(named)

  // Requests of the page share its cookies, so the file is fetched as the owner.
  const file = await (await page.request.get(`/loops/${room.id}/calendars.ics`)).text()
  const entry = file.split('BEGIN:VEVENT').find((each) => each.includes(title))
  expect(entry).toContain(`DTSTART;VALUE=DATE:${first.format('YYYYMMDD')}`)
  // The end of a whole-day event is exclusive: one on March 27 and 28 ends on the 29th.
  expect(entry).toContain(`DTEND;VALUE=DATE:${first.add(2, 'day').format('YYYYMMDD')}`) // the day after

  const further = await openElsewhere(browser, tenant, reader!, address, { timezoneId: 'America/Los_Angeles' })
  const calendar = calendarOf(further)
  await calendar.turnTo(first)
  await expect.poll(() => calendar.daysOf(title)).toEqual(named)
  // `count` does not wait, so it has to come after the event has been seen, when the calendar is
  // surely there.
  expect(await further.getByRole('switch', { name: /drag/ }).count()).toBe(0)
})
