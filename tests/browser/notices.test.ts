/*
 * Presses notification switches on a slow line and compares what the page shows, what the tenant
 * has stored and which states were seen on the way. A refused change then has to go back, and the
 * later steps follow the member's choice for home through a reload and the home feed's list.
 * `watchSwitches` must start before the first press, since its first entry is the state before.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { openAs } from './member'
import { slowDown } from './page'
import { expectProblems, test } from './test'
import { drawWords } from './writing'

/** Notes each time that one of these switches changes, until the returned function tells what has been seen. */
const watchSwitches = (switches: Locator) =>
  switches.evaluateAll((boxes) => {
    const seen: string[] = []
    const look = () => {
      const now = (boxes as HTMLInputElement[]).map(({ checked }) => (checked ? 'on' : 'off')).join(' ')
      // Looks once per frame and notes only a difference, so a flicker back to an older state adds
      // an entry while unchanged frames add none.
      if (seen.at(-1) !== now) seen.push(now)
      requestAnimationFrame(look)
    }
    look()
    Object.assign(window, { seenSwitches: seen })
  })

test('quick switches stay as they were pressed, and home shows what its member has chosen', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const own = tenant.data.rooms.filter(({ memberIds }) => memberIds.includes(ben.id))
  const [hidden, locked] = own as [(typeof own)[0], (typeof own)[0]]
  for (const room of [hidden, locked]) room.name = drawWords(random, 2)
  locked.typeSpecificProps = { ...locked.typeSpecificProps, roomSettings: { doNotHideFromHomefeed: true } }

  await openAs(page, tenant, ben, `/members/${ben.id}/profile#notifications`)
  const switches = page.getByRole('table').getByRole('switch')
  await switches.first().waitFor()
  const read = () => switches.evaluateAll((boxes) => (boxes as HTMLInputElement[]).map(({ checked }) => checked))
  const before = await read()
  const fastAgain = await slowDown(page)
  await watchSwitches(switches)
  const pressed = [0, 3, 4, 7, 10, 11]
  // All clicks fall in one task, before another frame can be drawn, so the record can go from
  // `before` to `after` in one step.
  await switches.evaluateAll((boxes, places) => {
    for (const place of places) (boxes[place] as HTMLInputElement).click()
  }, pressed)
  // A pressed place is turned round and the others stay: on and pressed gives `true !== true`,
  // which is off.
  const after = before.map((isOn, place) => isOn !== pressed.includes(place))
  // Push and email alternate, as the places do: 3 is the email of the second setting, 4 the push
  // of the third.
  const stored = () => ben.notificationSettings.detailSettings.flatMap(({ push, email }) => [push, email])
  await expect.poll(stored, { timeout: 15_000 }).toEqual(after)

  const refuse = tenant.hold('SetUserNotificationSetting', { error: 'Not now' })
  await switches.nth(1).click()
  await expect.poll(read).toEqual(after.with(1, !after[1]))
  // One request for each of the six presses and one for this, so 7.
  await expect.poll(() => tenant.received('SetUserNotificationSetting')).toHaveLength(pressed.length + 1)
  refuse()
  await page.getByRole('alert').getByText('Not now').waitFor()
  await expect.poll(read).toEqual(after)
  await expectProblems(problems, /Not now/)
  const asTexts = (states: boolean[]) => states.map((isOn) => (isOn ? 'on' : 'off')).join(' ')
  const seen = await page.evaluate(() => (window as unknown as { seenSwitches: string[] }).seenSwitches)
  // The refused press shows at once and goes back once; a fifth entry would mean that a switch
  // jumped in between.
  expect(seen).toEqual([before, after, after.with(1, !after[1]), after].map(asTexts))
  await fastAgain()

  const opensHome = page.getByRole('switch', { name: 'Open home with this list' })
  await opensHome.click()
  await expect.poll(() => ben.clientSettings.homefeedList).toBe('notificationList')
  await page.reload()
  await expect.poll(read).toEqual(after)
  expect(await opensHome.isChecked()).toBe(true)

  await page.getByRole('tab', { name: 'Home feed' }).click()
  expect(await opensHome.isChecked()).toBe(false)
  expect(await page.getByRole('switch', { name: locked.name }).isDisabled()).toBe(true)
  await page.getByPlaceholder('Find rooms in this list').fill(hidden.name.toUpperCase())
  await page.getByRole('switch', { name: locked.name }).waitFor({ state: 'detached' })
  await page.getByRole('switch', { name: hidden.name }).click()
  await expect.poll(() => ben.homefeedRoomIds.includes(hidden.id)).toBe(false)
  await page.goto('/')
  await page.getByRole('tab', { name: 'Notifications', selected: true }).waitFor()
})
