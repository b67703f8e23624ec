/*
 * Follows a weekly series through three changes made from a browser in Berlin, though it was
 * written in Los Angeles. The author publishes it in the evening there, then the colleague changes
 * its reminder, its title and at last its hour. After each change the posts on the server are
 * compared with the expected days and hour in Los Angeles, and a third member's page is loaded
 * anew to compare what is read there. The dates are drawn so that the clocks go forward in the
 * middle of the series.
 */
import dayjs from 'dayjs'
import { Temporal } from 'temporal-polyfill'
import { timesOf } from 'tenant/src/data/eventTimes'
import { expect } from 'vitest'
import { listOf } from '../feed'
import { drawMember, openAs, openElsewhere } from '../member'
import { travelWith } from '../page'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

const HOME = 'America/Los_Angeles'
const ABROAD = 'Europe/Berlin'
const EVENTS = 5

/** The first day of summer time there that still lies so far ahead that a series can begin before it. */
function nextSummer() {
  const soon = Temporal.Now.zonedDateTimeISO(HOME).startOfDay().add({ weeks: 3 })
  let day = soon
  // The day on which clocks go forward has 23 hours, which finds it without a table of dates. The
  // search starts three weeks ahead, and the series begins at most 13 days before the day found,
  // so its first event is at least eight days away.
  while (day.hoursInDay !== 23) day = day.add({ days: 1 })
  return day.toPlainDate()
}

test('a weekly event in Los Angeles that a colleague in Berlin changes stays on its days, also when summer begins', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const [author, colleague, reader] = [2, 7, 8].map((id) => drawMember(tenant, random, { id }))
  const room = tenant.data.rooms.find(({ id }) => id === 4)!
  Object.assign(room, { name: drawWords(random, 2), ownerIds: [author!.id, colleague!.id] })
  const [title, nextTitle] = [drawWords(random), drawWords(random)]
  // in the evening, when it is the next day in Berlin
  const first = nextSummer().subtract({ days: 8 + Math.floor(random() * 6) })
  // The first hour is 17 to 19 and the changed one 21 or 22, so the last change always moves the
  // events. At 17:00 in Los Angeles it is already 02:00 of the next day in Berlin.
  const [evening, later] = [17 + Math.floor(random() * 3), 21 + Math.floor(random() * 2)]
  // The first event lies 8 to 13 days before the change of clocks, so two events fall before it
  // and three after. With 8 they stand at -8, -1, 6, 13 and 20 days from it.
  const days = Array.from({ length: EVENTS }, (_, weeks) => first.add({ weeks }))
  const asTyped = (date: Temporal.PlainDate) =>
    date.toLocaleString('en-US', { year: 'numeric', month: '2-digit', day: '2-digit' })
  const weekday = first.toLocaleString('en-US', { weekday: 'long' })

  // Deleted posts and drafts are left out, so what is counted is the series as it now stands under
  // that title.
  const events = (title: string) =>
    tenant.data.posts.filter(({ content, deleted, draft }) => content.title === title && !deleted && !draft)
  /** What the server has, by the clocks in Los Angeles. */
  const expectEvents = (title: string, hour: number) =>
    expect
      .poll(() =>
        events(title)
          .map((post) => Temporal.Instant.fromEpochMilliseconds(timesOf(post)!.start_datetime * 1000))
          .map((start) => `${start.toZonedDateTimeISO(HOME).toPlainDateTime()}`)
          .sort(),
      )
      .toEqual(days.map((day) => `${day}T${hour}:00:00`))

  // The time zone is set before the page is opened, so the form is in Los Angeles time from the
  // start.
  const travelTo = await travelWith(page)
  await travelTo(HOME)
  await openAs(page, tenant, author!)
  const { drawer, begin, press, expectClosed, ...written } = writingOf(page)
  await begin(room.name, 'Get-togethers')
  await written.title.fill(title)
  await drawer.getByRole('textbox', { name: `Event Date (${HOME})`, exact: true }).fill(asTyped(first))
  await drawer.getByLabel(`Event Date (${HOME}) time`).fill(`${evening}:00`)
  await drawer.getByRole('combobox', { name: 'Repeat' }).click()
  await page.getByRole('option', { name: `Weekly on ${weekday}` }).click()
  await drawer.getByRole('radio', { name: 'occurrences' }).click()
  await drawer.getByRole('spinbutton', { name: 'Number of occurrences' }).fill(`${EVENTS}`)
  await press('Publish')
  await expectClosed()
  await expectEvents(title, evening)

  // The post whose id is also the id of the series is the one that both other browsers open.
  const { id } = events(title).find((post) => post.id === post.series)!
  const address = `/rooms/${room.id}/posts/${id}`
  const abroad = await openElsewhere(browser, tenant, colleague!, address, { timezoneId: ABROAD })
  const there = await openElsewhere(browser, tenant, reader!, address, { timezoneId: HOME })
  const article = abroad.getByRole('article').first()
  /** Changes the whole series. */
  const change = async (edit: () => Promise<void>) => {
    await article.getByRole('button', { name: 'Edit', exact: true }).click()
    await abroad.getByRole('menuitem', { name: 'All' }).click()
    await abroad.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click()
    // The text box shows that the post has turned into a form; until then there is nothing to
    // edit.
    await article.getByRole('textbox', { name: 'Title' }).waitFor()
    await edit()
    await article.getByRole('button', { name: 'Publish changes', exact: true }).click()
    await article.getByRole('button', { name: 'Edit', exact: true }).waitFor()
    // The Edit button can be back while posts are still marked as being processed, so the checks
    // that follow wait for the server to finish with them.
    await expect.poll(() => tenant.data.posts.some(({ isProcessing }) => isProcessing)).toBe(false)
  }
  /** What the third member reads: the rule, and beside it the events of the room. */
  const expectRead = async (title: string, hour: number) => {
    await there.goto(address)
    const rule = `Repeats weekly on ${weekday}; Run until it reaches ${EVENTS} occurrences;`
    await there.getByRole('article').first().getByText(rule, { exact: true }).waitFor()
    const rows = listOf(there).row(title)
    // The text is read and written without a zone, so dayjs only formats it: an hour of 21 becomes
    // 9:00 PM, which is what a reader in Los Angeles should see.
    for (const day of days) await rows.getByText(dayjs(`${day}T${hour}:00`).format('ddd MMM D, YYYY h:mm A')).waitFor()
    expect(await rows.count()).toBe(EVENTS)
  }

  await article.getByText(`weekly on ${weekday}; Run until it reaches ${EVENTS} occurrences; (${HOME})`).waitFor()
  // This change touches nothing but the reminder. The weekday must still be that of Los Angeles,
  // since in Berlin these events fall on the day after.
  await change(async () => {
    await article
      .getByRole('combobox', { name: `Repeat (${HOME})` })
      .getByText(`Weekly on ${weekday}`)
      .waitFor()
    await article.getByRole('combobox', { name: 'Reminder alert' }).click()
    await abroad.getByRole('option', { name: '1 hour before event' }).click()
  })
  await expectEvents(title, evening)
  // The reminder is kept in minutes, and the zone of the series stays that of its author although
  // somebody in Berlin has saved it.
  for (const post of events(title)) expect(timesOf(post)).toMatchObject({ reminders: [60], creator_timezone: HOME })
  await expectRead(title, evening)
  await change(() => article.getByRole('textbox', { name: 'Title' }).fill(nextTitle))
  await expectEvents(nextTitle, evening)
  await expectRead(nextTitle, evening)
  await change(async () => {
    // The form abroad takes the hour by Berlin's clocks. The first event is before summer time,
    // nine hours apart, so 21:00 is typed as 06:00; toPlainTime gives 06:00:00, and the seconds
    // are cut off.
    const hour = days[0]!.toZonedDateTime({ timeZone: HOME, plainTime: { hour: later } }).withTimeZone(ABROAD)
    await article.getByLabel(`Event Date (${ABROAD}) time`).fill(`${hour.toPlainTime()}`.slice(0, 5))
  })
  await expectEvents(nextTitle, later)
  await expectRead(nextTitle, later)
})
