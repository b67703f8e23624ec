/*
 * Takes repeated events through publishing, answering, editing and deleting, and watches pages
 * that are already open keep up. In the first test an author, a reader and another member are
 * signed in side by side. What the reader's list shows is compared with what `eventsOf` gets from
 * the server, both as sorted entries of a day and a title. The other two tests put their posts
 * into the tenant directly and then interfere with a single answer to the page, which is held
 * back, refused or cut off.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { drawTitles } from '../feed'
import { drawMember, openAs, openElsewhere } from '../member'
import { holdAnswer } from '../page'
import { expectProblems, test, UNREACHABLE } from '../test'
import { drawWords, readElsewhere, writingOf } from '../writing'

const GET_TOGETHERS = 15
/**
 * As `getDay` counts, with Sunday as 0.
 */
const TUESDAY = 2

const dayOf = (month: Date, day: number) => new Date(month.getFullYear(), month.getMonth(), day)
/**
 * The second Tuesday is one of the days 8 to 14, so the search starts at the 8th. In March 2027
 * that is a Monday: (2 - 1 + 7) % 7 is 1, which gives the 9th. Adding 7 keeps the difference from
 * going below zero when the 8th falls late in the week.
 */
const secondTuesdayOf = (month: Date) => dayOf(month, 8 + ((TUESDAY - dayOf(month, 8).getDay() + 7) % 7))
const asTyped = (day: Date) => day.toLocaleDateString('en-US', { year: 'numeric', month: '2-digit', day: '2-digit' })
/** Such as "2027-03-09 Picnic". */
const entryOf = (day: Date, title: string) => `${day.toLocaleDateString('sv')} ${title}`

/** What the server tells a member of a month. */
async function eventsOf(tenant: Tenant, { id }: { id: number }, month: Date) {
  const query = 'query ($input: EventSearchInput) { events: searchForEvents(input: $input) { text startTimestamp } }'
  // Months count from 0 in a `Date`, and the query takes no leading zero: March 2027 becomes
  // "3-2027".
  const variables = { input: { monthYear: `${month.getMonth() + 1}-${month.getFullYear()}` } }
  // Asks the tenant directly in the name of the member, so what comes back does not depend on the
  // page under test.
  const { data } = (await tenant.execute({ query, variables }, id)) as {
    data: { events: { text: string; startTimestamp: number }[] }
  }
  // Timestamps are in seconds, a `Date` needs milliseconds. Sorting leaves the order of events
  // within a day out of the comparison.
  return data.events.map(({ text, startTimestamp }) => entryOf(new Date(startTimestamp * 1000), text)).sort()
}

/** A calendar as a list, whose events have the titles that `drawTitles` gives. */
const calendarOf = (page: Page, titles: string) => ({
  // Turns by one month only, so the given month must be the neighbour of the one that is shown.
  async turn(button: 'Next' | 'Previous', month: Date) {
    await page.getByRole('button', { name: button, exact: true }).click()
    const name = month.toLocaleDateString('en', { month: 'long', year: 'numeric' })
    await page.getByRole('heading', { name, exact: true }).waitFor()
  },
  async events() {
    // The date is on the heading of a day, but the titles are in the text of its parent, where
    // they run together with everything else.
    const days = await page
      .locator('.calendar-agenda-day')
      .evaluateAll((headings) => headings.map((each) => [each.dataset.date, each.parentElement!.textContent] as const))
    // The full stop marks where a title ends in that text. With the flag `g`, `match` returns all
    // titles of a day instead of the first.
    const title = new RegExp(`${titles}-\\w+\\.`, 'g')
    return days.flatMap(([day, text]) => (text.match(title) ?? []).map((found) => `${day} ${found}`)).sort()
  },
  open: (title: string) => page.locator('.calendar-agenda-event', { hasText: title }).click(),
})

/** When the event of a new post takes place. */
function datesOf(page: Page) {
  const { drawer } = writingOf(page)
  const dialog = page.getByRole('dialog', { name: 'Make recurring' })
  // The box is looked for in the given part, its options in the whole page, where an open list may
  // be placed outside that part.
  const pick = async (field: string, option: string, part = dialog) => {
    await part.getByRole('combobox', { name: field, exact: true }).click()
    await page.getByRole('option', { name: option, exact: true }).click()
  }
  return {
    day: drawer.getByLabel('Event Date').first(),
    async repeatOnSecondTuesdays(count: number) {
      // "Custom" is chosen in the drawer and opens the dialog that all the following choices are
      // made in.
      await pick('Repeat', 'Custom', drawer)
      await pick('Unit', 'month(s)')
      await pick('Week of the month', 'second')
      await pick('Day of the week', 'Tuesday')
      await dialog.getByRole('radio', { name: 'occurrences' }).click()
      await dialog.getByRole('spinbutton', { name: 'Number of occurrences' }).fill(`${count}`)
      await dialog.getByRole('button', { name: 'OK' }).click()
    },
  }
}

test('an event of each second Tuesday comes into open calendars, and one answer is for all that follow', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const { posts, rooms } = tenant.data
  const [author, reader, other] = [40, 41, 42].map((id) => drawMember(tenant, random, { id }))
  const room = rooms.find(({ folders }) => folders.some(({ id }) => id === GET_TOGETHERS))!
  const folder = room.folders.find(({ id }) => id === GET_TOGETHERS)!
  for (const place of [room, folder]) place.name = drawWords(random, 2)
  const titles = drawTitles(tenant, random)
  const title = `${titles}-new.`
  const today = new Date()
  // A month beyond December rolls over into the next year, so this also works in autumn. Each date
  // is the first of its month.
  const [first, second, third] = [1, 2, 3].map((months) => new Date(today.getFullYear(), today.getMonth() + months))
  const events = posts.filter(({ folderId, content }) => folderId === GET_TOGETHERS && content.form.event_datetime)
  const own = events[0]!
  // Gives the event to the member who will delete it later. It is also kept in the first month
  // below, where the reader is sure to see it before that.
  own.userId = other!.id
  for (const { id, content } of events) {
    const month = id === own.id || random() < 0.5 ? first! : second!
    // Noon on a day from 2 to 27, given in seconds. This stays clear of midnight and of both ends
    // of the month, so no event slips into another day or month.
    const start_datetime = dayOf(month, 2 + Math.floor(random() * 26)).getTime() / 1000 + 12 * 3600
    content.form.event_datetime!.value = { start_datetime, end_datetime: start_datetime + 3600 }
  }

  // Both pages open while the reader's calendar is being prepared, and are awaited only where they
  // are needed.
  const writing = openElsewhere(browser, tenant, author!)
  const reading = readElsewhere(browser, tenant, other!, own.id)
  await openAs(page, tenant, reader!, '/calendar')
  await page.getByRole('tab', { name: 'List' }).click()
  const calendar = calendarOf(page, titles)
  // Asks the server once and lets the page catch up with that. The entries are returned so that a
  // caller can also check that a certain one is among them, since two equal lists could both lack
  // it.
  const expectEvents = async (month: Date) => {
    const held = await eventsOf(tenant, reader!, month)
    await expect.poll(calendar.events).toEqual(held)
    return held
  }
  await calendar.turn('Next', first!)
  expect((await expectEvents(first!)).join()).toContain(own.content.title)
  await calendar.turn('Next', second!)
  await expectEvents(second!)

  const authorPage = await writing
  const form = writingOf(authorPage)
  const { day, repeatOnSecondTuesdays } = datesOf(authorPage)
  const tuesday = secondTuesdayOf(first!)
  // Draws from 1 to 27 and moves everything from the Tuesday on by one day. With the Tuesday on
  // the 9th, 8 stays, 9 becomes 10 and 27 becomes 28. The start must differ, or there would be no
  // date to correct.
  const start = dayOf(first!, 1 + Math.floor(random() * 27))
  if (start >= tuesday) start.setDate(start.getDate() + 1) // any day but that one
  await form.begin(room.name, folder.name)
  await form.title.fill(title)
  await day.fill(asTyped(start))
  await repeatOnSecondTuesdays(3)
  await authorPage.getByText('will modify the date of the original event').waitFor()
  // The notice alone must not change the date; only "Confirm" moves it to the Tuesday.
  expect(await day.inputValue()).toBe(asTyped(start))
  await authorPage.getByRole('button', { name: 'Confirm' }).click()
  await expect.poll(() => day.inputValue()).toBe(asTyped(tuesday))
  await form.press('Publish')
  // The three events are counted in the tenant, without drafts, before the reader's page is
  // expected to show them.
  await expect.poll(() => posts.filter(({ content, draft }) => content.title === title && !draft).length).toBe(3)

  const post = await reading
  await post.getByRole('button', { name: 'More', exact: true }).first().click()
  await post.page().getByRole('menuitem', { name: 'Delete post' }).click()
  await post.page().getByRole('dialog').getByRole('button', { name: 'Delete post' }).click()
  await expect.poll(() => own.deleted).toBe(true)
  // The reader's page has not been reloaded since it showed this month. It must now have lost the
  // deleted event and gained the new one.
  await calendar.turn('Previous', first!)
  expect(await expectEvents(first!)).toContain(entryOf(tuesday, title))
  await calendar.turn('Next', second!)
  expect(await expectEvents(second!)).toContain(entryOf(secondTuesdayOf(second!), title))

  const viewer = page.getByRole('dialog', { name: 'Post', exact: true, includeHidden: true }) // by a question
  const answer = (text: string) => viewer.getByRole('button', { name: text, exact: true }).click()
  // The text has to match from start to end, because "Attending" is also contained in "Not
  // Attending".
  const expectAnswer = (text: string) =>
    viewer.locator('[aria-pressed=true]', { hasText: new RegExp(`^${text}$`) }).waitFor()
  const close = async () => {
    await page.keyboard.press('Escape')
    await viewer.waitFor({ state: 'detached' })
  }
  const choices = ['Attending', 'Not Attending'] as const
  // Either answer may come first. The two always differ, so a change that was lost can be seen.
  const [before, after] = random() < 0.5 ? choices : ([choices[1], choices[0]] as const)
  await calendar.turn('Previous', first!)
  await calendar.open(title)
  await answer(before)
  await page.getByRole('button', { name: `Set only this event to "${before}"` }).click()
  await expectAnswer(before)
  const reason = drawWords(random)
  // The first try for all events fails. The former answer must then still be pressed, and the
  // question must stay open, as the same button is clicked again without a new start.
  tenant.reply('setViewerInput', { error: reason, times: 1 })
  await answer(after)
  const forAll = page.getByRole('button', { name: `Set current and all future to "${after}"` })
  await forAll.click()
  await expectProblems(problems, new RegExp(reason))
  await expectAnswer(before)
  await forAll.click()
  await forAll.waitFor({ state: 'detached' })
  await expectAnswer(after)
  await close()
  // The first answer was for one event only, so these two months can show the second answer only
  // if it reached the events that follow.
  for (const month of [second!, third!]) {
    await calendar.turn('Next', month)
    await calendar.open(title)
    await expectAnswer(after)
    await close()
  }
})

test('an event that has become a series can be edited again, though its events were made before its author got the answer', async ({
  page,
  random,
  server: { tenant },
}) => {
  const author = drawMember(tenant, random, { id: 40 })
  // The whole part is the number of today's day in UTC; adding 1.5 leads to noon tomorrow. Day
  // 20000 gives 20001.5 * 86400 = 1728129600 seconds.
  const start_datetime = (Math.floor(Date.now() / 86_400_000) + 1.5) * 86_400 // one that passes midnight can't be repeated
  const title = drawWords(random)
  const { id } = await publishPost(tenant, {
    userId: author.id,
    folderId: GET_TOGETHERS,
    title,
    form: { event_datetime: { start_datetime, end_datetime: start_datetime + 3600, recurring: 'none' } },
  })
  await openAs(page, tenant, author, `/posts/${id}`)
  const post = page.getByRole('article').first()
  const edit = post.getByRole('button', { name: 'Edit', exact: true })
  await edit.click()
  await post.getByRole('combobox', { name: 'Repeat' }).click()
  await page.getByRole('option', { name: 'Daily' }).click()
  // From here on the page does not get the answer to its own publishing, while the server goes on
  // with the work.
  const answer = await holdAnswer(page, 'PublishPost')
  await post.getByRole('button', { name: 'Publish changes', exact: true }).click()
  const leader = tenant.data.posts.find((event) => event.id === id)!
  // The flag is not set before the work begins either. Without this wait, an early answer to
  // `GetPost` would pass for the finished state below.
  await expect.poll(() => leader.isProcessing).toBe(true)
  const news = page.waitForResponse((response) => response.url().endsWith('op=GetPost') && !leader.isProcessing)
  // The finished post has to arrive in full before the held answer is let go, so that the older
  // news comes last.
  await (await news).finished()
  answer()
  await edit.click()
  // The page offers this choice only if it still takes the event for part of a series, so the late
  // answer must not have undone that.
  await page.getByRole('menuitem', { name: 'Only this event' }).click()
  await post.getByRole('textbox', { name: 'Title' }).waitFor()
})

test('a series that is deleted leaves no row behind, and one that the server holds on to keeps all of them', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const author = drawMember(tenant, random, { id: 40 })
  const [title, reason] = [drawWords(random), drawWords(random)]
  const start_datetime = Math.floor(Date.now() / 1000) + 86_400
  const times = { start_datetime, end_datetime: start_datetime + 3600 }
  const form = { event_datetime: { ...times, recurring: 'none' } }
  const { id: postId } = await publishPost(tenant, { userId: author.id, folderId: GET_TOGETHERS, title, form })
  const recurring = { repeat: 'daily', interval: 1, until: null, count: 4 }
  const content = { form: { event_datetime: { name: 'event_datetime', value: { ...times, recurring } } } }
  const caller = { userId: author.id }
  // The post is first published as a single event and then saved again with its repetition,
  // without a page. Its four events may take a moment to appear, hence the poll below.
  tenant.rootValue.publishPost({ input: { postId, content, isRecurringTemplateSaveType: true } }, caller)

  const areMade = () => tenant.data.posts.filter((post) => post.content.title === title).length
  await expect.poll(areMade).toBe(4)

  await openAs(page, tenant, author, '/rooms/4')
  const rows = page.getByRole('tabpanel', { includeHidden: true }).first().getByText(title) // by the question
  await expect.poll(() => rows.count()).toBe(4)
  await rows.first().click()
  await page.getByRole('article').first().getByRole('button', { name: 'More', exact: true }).first().click()
  await page.getByRole('menuitem', { name: 'Delete post' }).click()
  // The first try is refused, after which all four rows must still be there.
  tenant.reply('DeletePost', { error: reason, times: 1 })
  const deleteAll = page.getByRole('dialog').getByRole('button', { name: 'Delete all' })
  await deleteAll.click()
  await page.getByRole('dialog').getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  expect(await rows.count()).toBe(4)
  // On the second try the connection fails. Once it is mended, the rows have to go without another
  // click.
  const mendLine = await breakLine(page, 'DeletePost', false)
  await deleteAll.click()
  await mendLine()
  await expect.poll(() => rows.count()).toBe(0)
  await expectProblems(problems, UNREACHABLE)
})
