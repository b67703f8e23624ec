import type { Page } from 'playwright-core'

/** Presses a button and picks an image of this size in the file dialog that opens. */
export async function pickPicture(page: Page, button: string, width: number, height: number) {
  const picture = await page.evaluate(
    ([width, height]) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      canvas.getContext('2d')!.fillRect(0, 0, width! / 2, height!)
      return canvas.toDataURL().split(',')[1]!
    },
    [width, height],
  )
  const dialog = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: button }).click()
  const name = `${width}.png`
  await (await dialog).setFiles({ name, mimeType: 'image/png', buffer: Buffer.from(picture, 'base64') })
}
