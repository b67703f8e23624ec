/*
 * Checks how the lists of posts on the home page and in a room keep up with new posts, reading,
 * answers given beside them, failed requests, dropped connections and differing time zones. The
 * tests draw a title prefix with drawTitles, publish through publishPost and look at the page
 * through listOf. Where whole lists matter, the titles shown are compared with feedOf, which is
 * given the same tenant and reader. requestsOfFeed counts what the page has asked for, so a
 * needless reload is noticed as well as a missing one. Positions taken before and after a change
 * tell whether anything moved under the reader.
 */
import type { Route } from 'playwright-core'
import { formOf } from 'tenant/src/data/forms'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { countsOf, drawTitles, feedOf, listOf, makeUnread, requestsOfFeed } from '../feed'
import { openAs, openElsewhere } from '../member'
import { expectProblems, forgiveProblems, test } from '../test'

test('new posts come by themselves, but never under who reads on', async ({ page, random, server: { tenant } }) => {
  const start = drawTitles(tenant, random)
  const [ada] = tenant.data.members
  const { titles, place, row, scrollTo } = listOf(page)
  const asked = () => requestsOfFeed(tenant)
  // The 80th post lies well below the first page, so the reader has to scroll to it. It is made
  // unread before the page opens, so that the first number shown already includes it.
  const old = (await feedOf(tenant, ada!, 80)).at(-1)!
  makeUnread(tenant, old)
  await openAs(page, tenant, ada!)
  await expect.poll(titles).toEqual(await feedOf(tenant, ada!))
  expect(asked()).toBe(1)

  await publishPost(tenant, { title: `${start} first` })
  await publishPost(tenant, { title: `${start} second` })
  await expect.poll(titles).toEqual(await feedOf(tenant, ada!))
  await expect.poll(asked).toBe(3) // at once, and for what came meanwhile

  await scrollTo(90)
  const refresh = page.getByRole('button', { name: 'Refresh list' })
  const unread = async () => Number(await countsOf(page, 'Home').textContent())
  const before = await unread()
  await row(old).click()
  await expect.poll(unread).toBe(before - 1)
  // count() doesn't wait, so it is asked after the unread number has fallen, when the reading has
  // taken effect.
  expect(await refresh.count(), 'nothing is new because something was read').toBe(0)

  // Place and titles are kept together: the third post may bring the Refresh button but change
  // neither.
  const seen = [await place(), await titles()]
  await publishPost(tenant, { title: `${start} third` })
  await refresh.waitFor()
  expect([await place(), await titles()]).toEqual(seen)
  // Two quick presses must lead to a single reload, which the sum of requests at the end confirms.
  await refresh.dblclick()
  await expect.poll(titles).toEqual(await feedOf(tenant, ada!))
  await refresh.waitFor({ state: 'detached' })
  expect(await place()).toBe(0)

  await scrollTo(150)
  expect(await titles()).toEqual(await feedOf(tenant, ada!, 150))
  // Opening took one request and the first two posts two more. Scrolling to 90 took two, the
  // double click one and scrolling to 150 four, which makes ten and fits pages of thirty posts.
  expect(asked(), 'three reloads, two further pages, then four').toBe(1 + 3 + 2 + 4)
})

test('the numbers above the feed fall with what is done beside it, and nothing moves under who reads on', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { posts, members } = tenant.data
  const [ada] = members
  const answers = { [ada!.id]: { response: 'Attending', checkedIn: false } }
  // Ada has answered all events that exist so far, so the one published below is the only one left
  // open and its number starts at 1. This loop must therefore run before the publishing.
  for (const post of posts) if (post.content.form.event_datetime) post.answers = answers
  const start = drawTitles(tenant, random)
  const inTasks = { roomId: 6, folderId: 21, form: { assigned_to: [{ user_id: ada!.id, alias: ada!.alias }] } }
  const start_datetime = Math.floor(Date.now() / 1000) + 86_400
  const added = [
    await publishPost(tenant, { ...inTasks, title: `${start} task` }),
    await publishPost(tenant, { ...inTasks, title: `${start} order` }),
    await publishPost(tenant, { ...inTasks, title: `${start} mistake` }),
    await publishPost(tenant, { folderId: 15, title: `${start} event`, form: { event_datetime: { start_datetime } } }),
  ]
  added[1]!.formId = formOf('work_order').id
  const old = (await feedOf(tenant, ada!, 50)).at(-1)
  // The new posts take over the creation time of the 50th post, so that they stand deep in the
  // list, with rows above them that could shift, and not at its top.
  const { createdTimestamp } = posts.find(({ content }) => content.title === old)!
  for (const post of added) Object.assign(post, { createdTimestamp, lastCommentTimestamp: undefined })

  const { panel, row, scrollTo, titles } = listOf(page)
  await openAs(page, tenant, ada!)
  await scrollTo(60)
  // Rows that the wheel went past get their height now, and not once the browser no longer holds the place.
  await page.addStyleTag({ content: '[data-rows] > * { content-visibility: visible !important }' })
  // All four rows are in view from now on, and no click scrolls: one that meets a number's change would move the list itself.
  await row(`${start} task`).evaluate((last) => last.scrollIntoView({ block: 'end' }))
  const open = (name: string) => row(`${start} ${name}`).click({ scroll: 'none' })
  // Picks the number from lines such as "12 open tasks" and "1 event", giving [12, 1]. A line that
  // isn't shown adds nothing, so a list with one number means that no open event is left.
  const numbers = async () => (await panel.innerText()).match(/^\d+ (?=open task|event)/gm)?.map(Number)
  const [tasks = 0, ...events] = (await numbers()) ?? []
  expect(events).toEqual([1])
  // Taken once, before the steps: they may neither change the titles nor cause a request for the
  // feed.
  const before = [await titles(), requestsOfFeed(tenant)]

  const article = page.getByRole('article')
  const press = (name: string) => article.getByRole('button', { name, exact: true }).first().click()
  // A step holds the post to open, what is done to it and the numbers expected afterwards. The
  // numbers carry over from step to step: with 12 tasks at the start they run 11 and 1, 10 and 1,
  // 10, 9, then 10 and 1, and finally 10.
  const steps: [string, () => Promise<unknown>, ...number[]][] = [
    [
      'task',
      async () => {
        // Three quick changes of status that end in Completed must lower the number by one, not by
        // two.
        for (const name of ['Completed', 'In Progress', 'Completed']) await press(name)
      },
      tasks - 1,
      1,
    ],
    ['order', () => press('Completed'), tasks - 2, 1],
    [
      'event',
      async () => {
        // The answer is pressed while setViewerInput can't get through, and the line is mended
        // afterwards. The event must still leave the count.
        const mend = await breakLine(page, 'setViewerInput', false)
        await press('Attending')
        await mend()
      },
      tasks - 2,
    ],
    [
      'mistake',
      async () => {
        await press('More')
        await page.getByRole('menuitem', { name: 'Archive post' }).click()
        await page.getByRole('dialog').getByRole('button', { name: 'Archive post' }).click()
      },
      tasks - 3,
    ],
    [
      'task',
      async () => {
        // as in Safari, which doesn't hold the place
        await page.addStyleTag({ content: '* { overflow-anchor: none }' })
        // Makes any question to CSS.supports come back false, so code that asks about
        // overflow-anchor finds it lacking. The call at the end lets evaluate return that plain
        // false instead of the CSS object.
        await page.evaluate(() => Object.assign(CSS, { supports: () => false }).supports())
        // Changed in the data without an event being published; the open event counts again after
        // the press on the task.
        added[3]!.answers = {}
        await press('In Progress')
      },
      tasks - 2,
      1,
    ],
    [
      'event',
      async () => {
        added[3]!.answers = answers // by a colleague, which shows once the event is opened again
        for (const name of ['task', 'event']) await open(name)
      },
      tasks - 2,
    ],
  ]
  for (const [name, answer, ...expected] of steps) {
    const place = async () => Math.round((await row(`${start} ${name}`).boundingBox())!.y)
    await open(name)
    await article
      .filter({ hasText: `${start} ${name}` })
      .first()
      .waitFor()
    // Measured once the opened post is there, so that the comparison covers the answer alone and
    // not the opening.
    const seen = await place()
    await answer()
    // The place is compared after the numbers have changed, since a change above the list is what
    // could push the rows.
    await expect.poll(numbers, { message: name }).toEqual(expected)
    expect(await place(), name).toBe(seen)
  }
  // The archived post is among the titles from before, so its row has to stay in the list until it
  // is loaded anew.
  expect([await titles(), requestsOfFeed(tenant)]).toEqual(before)
  // The line broken on purpose in the event step leaves these messages behind.
  forgiveProblems(problems, /ERR_FAILED|Failed to fetch/)
})

test('posts that are published before the feed hears its news show all the same', async ({
  page,
  random,
  server: { tenant },
}) => {
  const start = drawTitles(tenant, random)
  const [ada] = tenant.data.members
  const { titles } = listOf(page)
  const before = requestsOfFeed(tenant)
  // Holds the request for the settings until the feed has been asked for, publishes, and then lets
  // it continue. The post is thus too new to be counted on in the first answer, and it comes
  // before the page has its settings.
  const publishFirst = async (route: Route) => {
    await expect.poll(() => requestsOfFeed(tenant)).toBe(before + 1)
    await publishPost(tenant, { title: `${start} while the frame is on its way` })
    await route.continue()
  }
  await page.route(/op=GetMySettings/, publishFirst, { times: 1 })
  let sockets = 0
  // Has to be set before the page opens, as it applies to sockets created afterwards. The first
  // socket passes straight through. The second, which follows the change of settings, is connected
  // after the post is published, so no message about that post can reach the page through it.
  await page.routeWebSocket(/./, async (socket) => {
    if (++sockets === 2) {
      await page.evaluate(() => new Promise((done) => requestIdleCallback(done))) // what the new client asks is sent
      await publishPost(tenant, { title: `${start} while the settings change` })
    }
    socket.connectToServer()
  })
  await openAs(page, tenant, ada!)
  await expect.poll(titles).toEqual(await feedOf(tenant, ada!))

  // Someone must be listening before the settings change, or the change would go unheard and no
  // second socket would open.
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  tenant.changeSettings({ app_name: start })
  await expect.poll(async () => (await titles())[0]).toContain('while the settings change')
})

test('in a room, too, only a new post is news to who reads on', async ({ page, random, server: { tenant } }) => {
  const start = drawTitles(tenant, random)
  const [ada] = tenant.data.members
  const { row, scrollTo } = listOf(page)
  // The last argument restricts the expected list to room 4, the room opened below.
  const old = (await feedOf(tenant, ada!, 50, 4)).at(-1)!
  makeUnread(tenant, old)
  await openAs(page, tenant, ada!, '/rooms/4')
  await scrollTo(60)
  const unread = async () => Number(await countsOf(page, 'Crew lounge').textContent())
  const before = await unread()
  await row(old).click()
  await expect.poll(unread).toBe(before - 1)
  const refresh = page.getByRole('button', { name: 'Refresh list' })
  // Reading has lowered the number by now, and that alone must not offer a refresh.
  expect(await refresh.count()).toBe(0)
  await publishPost(tenant, { title: `${start} new` })
  await refresh.waitFor()
})

test('the feed comes when it is tried again, and makes up for what was published unseen and unheard', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const start = drawTitles(tenant, random)
  const [ada] = tenant.data.members
  const { titles, panel } = listOf(page)
  const reason = `Closed ${start}`
  // No number of times is given, so requests keep failing until recover() is called; the first
  // retry is meant to fail too.
  const recover = tenant.reply('GetPostList', { error: reason })
  await openAs(page, tenant, ada!)
  await panel.getByText(reason).waitFor()
  await panel.getByRole('button', { name: 'Try again' }).focus()
  const asked = requestsOfFeed(tenant)
  await page.keyboard.press('Enter')
  await expect.poll(() => requestsOfFeed(tenant)).toBe(asked + 1)
  // The button must keep the focus and be idle again, because the next Enter goes to whatever has
  // the focus.
  await panel.locator('button:focus:not([aria-busy])').waitFor()
  await expectProblems(problems, new RegExp(reason))
  recover()
  await page.keyboard.press('Enter')
  await expect.poll(titles).toEqual(await feedOf(tenant, ada!))
  // The error and its button give way to the list, and the focus has to land on the element that
  // holds the first title instead of getting lost.
  await page.locator(':focus', { has: page.getByText(`${start}-`).first() }).waitFor()

  const menu = page.getByRole('navigation', { name: 'Menu' })
  await menu.getByRole('link', { name: 'Harbour news' }).first().click()
  await page.waitForURL('**/rooms/1')
  // Published while the home page is left, so its feed has to make up for it on return.
  await publishPost(tenant, { title: `${start} in another room` })
  await menu.getByRole('link', { name: 'Home' }).click()
  await expect.poll(titles).toEqual(await feedOf(tenant, ada!))

  const listeners = () => tenant.events.count('postPublishedInHomefeed')
  await expect.poll(listeners).toBe(1)
  tenant.dropSockets()
  // The page connects again by itself, so the moment without listeners is short. Polling every
  // millisecond keeps it from slipping by.
  await expect.poll(listeners, { interval: 1 }).toBe(0)
  await publishPost(tenant, { title: `${start} unheard` })
  // Still no listener after the publishing, which proves that the post really went unheard.
  expect(listeners()).toBe(0)
  await expect.poll(titles).toEqual(await feedOf(tenant, ada!))
})

test('whole days are those of who made the event, wherever its readers are', async ({
  browser,
  random,
  server: { tenant },
}) => {
  const start = drawTitles(tenant, random)
  const year = 2027 + Math.floor(random() * 10)
  // Draws winter or summer, with the abbreviation New York uses then, so both offsets from UTC get
  // their turn.
  const [month, zone] = random() < 0.5 ? ['Jan', 'EST'] : ['Jul', 'EDT']
  // Midnight of January 5 in EST is 05:00 UTC, which is 21:00 on the 4th in Los Angeles and 06:00
  // on the 5th in Berlin. A date worked out in the reader's own zone would be a day early in the
  // first.
  const midnight = (day: number) => Date.parse(`${day} ${month} ${year} 00:00 ${zone}`) / 1000
  // With 5, start and end are the same moment and a single day is shown. With 7, the end is the
  // midnight at which the 7th begins, yet that day counts as part of the event.
  for (const last of [5, 7])
    await publishPost(tenant, {
      folderId: 15,
      title: `${start} until ${last}`,
      form: {
        event_datetime: {
          start_datetime: midnight(5),
          end_datetime: midnight(last),
          allDayChecked: true,
          creator_timezone: 'America/New_York',
        },
      },
    })
  const [, , carla, dmitri] = tenant.data.members
  const read = async (timezoneId: string, member: typeof carla) => {
    const page = await openElsewhere(browser, tenant, member!, '/', { timezoneId })
    const { row } = listOf(page)
    await row(`${start} until 5`).getByText(`${month} 5, ${year}`).waitFor()
    await row(`${start} until 7`).getByText(`${month} 5 - 7, ${year}`).waitFor()
    await page.context().close()
  }
  await Promise.all([read('America/Los_Angeles', carla), read('Europe/Berlin', dmitri)])
})
