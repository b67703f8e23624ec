/*
 * Moves the edge beside the list by mouse and by key, and compares its reported width with where
 * it is drawn, across a reload and two screen sizes.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { test } from '../test'

test('the list keeps the width that the member gives it, and leaves the details room on a small tablet', async ({
  page,
  server: { tenant },
}) => {
  await page.setViewportSize({ width: 1400, height: 800 })
  await openAs(page, tenant, tenant.data.members[0]!)
  const edge = page.getByRole('separator', { name: 'Width of the list' })
  const width = () => edge.evaluate((element) => Number(element.ariaValueNow))
  const middle = async () => {
    const { x, y, width, height } = (await edge.boundingBox())!
    return [x + width / 2, y + height / 2] as const
  }
  await expect.poll(width).toBe(400)

  // From 400, a pull of 200 to the left would give 200 and stops at 352; from there, 448 more
  // would give 800 and stops at 600.
  for (const [by, limit] of [
    [-200, 352],
    [448, 600],
  ] as const) {
    const [x, y] = await middle()
    await page.mouse.move(x, y)
    await page.mouse.down()
    await page.mouse.move(x + by, y, { steps: 4 })
    await page.mouse.up()
    await expect.poll(width).toBe(limit)
    expect((await middle())[0] - 320).toBe(limit)
  }
  await edge.press('ArrowLeft')
  await page.setViewportSize({ width: 768, height: 800 })
  await page.reload()
  await expect.poll(width).toBe(448)
  // The arrow key has made 580 of 600: neither the narrower screen's 448 nor this click may
  // replace it.
  await edge.click()
  await page.setViewportSize({ width: 1400, height: 800 })
  await expect.poll(width).toBe(580)
})
