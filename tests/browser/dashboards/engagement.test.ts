/*
 * Replaces the server's resolver for app analytics and checks what the report makes of its
 * answers. The first test moves between periods whose figures are still being compiled, arrive or
 * are cut off, and compares the last input the resolver got with the range that was typed. The
 * other two give fixed answers and read the drawn chart: its labels, the path of its curve and its
 * scale. The resolver is put in place before the page opens, so that the first query already meets
 * it.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { administratorOf, openAs } from '../member'
import { tabTo, watchFocus } from '../page'
import { forgiveProblems, test, UNREACHABLE } from '../test'

test('each period shows its own figures, whatever is compiled or cut off meanwhile', async ({
  page,
  problems,
  random,
  server: { tenant },
}) => {
  // At least 1000, so no drawn figure can be taken for the lone 0 that is looked for later.
  const draw = () => 1000 + Math.floor(random() * 1e6)
  const active: Record<string, number> = { month: draw(), date: draw() }
  const asked: object[] = []
  // Counts the request being answered too, so it has to run after the push. The first request for
  // a month finds one entry and the second finds two.
  const isFirst = (type: string) => asked.filter((input) => 'type' in input && input.type === type).length === 1
  const getAppAnalytics = ({ input }: { input: { type: string } }) => {
    asked.push(input)
    const { type } = input
    // Types without a figure in `active` stay running for good. A month is running at first and
    // available when asked for again, so the page has to ask again by itself.
    if (!(type in active) || (type === 'month' && isFirst(type))) return { status: 'running' }
    const values = Array.from({ length: 7 }, draw)
    const activeUsers = { categories: values.map(String), values }
    return { status: 'available', activeUsersCount: active[type], dailyActivity: { activeUsers } }
  }
  Object.assign(tenant.rootValue, { getAppAnalytics })
  await openAs(page, tenant, administratorOf(tenant), '/engagementanalytics')
  const period = page.getByRole('combobox', { name: 'Period' })
  await page.getByText('Compiling app analytics...').waitFor()
  // Needs the focus on the period field. It is called a second time without setting that, so a
  // choice must give the focus back.
  const choosePeriod = async (name: string) => {
    await page.keyboard.press('Enter')
    await tabTo(page, page.getByRole('option', { name }), 'ArrowDown')
    await page.keyboard.press('Enter')
  }
  await period.focus()
  const unseen = await watchFocus(page)
  await choosePeriod('Last 30 days')
  await page.getByText(`${active.month}`, { exact: true }).waitFor()
  await expectSound(page, page.getByRole('main'), 'the report')

  const field = (name: string) => page.getByRole('textbox', { name, exact: true })
  // Cuts the connection for this query before the range is chosen. `connect` restores it later.
  const connect = tenant.reply('GetAppAnalytics', { drop: true })
  await choosePeriod('Own period')
  await page.getByRole('dialog').waitFor()
  // The keys go to whatever has the focus, so typing waits until the dialog has put it in the
  // first field.
  await expect.poll(() => field('From').evaluate((field) => field === document.activeElement)).toBe(true)
  await page.keyboard.type('05/03/2025')
  await tabTo(page, field('To'))
  await page.keyboard.type('05/10/2025')
  await expectSound(page, page.getByRole('dialog'), 'the range')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Try again' }).waitFor()
  // A query that failed must not look like a period without users.
  expect(await page.getByText('0', { exact: true }).count()).toBe(0)
  expect(await period.evaluate((field) => field === document.activeElement)).toBe(true)
  connect()
  await page.getByText(`${active.date}`, { exact: true }).waitFor()
  // Typed with the month first, sent with the year first: 05/03/2025 becomes 2025-05-03.
  expect(asked.at(-1)).toEqual({ type: 'date', fromDate: '2025-05-03', toDate: '2025-05-10' })
  expect(await unseen()).toEqual([])
  forgiveProblems(problems, UNREACHABLE)
})

test('each day has its own place on the curve, though two of them are called the same', async ({
  page,
  server: { tenant },
}) => {
  const week = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun']
  // Ten days, of which the last three repeat Mon, Tue and Wed. Their values run from 10 to 19.
  const categories = [...week, ...week.slice(0, 3)]
  const activeUsers = { categories, values: categories.map((_, day) => 10 + day) }
  const getAppAnalytics = () => ({ status: 'available', dailyActivity: { activeUsers } })
  Object.assign(tenant.rootValue, { getAppAnalytics })
  await openAs(page, tenant, administratorOf(tenant), '/engagementanalytics')
  const labels = page.locator('.MuiChartsAxis-directionX text')
  await labels.first().waitFor()
  expect(await labels.allTextContents()).toEqual(categories)
  const curve = await page.locator('path.MuiLineChart-line').getAttribute('d')
  // Picks the x of the starting point and of the end of each curve segment, leaving out control
  // points. From `M0,5C1,5,2,7,3,7` it takes 0 and 3.
  const points = [...curve!.matchAll(/(?:^M|,)([\d.]+),[\d.]+(?=C|$)/g)].map(([, x]) => Number(x))
  expect(points).toHaveLength(categories.length)
  // The points must run from left to right. If days were placed by name, the eighth would jump
  // back to the first Mon and the sorted list would differ.
  expect(points).toEqual(points.toSorted((one, other) => one - other))
})

test('days on which nobody came are counted in whole numbers', async ({ page, server: { tenant } }) => {
  const activeUsers = { categories: [30, 31, 1], values: [0, 0, 0] } // as numbers, too
  const getAppAnalytics = () => ({ status: 'available', dailyActivity: { activeUsers } })
  Object.assign(tenant.rootValue, { getAppAnalytics })
  await openAs(page, tenant, administratorOf(tenant), '/engagementanalytics')
  await page.getByText('31', { exact: true }).waitFor()
  // With nothing but zeros a scale could be split into fractions such as 0.5. Just 0 and 1 may be
  // there.
  expect(await page.locator('.MuiChartsAxis-directionY text').allTextContents()).toEqual(['0', '1'])
})
