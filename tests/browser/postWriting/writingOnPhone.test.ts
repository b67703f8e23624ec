/*
 * Opens the room picker on a phone while the request for its code is made to fail, leaves it, and
 * uses it again once the code can load. Then it shrinks the window to a low strip, as an open
 * keyboard would, and checks that the title being typed in lies between the banner and the lower
 * edge with nothing on top of it.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { forgiveProblems, test } from '../test'
import { drawWords, writingOf } from '../writing'

test('a phone’s picker can be left while its code doesn’t come, and its keyboard leaves the title in view', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [member, room] = [tenant.data.members[0]!, tenant.data.rooms[0]!]
  await page.setViewportSize({ width: 390, height: 700 })
  const code = '**/MobileAutoCompleteModalBody*.js'
  // Aborts each request for this script, so the picker has to show its button to reload in place
  // of the rooms.
  await page.route(code, (route) => route.abort())
  await openAs(page, tenant, member, '/')
  const { drawer, title } = writingOf(page)
  const picker = page.getByRole('dialog', { name: 'Room' })
  const open = () => drawer.getByRole('button', { name: 'Room' }).click()
  await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
  await open()
  await picker.getByRole('button', { name: 'Reload' }).waitFor()
  await picker.getByRole('button', { name: 'Close' }).click()
  await picker.waitFor({ state: 'detached' })
  // Has to come before the picker is opened again, since that attempt needs the code.
  await page.unroute(code)
  forgiveProblems(problems, /Failed to (load resource|fetch dynamically)/)

  await open()
  await picker.getByRole('combobox').fill(room.name)
  await picker.getByRole('option', { name: room.name }).click()
  await picker.waitFor({ state: 'detached' })
  // With only 200 px of height, the banner and the field compete for the space, and a careless
  // scroll would put the title under the banner.
  await page.setViewportSize({ width: 700, height: 200 })
  await drawer.getByRole('combobox', { name: 'Folder' }).click()
  await page.getByRole('option').first().click()
  await title.click()
  await page.keyboard.type(drawWords(random))
  const { y, height } = (await title.boundingBox())!
  const bar = (await page.getByRole('banner').boundingBox())!
  expect(y).toBeGreaterThanOrEqual(bar.y + bar.height)
  expect(y + height).toBeLessThanOrEqual(200)
  // The numbers above can be right while something lies over the field. This asks which element is
  // on top at its centre.
  const isCovered = await title.evaluate((field) => {
    const { left, right, top, bottom } = field.getBoundingClientRect()
    const [x, y] = [(left + right) / 2, (top + bottom) / 2]
    return document.elementFromPoint(x, y) !== field
  })
  expect(isCovered).toBe(false)
})
