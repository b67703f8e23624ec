/*
 * Takes one member through the chat of room 101, first by keyboard and then by touch. The keyboard
 * test carries a single message through a refused send, a retry, a refused edit, a second save and
 * its deletion, so each step builds on the state the one before it left. The touch test sends a
 * message and reaches editing and deletion through the menu that a long press opens. Rows are
 * found through shared locators that are resolved anew on each use, so `last` means whatever row
 * is at the bottom at that moment.
 */
import { devices, type Locator, type Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from './accessibility'
import { drawMember, openAs, openElsewhere } from './member'
import { tabTo, watchFocus } from './page'
import { expectProblems, test } from './test'
import { drawWords } from './writing'

const path = '/rooms/101/chat'
const rows = (page: Page) => page.locator('.chat-message')
const composer = (page: Page) => page.locator('footer').getByRole('textbox')
/**
 * Polls, as the focus may move a render later than the action that causes it.
 */
const isFocused = (element: Locator) =>
  expect.poll(() => element.evaluate((each) => each === document.activeElement)).toBe(true)

test('an author sends a message again, mends it and deletes it, all by keyboard', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [text, more, refusal] = Array.from({ length: 3 }, () => drawWords(random, 2)) as [string, string, string]
  await openAs(page, tenant, drawMember(tenant, random, { id: 1 }), path)
  const last = rows(page).last()
  const unseen = await watchFocus(page)
  // The error is set up before Enter goes out, so that the request meets it. With `times: 1` the
  // next attempt of the same operation gets through.
  const refuse = async (operation: string) => {
    tenant.reply(operation, { error: refusal, times: 1 })
    await page.keyboard.press('Enter')
  }

  // Angle brackets make the words look like a tag, so the exact comparisons below fail if the chat
  // takes them for markup.
  await composer(page).fill(`<${text}>`)
  await refuse('SendChatMessage')
  await last.getByRole('button', { name: 'Retry' }).waitFor()
  await expectProblems(problems, new RegExp(refusal))
  for (const colorScheme of ['dark', 'light'] as const) {
    await page.emulateMedia({ colorScheme })
    await expectSound(page, page.getByRole('main'), `chat, ${colorScheme}`)
  }
  await tabTo(page, last.getByRole('button', { name: 'Retry' }), 'Shift+Tab')
  await page.keyboard.press('Enter')
  await isFocused(composer(page))
  await last.getByRole('button', { name: 'Edit message' }).waitFor()

  // The focus is in the composer here, and ArrowUp from there has to open the last message for
  // editing.
  await page.keyboard.press('ArrowUp')
  const input = last.getByRole('textbox')
  await isFocused(input)
  // Nothing places the caret first: the value expected below has these words at the end, so
  // editing must start with the caret there.
  await page.keyboard.type(more)
  await refuse('UpdateChatMessage')
  await page.getByText(refusal).waitFor()
  await expectProblems(problems, new RegExp(refusal))
  // A refused edit has to stay in its field, because the next Enter sends it again without
  // retyping.
  expect(await input.inputValue()).toBe(`<${text}>${more}`)
  await page.keyboard.press('Enter')
  await last.getByText(`<${text}>${more}`, { exact: true }).waitFor()
  await isFocused(composer(page))

  const bin = last.getByRole('button', { name: 'Delete message' })
  await tabTo(page, bin, 'Shift+Tab')
  // The focus alone does not prove that the button can be seen, as its parent may still be
  // transparent. Polling leaves time for a fade.
  await expect.poll(() => bin.evaluate((each) => getComputedStyle(each.parentElement!).opacity)).toBe('1')
  await page.keyboard.press('Enter')
  // The row and the dialog each have a button of this name, so the search is limited to the
  // dialog.
  await tabTo(page, page.getByRole('dialog').getByRole('button', { name: 'Delete message' }))
  await page.keyboard.press('Enter')
  await page.getByText(`<${text}>${more}`).waitFor({ state: 'detached' })
  await isFocused(composer(page))
  expect(await unseen()).toEqual([])
})

test('a finger that rests on an own message opens its menu', async ({ browser, random, server: { tenant } }) => {
  // The browser is already running, and its type is no option of a context. The rest of the
  // device's settings is passed on.
  const { defaultBrowserType: _, ...phone } = devices['Pixel 7']!
  const page = await openElsewhere(browser, tenant, drawMember(tenant, random, { id: 1 }), path, phone)
  // Playwright's own touchscreen only taps. A press that lasts needs its start and its end sent
  // apart, over the DevTools protocol.
  const finger = await page.context().newCDPSession(page)
  const text = drawWords(random)
  const own = rows(page).filter({ hasText: text })
  const words = own.getByText(text)
  const hold = async (part: Locator) => {
    await part.scrollIntoViewIfNeeded()
    const { x, y } = (await part.boundingBox())!
    // Nine pixels in from the corner of the box, so that the finger lands on the words and not on
    // their edge.
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 9, y: y + 9 }] })
    await page.waitForTimeout(700) // long enough for the menu that a phone has itself
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  }
  await composer(page).fill(text)
  await page.getByRole('button', { name: 'Send' }).tap()
  // Asks only that the button exists, not that it can be seen.
  await own.getByRole('button', { name: 'Edit message' }).waitFor({ state: 'attached' })
  await hold(words)
  await page.getByRole('menuitem', { name: 'Edit message' }).tap()
  // Looks the row up by its place, so that finding it does not depend on how its text is held
  // during editing.
  await isFocused(rows(page).last().getByRole('textbox'))
  await page.getByRole('button', { name: 'Cancel' }).tap()

  await hold(words)
  await page.getByRole('menuitem', { name: 'Delete message' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Delete message' }).tap()
  await own.waitFor({ state: 'detached' })
})
