import type { Page } from 'playwright-core'

/** Pastes one picture for each name. No browser lets a test put files on the clipboard. */
export const pastePictures = (page: Page, names: string[]) =>
  page.evaluate((given) => {
    const clipboardData = new DataTransfer()
    const picture =
      '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="30"><rect width="40" height="30"/></svg>'
    for (const name of given) clipboardData.items.add(new File([picture], name, { type: 'image/svg+xml' }))
    document.activeElement!.dispatchEvent(
      new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }),
    )
  }, names)
