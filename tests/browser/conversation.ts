import type { Page } from 'playwright-core'

/** What a member sees below an open post, and writes there. */
export function conversationOf(page: Page) {
  /** Where the member writes: the composer, or in place of a comment. */
  const editor = page.locator('[role=textbox][contenteditable]')
  const comment = (text: string) => page.getByRole('article').filter({ hasText: text }).last()
  const thread = page.getByRole('region', { name: 'Comments' })
  const press = (name: string) => thread.getByRole('button', { name, exact: true }).click()
  return {
    thread,
    editor,
    comment,
    press,
    composer: page.getByRole('textbox', { name: /^Type your (comment|reply)/ }),
    /** Goes on by keyboard where the focus is. */
    async write(text: string) {
      await page.getByRole('textbox', { name: /^Type your comment/ }).click()
      await page.keyboard.type(text)
    },
    async answer(text: string) {
      await comment(text)
        .getByRole('button', { name: /^Comment: / })
        .first()
        .click()
    },
  }
}
