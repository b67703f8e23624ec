import type { Page } from 'playwright-core'

/** Puts HTML on the clipboard as another program does, and leaves the focus where it is. */
export async function copyElsewhere(page: Page, html: string) {
  await page.evaluate((text) => {
    const fill = (event: ClipboardEvent) => {
      event.clipboardData!.setData('text/html', text)
      event.preventDefault()
      event.stopImmediatePropagation()
    }
    window.addEventListener('copy', fill, { capture: true, once: true })
  }, html)
  await page.keyboard.press('Control+C')
}
