/*
 * Works the date and time fields of the workbench and compares the value they store with the text
 * they show. Each test opens the section afresh; the first then carries one value through pointer,
 * typing and calendar keys, so its steps build on each other. The others look at accessibility, at
 * an unreadable date, and at a calendar whose code fails to load once.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { expectProblems, test } from '../test'
import { inEveryLook, openWorkbench } from '../workbench'

/** What the section stores, and what its first two fields show. */
async function startOf(page: Page) {
  const date = await page.getByRole('textbox', { name: 'Start', exact: true }).inputValue()
  const time = await page.getByLabel('Start time').inputValue()
  return { stored: await page.getByLabel('Stored start').textContent(), shown: `${date} ${time}` }
}

test('an event at 09:00 that is moved to today stays at 09:00, by pointer and by keyboard', async ({
  page,
  server: { tenant },
}) => {
  await openWorkbench(page, tenant, 'dates')
  // Today is asked of the browser, whose time zone decides what the button picks. Swedish dates
  // read 2024-03-01, the stored form, and the American short form reads 3/1/24.
  const [day, text] = await page.evaluate(() => {
    const now = new Date()
    return [now.toLocaleDateString('sv'), now.toLocaleDateString('en-US', { dateStyle: 'short' })]
  })
  // For 3/1/24 this gives 03 and 01; the full year is then cut from the other form, which makes
  // 03/01/2024.
  const [month, date] = text!.split('/').map((part) => part.padStart(2, '0'))
  const today = `${month}/${date}/${day!.slice(0, 4)}`
  const opener = page.getByRole('button', { name: 'Open calendar' }).first()
  const calendar = page.getByRole('dialog', { name: 'Calendar' })
  const focus = page.locator(':focus') // it comes a moment after the calendar

  await opener.click()
  await calendar.getByRole('button', { name: 'Today' }).click()
  await calendar.waitFor({ state: 'detached' })
  expect(await startOf(page)).toEqual({ stored: `${day} 09:00:00`, shown: `${today} 09:00` })

  // another day and time, all by keys, and back to today
  await page.getByRole('textbox', { name: 'Start', exact: true }).fill('')
  await page.keyboard.type('03/01/2024')
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  // Waits until the selected day also has the focus, since an arrow key pressed earlier would miss
  // the calendar.
  await calendar.getByRole('gridcell', { name: '1', exact: true, selected: true }).and(focus).waitFor()
  // One row down is one week on: 1 March becomes 8 March, while the time stays 09:00.
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await calendar.waitFor({ state: 'detached' })
  expect(await startOf(page)).toEqual({ stored: '2024-03-08 09:00:00', shown: '03/08/2024 09:00' })

  await page.keyboard.press('Tab')
  // Typed without a colon, 1030PM is read as 22:30.
  await page.keyboard.type('1030PM')
  expect((await startOf(page)).stored).toBe('2024-03-08 22:30:00')
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  // The list of times opens with the focus on the current one, so one step down is the next
  // quarter of an hour, 22:45.
  await expect.poll(() => page.evaluate(() => document.activeElement?.textContent)).toBe('10:30 PM')
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  expect((await startOf(page)).stored).toBe('2024-03-08 22:45:00')

  await opener.press('Enter')
  await calendar.getByRole('gridcell', { selected: true }).and(focus).waitFor()
  // Tab leads from the days to the button for today, and the time 22:45 outlives the change of
  // day.
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  expect(await startOf(page)).toEqual({ stored: `${day} 22:45:00`, shown: `${today} 22:45` })
  await expect.poll(() => opener.evaluate((button) => button === document.activeElement)).toBe(true)
})

test('calendar and times can be read and used by all', async ({ page, server: { tenant } }) => {
  await openWorkbench(page, tenant, 'dates')
  await inEveryLook(page, tenant, async (place) => {
    await page.getByRole('button', { name: 'Open calendar' }).first().click()
    const calendar = page.getByRole('dialog', { name: 'Calendar' })
    await calendar.getByRole('gridcell').first().waitFor()
    await expectSound(page, calendar, `calendar: ${place}`)
    await page.keyboard.press('Escape')
    await page.getByRole('button', { name: 'Choose a time' }).first().click()
    await expectSound(page, page.getByRole('listbox'), `times: ${place}`)
  })
})

test('a click that leaves an unreadable date counts, though the reason moves what it meets', async ({
  page,
  server: { tenant },
}) => {
  await openWorkbench(page, tenant, 'dates')
  // February has no 30th. The message appears once the field is left, and the very click that
  // leaves it must still open the list of times.
  await page.getByRole('textbox', { name: 'Start', exact: true }).fill('02/30/2024')
  await page.getByRole('button', { name: 'Choose a time' }).last().click()
  await page.getByRole('listbox').waitFor()
  await page.getByText(/This date can’t be read/).waitFor()
})

test('a form outlives a calendar that can not be fetched, and finds it later', async ({
  page,
  problems,
  server: { tenant },
}) => {
  await openWorkbench(page, tenant, 'dates')
  // The calendar's script is fetched only on opening, so blocking it here leaves the form itself
  // working.
  await page.route('**/Calendar-*.js', (route) => route.abort())
  const opener = page.getByRole('button', { name: 'Open calendar' }).first()
  const calendar = page.getByRole('dialog', { name: 'Calendar' })
  await opener.click()
  await calendar.getByRole('alert').waitFor()
  await page.keyboard.press('Escape')
  await calendar.waitFor({ state: 'detached' })
  expect(await startOf(page)).toEqual({ stored: '2024-03-01 09:00:00', shown: '03/01/2024 09:00' })

  // The failed fetch must not be remembered: the next press has to ask again and show the selected
  // day.
  await page.unroute('**/Calendar-*.js')
  await opener.click()
  await calendar.getByRole('gridcell', { selected: true }).waitFor()
  await expectProblems(problems, /ERR_FAILED|Failed to fetch|^\s+at /)
})
