/*
 * Takes a member through a chat in an emulated phone, with the scripts of a native shell installed
 * before the page loads. Taps come from Playwright and long presses from raw touch events, while
 * the outcome is read partly from the page and partly from the server's data. The steps build on
 * each other: the message written first is edited, pushed up by files and deleted at the end.
 */
import { devices, type Locator } from 'playwright-core'
import { expect } from 'vitest'
import { deliverReadyEvent, installNativeShell } from '../../nativeShell'
import { expectSound } from '../accessibility'
import { chatOf } from '../chatting'
import { drawMember } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('a member writes, mends and deletes messages and sends files with a finger, in the phone shell', async ({
  browser,
  random,
  server: { tenant, url },
}) => {
  const [first, second, more] = [drawWords(random, 1), drawWords(random, 1), drawWords(random, 1)]
  const context = await browser.newContext({ ...devices['Pixel 7'], baseURL: url })
  context.setDefaultTimeout(15_000)
  // The same keys go to the shell and into localStorage, both by init scripts, so they are there
  // before any script of the page runs.
  const keys = { ...tenant.sessions.open(drawMember(tenant, random, { id: 1 }).id), main_domain: url }
  await context.addInitScript(installNativeShell, { keys })
  await context.addInitScript(deliverReadyEvent)
  await context.addInitScript((stored) => {
    for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value)
  }, keys)
  const page = await context.newPage()
  const { field, rows, message, list } = chatOf(page)
  const written = () => tenant.data.chats[0]!.messages.findLast(({ userId }) => userId === 1)!
  const finger = await context.newCDPSession(page)
  const hold = async (part: Locator) => {
    await part.scrollIntoViewIfNeeded()
    const { x, y } = (await part.boundingBox())!
    // Playwright's tap() lets go at once, so a long press is made of a touch start, a pause and a
    // touch end. The finger lands 9 px inside the corner of the part, and an end event takes no
    // touch points.
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 9, y: y + 9 }] })
    await page.waitForTimeout(700) // long enough for the menu that a phone has itself
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  }

  await page.goto('/')
  await page.getByRole('banner').getByRole('button', { name: 'Menu' }).tap()
  await page.getByRole('link', { name: 'Football on Thursdays' }).tap()
  await field.tap()
  await page.keyboard.type(first)
  await page.keyboard.press('Enter')
  await page.keyboard.type(second)
  await page.getByRole('button', { name: 'Send' }).tap()
  // Enter only breaks the line here; it is the Send button that sends, so both lines arrive as one
  // message.
  await expect.poll(() => written().content).toBe(`${first}\n${second}`)
  // and() matches only a field that has the focus, so this one line checks that the field is empty
  // and that the keyboard would stay open.
  expect(await field.and(page.locator(':focus')).inputValue()).toBe('')
  await expectSound(page, page.getByRole('main'), 'chat on a phone')
  await field.blur()
  await page.getByRole('button', { name: 'Format', exact: true }).tap()
  expect(await field.and(page.locator(':focus')).count(), 'no keyboard opens').toBe(0)
  await page.locator('footer [contenteditable=true]').waitFor()
  await page.getByRole('button', { name: 'UnFormat' }).tap()

  await hold(message(first).getByText(first))
  await page.getByRole('menuitem', { name: 'Edit message' }).tap()
  await rows.getByRole('textbox').and(page.locator(':focus')).waitFor()
  await page.keyboard.type(more)
  await page.getByRole('button', { name: 'Save changes' }).tap()
  await message(second + more).waitFor()

  const chooser = page.waitForEvent('filechooser')
  await page.getByLabel('Attach file').tap()
  const names = [1, 2, 3].map(() => `${drawWords(random, 1)}.txt`)
  await (await chooser).setFiles(names.map((name) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })))
  await page.getByRole('dialog').getByRole('button', { name: 'Upload', exact: true }).tap()
  for (const name of names) await message(name).waitFor()

  const last = rows.last()
  // The list counts its scroll position from the newest message, so a negative value leads to
  // older ones and takes the last row out of view.
  await list.evaluate((each) => each.scrollTo(0, -2000))
  await expect.poll(() => isInView(last)).toBe(false)
  await page.setViewportSize({ width: 412, height: 440 }) // what the keyboard leaves
  await page.evaluate(() => window.dispatchEvent(new Event('native.keyboardshow')))
  await expect.poll(() => isInView(last)).toBe(true)

  await hold(message(first).getByText(first))
  await page.getByRole('menuitem', { name: 'Delete message' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Delete message' }).tap()
  await message(first).waitFor({ state: 'detached' })
  // By now the latest message of this member is one of those with files. It must be untouched,
  // since the older message was the one held.
  expect(written().deleted).toBe(false)
  await context.close()
})

/** Whether an element is wholly within the window and the box that scrolls it. */
const isInView = (element: Locator) =>
  element.evaluate(
    (each) =>
      new Promise<boolean>((done) => {
        // An observer reports once soon after observe(), even if nothing is in view, so the
        // promise settles without any scrolling. A row that is half cut off has a ratio of 0.5 and
        // counts as out of view.
        const watcher = new IntersectionObserver(([entry]) => {
          watcher.disconnect()
          done(entry!.intersectionRatio === 1)
        })
        watcher.observe(each)
      }),
  )
