/*
 * Fills the tenant's audit log with entries around the edges of two days in Tokyo, then filters
 * and pages through it in a browser set to that time zone. The counts on the screen prove which
 * entries the filter let through. One page is refused on purpose, to see that the next try brings
 * it. The log has to be filled before the page opens, and the refusal set up after the first
 * filtered page has come.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openElsewhere } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('the log of some days has all of them, and a refused page comes with the next try', async ({
  browser,
  random,
  server: { tenant },
}) => {
  const { data } = tenant
  const [early, late, detail, reason] = Array.from({ length: 4 }, () => drawWords(random, 2)) as [string, ...string[]]
  /** What was done at this time in Tokyo. */
  const add = (time: string, action: string, object: 'folder' | 'room' = 'folder') => {
    // The log counts in seconds, while Date.parse gives milliseconds. The fixed offset makes the
    // result the same on a machine in any zone: midnight of 2 March in Tokyo is 15:00 of 1 March
    // in UTC.
    const timestamp = Date.parse(`${time}+09:00`) / 1000
    data.auditLog.push({ id: data.auditLog.length + 1, userId: 2, action, object, logData: { detail }, timestamp })
  }
  // Emptied first, so that ids run from 1 and the totals below are exact.
  data.auditLog = []
  add('2026-03-01T23:59:59', 'the day before')
  add('2026-03-02T00:00:00', early)
  // Ten hours with four entries each make 40, and the four around them bring the log to 44. Of the
  // 40, 30 concern folders; with the first and last second of the range that makes the 32 expected
  // after filtering.
  for (let hour = 10; hour < 20; hour++)
    for (const kind of ['folder', 'folder', 'folder', 'room'] as const) add(`2026-03-02T${hour}:00:00`, 'between', kind)
  add('2026-03-03T23:59:59', late!)
  add('2026-03-04T00:00:00', 'the day after')

  const page = await openElsewhere(browser, tenant, data.members[0]!, '/auditlog', { timezoneId: 'Asia/Tokyo' })
  await page.getByText('1–25 of 44').waitFor()
  await page.getByRole('switch', { name: 'Show search filters' }).click()
  await page.getByRole('combobox', { name: 'Object' }).click()
  await page.getByRole('option', { name: 'Folder' }).click()
  await page.getByRole('textbox', { name: 'From' }).fill('03/02/2026')
  await page.getByRole('textbox', { name: 'To' }).fill('03/03/2026')
  await page.getByRole('button', { name: 'Apply filters' }).click()
  await page.getByText('1–25 of 32').waitFor()
  // The latest entry is on the first page of 25, so the newest come first, and the last second of
  // the end date still belongs to the range.
  await page.getByRole('gridcell', { name: late, exact: true }).waitFor()

  // Refuses a single request, so the second try gets the real answer.
  tenant.reply('GetAuditLogEntries', { error: reason, times: 1 })
  await page.getByRole('button', { name: 'Go to next page' }).click()
  await page.getByText(reason!).waitFor()
  expect(await page.evaluate(() => document.activeElement?.tagName), 'where the keyboard goes on').not.toBe('BODY')
  await page.getByRole('button', { name: 'Try again' }).click()
  // The rest of the 32 after a page of 25: seven entries, with the earliest among them.
  await page.getByText('26–32 of 32').waitFor()
  await expectSound(page, page.getByRole('main'), 'the log')

  await page.getByRole('button', { name: `Details: ${early} folder` }).click()
  const dialog = page.getByRole('dialog', { name: 'Details' })
  await dialog.getByText('03/02/2026, 12:00:00 AM').waitFor()
  expect(await dialog.getByRole('textbox', { name: 'JSON' }).inputValue()).toBe(JSON.stringify({ detail }, null, 2))
  await expectSound(page, dialog, 'an entry')
})
