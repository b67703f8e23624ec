/*
 * Checks that an event without an hour keeps its date in all time zones involved. It is written in
 * New York, read and answered in Los Angeles and Berlin, and then changed by its author from Los
 * Angeles. The date is compared in the post, in the list and in the calendar, before the change
 * for the two readers and after it for all three pages.
 */
import dayjs from 'dayjs'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { listOf } from '../feed'
import { drawMember, openAs, openElsewhere } from '../member'
import { travelWith } from '../page'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'
import { calendarOf, clearCalendars } from './calendar'

test('an event of a whole day stands on that day wherever its readers are, and wherever its author changes it', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const title = drawWords(random)
  const room = tenant.data.rooms.find(({ id }) => id === 4)!
  room.name = drawWords(random, 2)
  clearCalendars(tenant)
  const [author, west, east] = [2, 7, 8].map((id) => drawMember(tenant, random, { id }))
  // sign-up ends a day before, and the last hours of this month may have begun
  const day = dayjs()
    .add(1, 'month')
    .date(3 + Math.floor(26 * random()))

  const travelTo = await travelWith(page)
  await travelTo('America/New_York')
  await openAs(page, tenant, author!)
  const { drawer, begin, press, field, expectClosed, ...written } = writingOf(page)
  await begin(room.name, 'Get-togethers')
  await written.title.fill(title)
  await drawer.getByRole('checkbox', { name: 'All Day Event' }).check()
  await field('Event Date (America/New_York)').fill(day.format('MM/DD/YYYY'))
  await drawer.getByRole('checkbox', { name: 'Close sign-up at a set time' }).check()
  await press('Publish')
  await expectClosed()
  // The newest post with the drawn title is the one just published; later checks read its answers
  // and form from this same object.
  const post = tenant.data.posts.findLast(({ content }) => content.title === title)!

  const address = `/rooms/${room.id}/posts/${post.id}`
  const article = (page: Page) => page.getByRole('article').first()
  const button = (page: Page, name: string) => article(page).getByRole('button', { name, exact: true })
  // Has to start on the page of the post, and ends in the calendar, so a page needs to go back to
  // the address before it can be checked again.
  const expectDay = async (page: Page) => {
    await article(page).getByText(day.format('dddd MMMM DD, YYYY'), { exact: true }).waitFor()
    await listOf(page).row(title).getByText(day.format('ddd MMM D, YYYY'), { exact: true }).waitFor()
    await page.getByRole('navigation', { name: 'Menu' }).getByRole('link', { name: 'Calendar' }).click()
    const { turnTo, daysOf } = calendarOf(page)
    await turnTo(day)
    await expect.poll(() => daysOf(title)).toEqual([day.format('YYYY-MM-DD')])
  }
  const readers = await Promise.all(
    [[west!, 'America/Los_Angeles'] as const, [east!, 'Europe/Berlin'] as const].map(async ([member, timezoneId]) => {
      const page = await openElsewhere(browser, tenant, member, address, { timezoneId })
      await button(page, 'Attending').click()
      // The click returns before the server has the answer, hence the poll.
      await expect.poll(() => post.answers?.[member.id]).toMatchObject({ response: 'Attending' })
      await expectDay(page)
      return page
    }),
  )

  await travelTo('America/Los_Angeles')
  await button(page, 'Edit').click()
  const date = article(page).getByRole('textbox', { name: 'Event Date (America/Los_Angeles)' })
  // Midnight in New York is 21:00 of the day before in Los Angeles, so a date kept as a moment
  // would show one day too early here.
  await expect.poll(() => date.inputValue()).toBe(day.format('MM/DD/YYYY'))
  await article(page).getByRole('combobox', { name: 'Reminder alert' }).click()
  await page.getByRole('option', { name: '1 day before event' }).click()
  await button(page, 'Publish changes').click()
  await button(page, 'Edit').waitFor()
  // One day is 24 * 60 = 1440 minutes.
  expect(post.content.form.event_datetime!.value).toMatchObject({ reminders: [1440] })
  // The readers were left in their calendars; loading the post again also brings them what the
  // author has changed.
  for (const reader of readers) await reader.goto(address)
  await Promise.all([page, ...readers].map(expectDay))
})
