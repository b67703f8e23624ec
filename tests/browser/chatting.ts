import type { Page } from 'playwright-core'

/** Of the sample tenant, with members 1 to 5. */
export const CREW_CHAT = '/rooms/101/chat'

/** A chat as its members see it, and what they do there. */
export function chatOf(page: Page) {
  const field = page.locator('footer').getByRole('textbox')
  const rows = page.locator('.chat-message')
  async function sendFiles(...names: string[]) {
    const chooser = page.waitForEvent('filechooser')
    const dialog = page.getByRole('dialog')
    await page.getByRole('button', { name: 'Attach file' }).press('Enter')
    await dialog.getByRole('button', { name: 'Add attachment' }).press('Enter')
    await (await chooser).setFiles(names.map((name) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })))
    await dialog.getByRole('button', { name: 'Upload', exact: true }).press('Enter')
  }
  return {
    list: page.getByRole('region', { name: 'Messages' }),
    rows,
    /** Where new messages are written. */
    field,
    message: (text: string) => rows.filter({ hasText: text }),
    async write(text: string) {
      await field.fill(text)
      await field.press('Enter')
    },
    /** Opens the dialog that sends files, and has it send these. */
    sendFiles,
    async sendFile(name: string) {
      await sendFiles(name)
      await rows.filter({ hasText: name }).waitFor()
    },
    /** Those of the given texts that the list shows, from top to bottom, as often as it does. */
    async order(...texts: string[]) {
      const shown = await rows.allTextContents()
      return shown.flatMap((row) => texts.filter((text) => row.includes(text)))
    },
  }
}
