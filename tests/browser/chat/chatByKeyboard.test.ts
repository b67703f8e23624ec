/*
 * Goes through a chat without a mouse: sending, retrying, editing, deleting, attaching a file and
 * leaving. After most steps the focus has to be where the member would go on, since the next key
 * goes to whatever holds it. A watch on the focus runs from the start and is asked at the very
 * end.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { CREW_CHAT, chatOf } from '../chatting'
import { drawMember, openAs } from '../member'
import { tabTo, watchFocus } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

/**
 * Polled, because the focus may move a moment after the key that causes it.
 */
const isFocused = (element: Locator) =>
  expect.poll(() => element.evaluate((each) => each === document.activeElement)).toBe(true)

test('a member sends a message again, mends and deletes it, sends a file and leaves the chat, all by keyboard', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [text, more, refusal] = Array.from({ length: 3 }, () => drawWords(random, 2)) as [string, string, string]
  await page.emulateMedia({ colorScheme: 'dark' }) // a page takes it once, when it loads
  await openAs(page, tenant, drawMember(tenant, random, { id: 1 }), CREW_CHAT)
  const { rows, field, message } = chatOf(page)
  const dialog = page.getByRole('dialog')
  const last = rows.last()
  const unseen = await watchFocus(page)
  // Refuses the next operation of this name once and sends it by pressing Enter in whatever has
  // the focus, so a second Enter succeeds.
  const refuse = async (operation: string) => {
    tenant.reply(operation, { error: refusal, times: 1 })
    await page.keyboard.press('Enter')
  }

  // The angle brackets have to come out as text; taken for markup, the words would vanish.
  await field.fill(`<${text}>`)
  await refuse('SendChatMessage')
  await last.getByRole('button', { name: 'Retry' }).waitFor()
  await expectProblems(problems, new RegExp(refusal))
  await expectSound(page, page.getByRole('main'), 'chat, dark')
  await tabTo(page, last.getByRole('button', { name: 'Retry' }), 'Shift+Tab')
  await page.keyboard.press('Enter')
  await isFocused(field)
  // A message that has failed offers Retry; Edit shows that it has arrived.
  await last.getByRole('button', { name: 'Edit message' }).waitFor()

  // In the empty field this key opens the member's last message for editing.
  await page.keyboard.press('ArrowUp')
  const input = last.getByRole('textbox')
  await isFocused(input)
  await page.keyboard.type(more)
  await refuse('UpdateChatMessage')
  await page.getByText(refusal).waitFor()
  await expectProblems(problems, new RegExp(refusal))
  // A refused change leaves the input open with the words in it, so Enter alone can send it again.
  expect(await input.inputValue()).toBe(`<${text}>${more}`)
  await page.keyboard.press('Enter')
  await last.getByText(`<${text}>${more}`, { exact: true }).waitFor()
  await isFocused(field)

  const bin = last.getByRole('button', { name: 'Delete message' })
  await tabTo(page, bin, 'Shift+Tab')
  // The buttons of a message have to be visible when one is reached by key, not merely able to
  // take the focus. Polled, as they may fade in.
  await expect.poll(() => bin.evaluate((each) => getComputedStyle(each.parentElement!).opacity)).toBe('1')
  await page.keyboard.press('Enter')
  await tabTo(page, dialog.getByRole('button', { name: 'Delete message' }))
  await page.keyboard.press('Enter')
  await page.getByText(`<${text}>${more}`).waitFor({ state: 'detached' })
  await isFocused(field)

  const file = `${drawWords(random, 1)}.txt`
  // Reaches the element by tabbing, forwards unless told otherwise, and presses it with Enter. A
  // button that can't be reached by key fails here.
  const press = async (element: Locator, key?: 'Shift+Tab') => {
    await tabTo(page, element, key)
    await page.keyboard.press('Enter')
  }
  await press(page.getByRole('button', { name: 'Attach file' }), 'Shift+Tab')
  const chooser = page.waitForEvent('filechooser')
  await press(dialog.getByRole('button', { name: 'Add attachment' }))
  await (await chooser).setFiles({ name: file, mimeType: 'text/plain', buffer: Buffer.from(file) })
  await press(dialog.getByRole('button', { name: 'Upload', exact: true }))
  await message(file).waitFor()
  await isFocused(page.getByRole('button', { name: 'Attach file' }))

  await press(page.getByRole('button', { name: 'Skip to content' }))
  await press(page.getByRole('main').locator('header').getByRole('button', { name: 'More' }))
  await page.getByRole('menuitem', { name: 'Leave the chat' }).press('Enter')
  await press(dialog.getByRole('button', { name: 'Confirm' }))
  await expect.poll(() => new URL(page.url()).pathname).toBe('/')
  // The chat has to go from the navigation too, not just from the screen.
  await page.getByRole('link', { name: 'Football on Thursdays' }).waitFor({ state: 'detached' })
  forgiveProblems(problems, /Path: markAllChatMessagesRead$/) // on its way when the chat was left
  // The list has to be empty after the whole walk, dialogs and menu included.
  expect(await unseen()).toEqual([])
})
