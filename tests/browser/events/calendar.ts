import type { Dayjs } from 'dayjs'
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'

/** Takes all other events out of the calendars: the cells of a month have room for a few only. */
export function clearCalendars({ data }: Tenant) {
  for (const post of data.posts) post.deleted ||= !!post.content.form.event_datetime
}

/** The calendar of a page, of one room or of all, while it shows a month. */
export function calendarOf(page: Page) {
  const readMonth = () => page.getByRole('heading', { name: /^\w+ \d{4}$/ }).textContent()
  return {
    cell: (day: Dayjs) => page.locator(`[role=cell][data-date="${day.format('YYYY-MM-DD')}"]`),
    /** Turns on to the month of a day. */
    async turnTo(day: Dayjs) {
      for (let shown = await readMonth(); shown !== day.format('MMMM YYYY'); shown = await readMonth()) {
        await page.getByRole('button', { name: 'Next', exact: true }).click()
        await expect.poll(readMonth).not.toBe(shown)
      }
    },
    /** The days that an event covers, such as "2027-03-31". It has a bar in each week. */
    daysOf: (name: string) =>
      page.getByRole('button', { name }).evaluateAll((bars) => {
        const boxes = bars.map((bar) => bar.getBoundingClientRect())
        const isCovered = ({ left, right, top, bottom }: DOMRect) =>
          boxes.some((bar) => bar.top > top && bar.bottom < bottom && bar.left < right - 10 && bar.right > left + 10)
        return [...document.querySelectorAll<HTMLElement>('[role=cell][data-date]')]
          .filter((cell) => isCovered(cell.getBoundingClientRect()))
          .map(({ dataset }) => dataset.date)
      }),
  }
}
