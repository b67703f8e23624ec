/*
 * Asks a sample tenant for the figures of one room and of the whole organisation, and checks
 * mainly that sections which count the same thing agree. `openTenant` gives each test its own
 * tenant, with `ofRoom` and `ofAll` to send one query each and `compiled` to repeat the latter
 * until the report is ready. Refusals come back as text instead of being thrown, so they are
 * matched like any other answer.
 */
import { sumBy } from 'es-toolkit'
import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'
import { now } from './now'

const [ADA, BEN, CHIARA] = [1, 2, 3]
const total = (values: number[]) => sumBy(values, (each) => each)
const viewsOf = (rows: { views: number }[]) => sumBy(rows, ({ views }) => views)

/** The month so many months from this one, as "2025-05". */
function month(step: number) {
  // `Date.UTC` carries a month outside 0 to 11 into the next or previous year: in January 2025 a
  // step of -1 gives "2024-12". The day defaults to the first, so a 31st can't spill into the
  // following month.
  const today = new Date()
  return new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + step)).toISOString().slice(0, 7)
}

function openTenant() {
  const { tenant, ask } = startTenant()
  const ofRoom = (userId: number, roomId: number, date: string) =>
    ask(userId, 'query ($input: AnalyticsDashboardInput!) { getAnalyticsDashboard(input: $input) }', {
      input: { roomId, date },
    })
  const ofAll = (userId: number, input: object) =>
    ask(
      userId,
      `query ($input: AnalyticsInput!) { getAppAnalytics(input: $input) { status
        activeUsersCount loggedInUsersCount contentCreatorsCount
        activePosts { post { id room { id } } views } activeRooms { room { id } views uniqueViews postCount }
        activePlugins { plugin { value } views } dailyActivity { activeUsers loggedInUsers contentCreators }
        uniqueDesktopCounts { users desktopOnly } uniqueMobileCounts { users mobileOnly } } }`,
      { input },
    )
  // Asks again without a pause while the status is 'running'. A refusal is a text and has no
  // status, so it ends the loop too and is returned.
  async function compiled(userId: number, input: object) {
    let answer: Answer
    do answer = await ofAll(userId, input)
    while (answer.status === 'running')
    return answer
  }
  return { tenant, ask, ofRoom, ofAll, compiled }
}

test('all sections of a room speak of the same views and members', async () => {
  const { tenant, ofRoom } = openTenant()
  const room = tenant.data.rooms.find(({ name }) => name === 'Crew lounge')!
  const figures = await ofRoom(BEN, room.id, month(-1))
  const { pageViews, viewsByBrowser, mapData, userPageViews: bands, userEngagementMethod: groups } = figures
  const views = total(pageViews.overall.values)
  expect(views).toBeGreaterThan(0)
  expect(sumBy(viewsByBrowser.overall as { y: number }[], ({ y }) => y)).toBe(views)
  expect(sumBy(mapData as { deviations: number }[], ({ deviations }) => deviations)).toBe(views)
  // A reader listed in two bands would be summed twice, so the equal totals show that the bands
  // don't overlap.
  const readers = [...bands.top.users, ...bands.middle.users, ...bands.low.users]
  expect(viewsOf(readers)).toBe(views)
  // Also fixes the order: top readers first, then middle, then low.
  expect(groups.appEmail).toEqual(readers)
  expect(viewsOf(figures.mostViewedPosts)).toBeLessThanOrEqual(views)
  // Disabled members are left out of the count, and each of the others must be in one of the three
  // groups.
  const present = tenant.data.members.filter(({ id, disabled }) => room.memberIds.includes(id) && !disabled)
  expect([...groups.appEmail, ...groups.email, ...groups.notEngaged]).toHaveLength(present.length)
  // The figures contain data of members, which must not bring their passwords along.
  expect(JSON.stringify(figures)).not.toContain('"password"')
  // and the same ones when somebody asks again, whatever was written meanwhile
  tenant.data.posts.push({ ...tenant.data.posts.find(({ roomId }) => roomId === room.id)!, createdTimestamp: now() })
  // The added post is dated now, outside the month asked for. Equal page views also show that they
  // aren't drawn anew for each request.
  expect((await ofRoom(BEN, room.id, month(-1))).pageViews).toEqual(pageViews)
})

test('a month without use is empty, and figures are for the room', async () => {
  const { ofRoom } = openTenant()
  // `toMatchObject` ignores keys that aren't named here, but an array must match in full, so each
  // `[]` demands an empty list.
  const empty = {
    postsCount: 0,
    commentsCount: 0,
    pageViews: { overall: { categories: [], values: [] } },
    viewsByBrowser: { unique: [] },
    mostViewedPosts: [],
    mapData: [],
    userPageViews: { top: { users: [] } },
    userEngagementMethod: { appEmail: [], email: [], notEngaged: [] },
  }
  // One month ahead and five years back; the second argument of `expect` names the month when it
  // fails.
  for (const step of [1, -60]) expect(await ofRoom(BEN, 4, month(step)), month(step)).toMatchObject(empty)
  // A month without its leading zero, a thirteenth month and no month at all get the same refusal.
  for (const date of ['2025-1', '2025-13', '']) expect(await ofRoom(BEN, 4, date)).toMatch(/is no month/)
  expect(await ofRoom(BEN, 2, month(-1))).toMatch(/^Only members/)
  expect(await ofRoom(ADA, 2, month(-1))).toHaveProperty('pageViews')
})

test('a report on the organisation is compiled at first, for each period anew, and for administrators alone', async () => {
  const { ask, ofAll } = openTenant()
  // The answers are awaited one after the other, and the order matters: two requests by Chiara
  // find the report running, and the third, by Ada, finds it available. Progress is thus shared by
  // those who ask for it.
  const statuses = async (type: string) => {
    const answers = [await ofAll(CHIARA, { type }), await ofAll(CHIARA, { type }), await ofAll(ADA, { type })]
    return answers.map(({ status }) => status)
  }
  expect(await statuses('week')).toEqual(['running', 'running', 'available'])
  // Starts at 'running' again although the week is ready: progress is kept for each period.
  expect(await statuses('month')).toEqual(['running', 'running', 'available'])
  expect(await ofAll(BEN, { type: 'week' })).toMatch(/^Only administrators/)
  const order = '{ getEngagementAnalyticsDashboardReport(input: { reportType: week, email: "a@b" }) }'
  expect([await ask(BEN, order), await ask(CHIARA, order)]).toEqual([expect.stringMatching(/^Only/), true])
})

test('its counts agree with each other and with those of the days', async () => {
  const { compiled } = openTenant()
  // The dates span two days, yet 30 come back: with the type 'month' they are ignored.
  const figures = await compiled(ADA, { type: 'month', fromDate: '2020-01-01', toDate: '2020-01-02' })
  const { activeUsersCount, dailyActivity, uniqueDesktopCounts: desktop, uniqueMobileCounts: mobile } = figures
  expect(dailyActivity.activeUsers.categories).toHaveLength(30)
  const { activeUsers, loggedInUsers, contentCreators } = dailyActivity
  // For each day, those who wrote something are among the active, and the active among those who
  // logged in.
  for (const [day, active] of activeUsers.values.entries()) {
    expect(active).toBeLessThanOrEqual(loggedInUsers.values[day])
    expect(active).toBeGreaterThanOrEqual(contentCreators.values[day])
  }
  // Somebody active on several days counts once in the total, so it may be less than the sum of
  // the days but never less than the busiest one.
  expect(activeUsersCount).toBeGreaterThanOrEqual(Math.max(...activeUsers.values))
  expect(desktop.desktopOnly + mobile.users).toBe(activeUsersCount)
  expect(mobile.mobileOnly + desktop.users).toBe(activeUsersCount)
  const week = await compiled(ADA, { type: 'week' })
  expect(week.activeRooms[0].views).toBeLessThan(figures.activeRooms[0].views)
})

test('a range has a first and a last day; one without use is empty', async () => {
  const { ofAll, compiled } = openTenant()
  const empty = { activeUsersCount: 0, loggedInUsersCount: 0, activePosts: [], activeRooms: [], activePlugins: [] }
  // Both ends belong to the range, and 2020 is a leap year: three days, each with a zero instead
  // of being left out.
  const activeUsers = { categories: ['Feb 28', 'Feb 29', 'Mar 1'], values: [0, 0, 0] }
  const range = (fromDate?: string, toDate?: string) => ({ type: 'date', fromDate, toDate })
  expect(await compiled(ADA, range('2020-02-28', '2020-03-01'))).toMatchObject({
    ...empty,
    dailyActivity: { activeUsers },
  })
  // No days, a missing end, an end before the start and an unreadable start are refused at once,
  // before anything is compiled.
  for (const wrong of [range(), range('2020-02-28'), range('2020-03-01', '2020-02-28'), range('?', '2020-02-28')])
    expect(await ofAll(ADA, wrong)).toMatch(/first day/)
})
