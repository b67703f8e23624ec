/*
 * Drives the post editor in a real browser and compares what the page shows with what the tenant's
 * server holds. The first test schedules a draft twice: one attempt is refused by a prepared
 * error, the next goes through with one more character typed in between. The second publishes from
 * two windows for one member, a desk with a mouse and a phone with touch, and measures whether the
 * button shifts while it is aimed at. Its last steps reuse the phone's page as the loop left it,
 * so they depend on the passes before them.
 */
import type { BrowserContextOptions, Locator } from 'playwright-core'
import { expect } from 'vitest'
import { settled } from '../accessibility'
import { openAs, openElsewhere } from '../member'
import { follow } from '../page'
import { expectProblems, test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'

test('a scheduled post has its last word and keeps its time, and a refusal leaves its author at work', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const { newest } = draftsOf(tenant)
  const [heading, body, reason] = [drawWords(random), drawWords(random), drawWords(random)]
  await openAs(page, tenant, ada!)
  const { begin, press, title, text, expectClosed } = writingOf(page)
  await begin('Lost and found')
  await title.fill(heading)
  // The title has to reach the server first. Otherwise its save could be the one that meets the
  // refusal set up below, before the body is even typed.
  await expect.poll(newest).toMatchObject({ isDraft: true, title: heading })

  const dialog = page.getByRole('dialog', { name: 'When should this post appear?' })
  // Used for both attempts. The dialog is looked up by its name at each use, so the same steps
  // work after it was closed.
  const schedule = async () => {
    await press('Schedule')
    await page.getByRole('menuitem', { name: 'Schedule' }).click()
    await dialog.getByRole('button', { name: 'Tomorrow morning' }).click()
  }
  const underWay = page.getByText('Scheduling the post...')
  // Set up before the body is typed, because typing can cause a save of its own. Whichever
  // UpdatePostDraft comes first then meets the refusal.
  const release = tenant.hold('UpdatePostDraft', { error: reason })
  await text.pressSequentially(body)
  await schedule()
  await underWay.waitFor()
  release()
  const accept = tenant.reply('UpdatePostDraft', { error: reason }) // the first may have been the draft's own save
  await dialog.getByText(reason).waitFor()
  accept()
  await underWay.waitFor({ state: 'detached' })
  await expectProblems(problems, new RegExp(reason))
  await dialog.getByRole('button', { name: 'Close' }).click()

  // The click alone may put the caret anywhere in the text. Going to the end makes the exclamation
  // mark the last character, which the comparison with the saved body relies on.
  await text.click()
  await page.keyboard.press('ControlOrMeta+End')
  await page.keyboard.type('!')
  await schedule()
  await expectClosed()
  const saved = tenant.received('UpdatePostDraft').length
  await page.reload() // a save that still waited would have been sent
  await page.getByRole('article').getByText(body).waitFor()
  expect(tenant.received('UpdatePostDraft')).toHaveLength(saved)
  // The exclamation mark was typed after the refusal, so finding it here proves that the second
  // attempt sent the current text and not the one that was refused.
  expect(newest()).toEqual({ isDraft: false, title: heading, body: `<p>${body}!</p>` })
  // The scheduled time is in seconds and Date takes milliseconds. The hour is read in the time
  // zone of the test's own process.
  const morning = new Date(1000 * tenant.data.posts.at(-1)!.scheduledTime!)
  expect([morning.getHours(), morning > new Date()]).toEqual([8, true])
})

/** How far an element in view is moved until it goes, in px. */
const watchMoves = (element: Element) =>
  new Promise<number>((resolve) => {
    // Distances from the top of the window, one for each look. Places of 400, 400 and 388 give a
    // result of 12.
    const places: number[] = []
    const look = () => {
      const { top, bottom } = element.getBoundingClientRect()
      if (!element.isConnected) return resolve(Math.max(...places) - Math.min(...places))
      // Looks at which the element still reaches below the window are left out, so the scroll that
      // brings it in doesn't count as a move. If it is never in view the result is -Infinity.
      if (bottom < innerHeight) places.push(top)
      requestAnimationFrame(() => setTimeout(look)) // as it is painted
    }
    look()
  })

/**
 * Compares the lower edge only, so an element that has left through the top of the window counts
 * as in view as well.
 */
const isInView = (button: Locator) => button.evaluate((element) => element.getBoundingClientRect().bottom < innerHeight)

test('who scrolls to "Publish" and presses it at once publishes one post, with a mouse or a finger', async ({
  browser,
  random,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const open = (options: BrowserContextOptions) => openElsewhere(browser, tenant, ben, '/', options)
  const desk = await open({ viewport: { width: 1280, height: 520 } })
  const phone = await open({ viewport: { width: 390, height: 560 }, hasTouch: true, isMobile: true })

  // The second value divides the speed of the processor. At 4, work that follows the scroll takes
  // longer and has more chance to collide with the press.
  for (const [page, slowdown] of [
    [desk, 1],
    [desk, 4],
    [phone, 1],
  ] as const) {
    const heading = drawWords(random)
    const { begin, title, drawer, expectClosed } = writingOf(page)
    await follow(page, '/posts') // in a room its own posts begin
    await begin('Lost and found')
    await title.fill(heading)
    const button = drawer.getByRole('button', { name: 'Publish', exact: true })
    await expect.poll(() => button.isEnabled()).toBe(true)

    const tools = await page.context().newCDPSession(page)
    await tools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
    const hasMouse = page === desk
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
      tools.send('Input.dispatchTouchEvent', { type, touchPoints })
    const { x, y } = (await title.boundingBox())!
    let moves: Promise<number>
    if (hasMouse) {
      await page.mouse.move(x, y)
      // Not awaited here: the promise settles only when the button leaves the document, which
      // happens after the press.
      moves = button.evaluate(watchMoves)
      await page.mouse.wheel(0, 2000)
    } else {
      await touch('touchStart', { x, y: 540 })
      // The finger goes from 540 up to 40 in thirteen moves, 520, 480 and so on, which drags the
      // page by up to 500 px.
      for (let height = 520; height > 0; height -= 40) await touch('touchMove', { x, y: height })
      await touch('touchEnd')
      moves = button.evaluate(watchMoves)
    }
    // The short interval lets the press follow as soon as the button is in view, while late
    // changes to the layout could still move it.
    await expect.poll(() => isInView(button), { interval: 10 }).toBe(true)
    // Measured once, before the press. A button that moves afterwards is missed, and then the
    // editor doesn't close.
    const box = (await button.boundingBox())!
    const aim = { x: box.x + box.width / 2, y: box.y + box.height / 2 }
    if (hasMouse) {
      await page.mouse.move(aim.x, aim.y)
      await page.mouse.down()
      // Keeps the mouse button down for a moment, as a hand does. A change of layout between down
      // and up would lose the click.
      await page.waitForTimeout(90)
      await page.mouse.up()
    } else await page.touchscreen.tap(aim.x, aim.y) // a finger that a busy machine keeps down asks for a menu
    await expectClosed()
    expect(await moves).toBeLessThan(1)
    await tools.send('Emulation.setCPUThrottlingRate', { rate: 1 })
    // The heading is drawn anew for each pass, so this finds the posts of this pass alone. One
    // false means a single published post; a second copy or a draft left behind would make the
    // list longer.
    const posts = tenant.data.posts.filter(({ content }) => content.title === heading)
    expect(posts.map(({ draft }) => draft)).toEqual([false])
  }

  const post = phone.getByRole('article').first()
  await post.getByRole('button', { name: 'Edit', exact: true }).tap()
  const publishChanges = post.getByRole('button', { name: 'Publish changes' })
  await expect.poll(() => isInView(publishChanges)).toBe(true)

  // nor does the page scroll when that gets the focus
  await phone.setViewportSize({ width: 390, height: 450 })
  const title = post.getByRole('textbox', { name: 'Title' })
  await title.fill(drawWords(random))
  await expect.poll(() => publishChanges.isEnabled()).toBe(true)
  const before = await title.boundingBox()
  await publishChanges.focus()
  // The whole box is compared, so a scroll by a single pixel fails.
  expect(await title.boundingBox()).toEqual(before)

  // or when the screen is turned, while a field has the focus from which somebody has scrolled away
  await post.getByRole('combobox').last().focus()
  // Brings the title into view while the focus stays on the last combobox, so turning the screen
  // could pull the page back to that field.
  await title.scrollIntoViewIfNeeded()
  await phone.setViewportSize({ width: 450, height: 390 })
  await settled(phone)
  expect((await title.boundingBox())!.y).toBeGreaterThan(0)
})
