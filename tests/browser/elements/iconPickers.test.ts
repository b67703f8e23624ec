/*
 * Drives the icon pickers of the workbench: uploading with and without cropping, designing an
 * icon, taking one from an address, refusing a small image, and searching icons by name. The
 * pickers print what they report into the page, and the tests read it there, next to the picture
 * shown and the element that has the focus. Pictures are made up in the size a step needs, since
 * the size decides whether a picture is taken as it is, cropped or refused.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { pickPicture } from '../pickPicture'
import { expectProblems, test } from '../test'
import { openWorkbench } from '../workbench'

const sizeOf = (page: Page, address: string) =>
  page.evaluate(async (src) => {
    // The picture is loaded a second time in the page, and decode waits until its natural size is
    // known, whatever size it is shown at.
    const image = Object.assign(new Image(), { src })
    await image.decode()
    return [image.naturalWidth, image.naturalHeight]
  }, address)

test('a picked image is cropped, uploaded and only then reported', async ({ page, problems, server }) => {
  const { tenant } = server
  const upload = 'POST /v2/attachments.json'
  await page.setViewportSize({ width: 390, height: 800 })
  await openWorkbench(page, tenant, 'iconpickers')
  const section = page.getByRole('region', { name: 'Icon pickers' })
  const pickIcon = async (width: number, height: number) => {
    await section.getByRole('button', { name: 'Add image' }).click()
    await pickPicture(page, 'Upload file', width, height)
  }
  // The first pre of the section holds the reports so far as a JSON list, oldest first.
  const reported = async (): Promise<{ address: string }[]> =>
    JSON.parse((await section.locator('pre').first().textContent())!)
  const expectReports = (count: number) => expect.poll(async () => (await reported()).length).toBe(count)

  // This picture already has the wanted size, so it is reported without a dialog for cropping.
  await pickIcon(256, 256)
  await expectReports(1)
  expect(await page.getByRole('dialog').count()).toBe(0)

  // larger than the window: what counts are the pixels of the image, not those on the screen
  await pickIcon(2000, 1200)
  const crop = page.getByRole('button', { name: 'Crop image' })
  await crop.waitFor()
  await expectSound(page, page.locator('body'), 'the crop dialog')
  await crop.click()
  await expectReports(2)
  // The second report is the cropped one: 2000 by 1200 has become a square of 256.
  expect(await sizeOf(page, (await reported())[1]!.address)).toEqual([256, 256])
  // Once the dialog has closed, the focus must be back on the button that the picking began with.
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('Add image')

  // the file picked last becomes the icon, also when its upload is the first to end
  const release = tenant.hold(upload, { times: 1 })
  // The answer to this upload is held back until release is called, so it stays in progress while
  // another file is picked.
  await pickIcon(256, 256)
  await section.getByRole('progressbar').waitFor()
  // A drop needs a DataTransfer of the browser's own, so it is built in the page and passed on as
  // a handle. At 300 by 300 the picture is above 256 and goes through the crop dialog.
  const dropped = await page.evaluateHandle(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 300, height: 300 })
    const image = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve))
    const transfer = new DataTransfer()
    transfer.items.add(new File([image!], 'dropped.png', { type: 'image/png' }))
    return transfer
  })
  await section.getByRole('button', { name: 'Add image' }).click()
  await page.getByRole('button', { name: 'Upload file' }).dispatchEvent('drop', { dataTransfer: dropped })
  await crop.click()
  // The third report comes while the first upload is still held, so it belongs to the dropped
  // file.
  await expectReports(3)
  // The wait begins before the release, or a quick answer could be missed.
  const answer = page.waitForResponse(/attachments\.json/)
  release()
  await (await answer).finished()
  const reports = await reported()
  // The late answer of the overtaken upload has arrived in full and must not have added a fourth
  // report.
  expect(reports).toHaveLength(3)
  // A report has to carry the address on the server, not one that exists in this browser alone.
  for (const { address } of reports) expect(address).toMatch(/^http.*\/cdn\/uploads\//)

  tenant.reply(upload, { status: 500 })
  await pickIcon(256, 256)
  await section.getByText('Error uploading inline attachment').waitFor()
  await expectProblems(problems, /a status of 500/)
  // After a failed upload the icon reported last is shown again, and the number of reports stays
  // at three.
  await expect.poll(() => section.locator('img').first().getAttribute('src')).toContain(reports[2]!.address)
  await expectReports(3)
})

test('an icon is designed by keyboard, or taken from an address within a sentence', async ({
  page,
  random,
  server: { tenant, url },
}) => {
  await page.setViewportSize({ width: 390, height: 800 })
  await openWorkbench(page, tenant, 'iconpickers')
  const dialog = page.getByRole('dialog')
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key)
  }
  const design = page.getByRole('button', { name: 'Design icon' })
  await design.press('Enter')
  await dialog.getByRole('option').first().waitFor()
  await press('ArrowDown', 'Enter')
  await expectSound(page, dialog, 'the icon designer')
  await dialog.getByRole('button', { name: 'Done' }).press('Enter')
  await dialog.waitFor({ state: 'detached' })
  // The button that opened the designer said "Design icon"; with an icon made, the one that has
  // the focus says "Edit icon".
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('Edit icon')

  // The drawn number makes the address new in each run, and the second parameter shows whether the
  // query survives an ampersand.
  const address = `${url}/cdn/logo.svg?v=${Math.floor(random() * 1e6)}&size=2`
  await page.getByRole('button', { name: 'Add image' }).press('Enter')
  await page.getByRole('button', { name: 'From an address' }).press('Enter')
  await dialog.getByRole('textbox').waitFor()
  // The sentence goes in at once, as a paste would, and the address must be found between its
  // brackets.
  await page.keyboard.insertText(`It is here (${address}), have a look.`)
  await dialog.getByRole('img', { includeHidden: true }).first().waitFor()
  await expectSound(page, dialog, 'the dialog for an address')
  await press('Enter')
  await dialog.waitFor({ state: 'detached' })
  const shown = page.getByRole('region', { name: 'Icon pickers' }).locator('img').first()
  await expect.poll(() => shown.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)
  // The last eight characters are the final digit of the drawn number and "&size=2", so a number
  // ending in 6 gives "6&size=2".
  expect(await shown.getAttribute('src')).toContain(address.slice(-8))
})

test('an image below the wanted size is refused, a larger one is shown once it is cropped', async ({
  page,
  server: { tenant },
}) => {
  await page.setViewportSize({ width: 390, height: 800 })
  await openWorkbench(page, tenant, 'iconpickers')
  // One short side is enough for a refusal: 600 exceeds the 512 of the cropped result below, 300
  // does not.
  await pickPicture(page, 'Choose icon', 300, 600)
  await page.getByRole('alert').getByText('This image is too small.').waitFor()
  const preview = page.getByAltText('Icon', { exact: true })
  // A refused picture leaves the former icon in place.
  expect(await preview.getAttribute('src')).toContain('/cdn/icon.svg')

  await pickPicture(page, 'Choose icon', 1600, 900)
  await page.getByRole('button', { name: 'Crop image' }).click()
  await page.getByText('"resizedFile, image/png"').waitFor()
  expect(await sizeOf(page, (await preview.getAttribute('src'))!)).toEqual([512, 512])
  await page.getByRole('button', { name: 'Revert to original' }).click()
  await expect.poll(() => preview.getAttribute('src')).toContain('/cdn/icon.svg')
})

test('only the icons near the view are fetched, however many names match', async ({ page, server: { tenant } }) => {
  await openWorkbench(page, tenant, 'iconpickers')
  const field = page.getByRole('combobox', { name: 'Search for icon by name' })
  await field.fill('a')
  const icons = page.getByRole('listbox', { name: 'Icons' })
  // aria-setsize tells how many names match, also those whose options are not in the page.
  const total = async () => Number(await icons.getByRole('option').first().getAttribute('aria-setsize'))
  await expect.poll(total).toBeGreaterThan(500)
  expect(await icons.getByRole('option').count()).toBeLessThan(40)
  await icons.locator('svg').first().waitFor()
  await expectSound(page, icons, 'icons')

  // the panel is scrolled and pressed without losing the field, which would close it
  await icons.hover()
  await page.mouse.wheel(0, 1e6)
  // aria-posinset counts from one, so the option whose position equals the total is the last.
  const last = icons.locator(`[aria-posinset="${await total()}"]`)
  await last.locator('svg').waitFor()
  await last.click()
  await page.getByText(/^"fa[A-Z]\w+"$/).waitFor()
  expect(await icons.count()).toBe(0)

  await field.click()
  await icons.waitFor()
  // Tab has to lead past the open list to the next button, not into the icons.
  await page.keyboard.press('Tab')
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('Choose icon')
})
