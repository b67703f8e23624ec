/*
 * Checks settings of notifications and the notices that follow from them. The first test presses
 * switches in quick succession on a slowed page, records each state they pass through and lets one
 * change be refused. The second has three members act on each other in separate pages, and follows
 * toasts, counts and rows until they are read on each device. Both change the tenant's data
 * directly where a starting point or a setting is needed.
 */
import type { Locator, Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { countsOf } from '../feed'
import { openAs, openElsewhere } from '../member'
import { slowDown } from '../page'
import { expectProblems, test } from '../test'
import { drawWords, writingOf } from '../writing'

type Member = Tenant['data']['members'][number]

/** Notes each time that one of these switches changes, until the returned function tells what has been seen. */
const watchSwitches = (switches: Locator) =>
  switches.evaluateAll((boxes) => {
    const seen: string[] = []
    const look = () => {
      const now = (boxes as HTMLInputElement[]).map(({ checked }) => (checked ? 'on' : 'off')).join(' ')
      // A state is noted only when it differs from the last one, so the list holds the changes and
      // not the frames.
      if (seen.at(-1) !== now) seen.push(now)
      // Looking at each frame also catches a switch that flips back for a moment, which a later
      // check of the end state would miss.
      requestAnimationFrame(look)
    }
    look()
    // The page keeps the same array that the loop goes on filling, so it can be read from the test
    // at any later time.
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
  // This room may not be hidden from the home feed, so its switch has to be disabled further down.
  locked.typeSpecificProps = { ...locked.typeSpecificProps, roomSettings: { doNotHideFromHomefeed: true } }

  await openAs(page, tenant, ben, `/members/${ben.id}/profile#notifications`)
  const switches = page.getByRole('table').getByRole('switch')
  await switches.first().waitFor()
  const read = () => switches.evaluateAll((boxes) => (boxes as HTMLInputElement[]).map(({ checked }) => checked))
  const before = await read()
  const fastAgain = await slowDown(page)
  await watchSwitches(switches)
  const pressed = [0, 3, 4, 7, 10, 11]
  // The clicks happen in one go inside the page, so no answer can come between them.
  await switches.evaluateAll((boxes, places) => {
    for (const place of places) (boxes[place] as HTMLInputElement).click()
  }, pressed)
  // A switch is turned round if its place is among the pressed ones. With place 0 on and pressed
  // it becomes off, and place 1, not pressed, stays as it was.
  const after = before.map((isOn, place) => isOn !== pressed.includes(place))
  // Each setting gives two values, push and then email, in the order of the switches. Place 7 is
  // therefore the email of the fourth setting.
  const stored = () => ben.notificationSettings.detailSettings.flatMap(({ push, email }) => [push, email])
  await expect.poll(stored, { timeout: 15_000 }).toEqual(after)

  // The refusal is held back, so the switch can be seen in its new position before the error
  // arrives.
  const refuse = tenant.hold('SetUserNotificationSetting', { error: 'Not now' })
  await switches.nth(1).click()
  await expect.poll(read).toEqual(after.with(1, !after[1]))
  // Six presses and this one make seven requests, one for each switch. The refusal is let go only
  // after the last has arrived.
  await expect.poll(() => tenant.received('SetUserNotificationSetting')).toHaveLength(pressed.length + 1)
  refuse()
  await page.getByRole('alert').getByText('Not now').waitFor()
  await expect.poll(read).toEqual(after)
  await expectProblems(problems, /Not now/)
  const asTexts = (states: boolean[]) => states.map((isOn) => (isOn ? 'on' : 'off')).join(' ')
  const seen = await page.evaluate(() => (window as unknown as { seenSwitches: string[] }).seenSwitches)
  // Four states and no more: the start, the six changes together, the seventh, and its return. A
  // flicker from a late answer would add others.
  expect(seen).toEqual([before, after, after.with(1, !after[1]), after].map(asTexts))
  await fastAgain()

  const opensHome = page.getByRole('switch', { name: 'Open home with this list' })
  await opensHome.click()
  await expect.poll(() => ben.clientSettings.homefeedList).toBe('notificationList')
  await page.reload()
  // After the reload the switches show what the server has stored, not what the page remembered.
  await expect.poll(read).toEqual(after)
  expect(await opensHome.isChecked()).toBe(true)

  await page.getByRole('tab', { name: 'Home feed' }).click()
  expect(await opensHome.isChecked()).toBe(false)
  expect(await page.getByRole('switch', { name: locked.name }).isDisabled()).toBe(true)
  // Capitals show that the search does not mind the case of the letters.
  await page.getByPlaceholder('Find rooms in this list').fill(hidden.name.toUpperCase())
  await page.getByRole('switch', { name: locked.name }).waitFor({ state: 'detached' })
  await page.getByRole('switch', { name: hidden.name }).click()
  await expect.poll(() => ben.homefeedRoomIds.includes(hidden.id)).toBe(false)
  await page.goto('/')
  // Home opens with the list chosen above, without a tab being pressed.
  await page.getByRole('tab', { name: 'Notifications', selected: true }).waitFor()
})

test('who is mentioned, answered, liked or reminded hears of it at once, as their settings say, and all devices know what is read', async ({
  page: adasPage,
  browser,
  random,
  server: { tenant },
}) => {
  const { data } = tenant
  const [ada, ben, chiara] = data.members as [Member, Member, Member]
  for (const each of [ada, ben, chiara]) each.displayName = drawWords(random, 2)
  const [room] = data.rooms
  const [asked, answer, title] = [drawWords(random), drawWords(random), drawWords(random)]
  await commentAs(tenant, chiara.id, 1, asked)
  // Emptied after the comment is written, so the counts below start from nothing.
  data.notifications = []
  for (const form of data.forms) form.options.disableMentions = true // the text names them all the same

  await openAs(adasPage, tenant, ada, '/notifications')
  const bensPage = await openElsewhere(browser, tenant, ben, '/posts/1')
  const chiarasPage = await openElsewhere(browser, tenant, chiara, '/posts/1')
  const toast = (at: Page, author: Member, reason: string) =>
    at.getByRole('button', { name: `${author.displayName} ${reason}` })
  const count = (at: Page) => countsOf(at, 'Notifications')
  const row = (at: Page, text: string) => at.getByRole('main').locator('[data-rows]').getByText(text)

  await conversationOf(chiarasPage).comment(asked).waitFor() // from then on answers show as they come
  const { answer: answerTo, press } = conversationOf(bensPage)
  await answerTo(asked)
  await bensPage.keyboard.type(answer)
  await press('Reply')
  const news = toast(chiarasPage, ben, 'answered your comment')
  await news.hover() // so that it stays
  await expect.poll(() => count(chiarasPage).textContent()).toBe('1')
  await news.click()
  // Opening the post through the toast marks the notice as read, and the count goes away instead
  // of showing zero.
  await count(chiarasPage).waitFor({ state: 'detached' })

  const draft = writingOf(bensPage)
  await draft.begin(room!.name, 'General')
  await draft.title.fill(title)
  await draft.text.click()
  await bensPage.keyboard.type(`Ask @${ada.alias}`)
  await bensPage.getByRole('option', { name: ada.displayName }).click()
  await draft.press('Publish')
  await toast(adasPage, ben, 'mentioned you').waitFor()
  await expect.poll(() => count(adasPage).textContent()).toBe('1')
  await row(adasPage, title).waitFor()

  const likes = ben.notificationSettings.detailSettings.find(({ name }) => name === 'likes')!
  likes.push = false
  const like = (part: Locator) => part.getByRole('button', { name: 'Like', exact: true }).click()
  await like(conversationOf(chiarasPage).comment(answer))
  // The like has to reach the server while push is still off. Turned on sooner, it might bring a
  // notice after all.
  await expect.poll(() => tenant.received('LikeComment')).toHaveLength(1)
  likes.push = true
  await like(chiarasPage.getByRole('article').first())
  await toast(bensPage, chiara, 'likes what you wrote').waitFor()
  // Two likes were given but only the one with push on is counted.
  await expect.poll(() => count(bensPage).textContent()).toBe('1')

  await row(adasPage, title).click()
  await count(adasPage).waitFor({ state: 'detached' })
  await adasPage
    .getByRole('article')
    .getByRole('button', { name: /^Views/ })
    .click()
  await adasPage.getByRole('tab', { name: /^Unread/ }).click()
  await adasPage.getByRole('button', { name: 'Notify all unread members' }).click()
  await toast(chiarasPage, ada, 'reminds you of this').waitFor()
  await row(chiarasPage, title).waitFor()

  const elsewhere = await openElsewhere(browser, tenant, chiara, '/calendar')
  // Another device of Chiara's starts with the reminder alone, since the answer to her comment has
  // been read already.
  await expect.poll(() => count(elsewhere).textContent()).toBe('1')
  await chiarasPage.getByRole('button', { name: 'Mark all as read' }).click()
  // Marking as read on one device has to clear the count on the other too, although nothing is
  // pressed there.
  for (const device of [elsewhere, chiarasPage]) await count(device).waitFor({ state: 'detached' })
  // The data must agree with the pages: no unread notice is left for Chiara, while those of others
  // may remain.
  expect(data.notifications.filter(({ read }) => !read).map(({ memberId }) => memberId)).not.toContain(chiara.id)
})
