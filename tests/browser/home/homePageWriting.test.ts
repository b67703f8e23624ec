import { expect } from 'vitest'
import { administratorOf, openAs } from '../member'
import { pastePictures } from '../pastePictures'
import { test } from '../test'
import { drawWords } from '../writing'

test('a home page is saved with all that its administrator is still at work on', async ({
  page,
  random,
  server: { tenant },
}) => {
  const plugin = tenant.data.plugins.find(({ type }) => type === 'HomePage')!
  Object.assign(plugin, { active: true, options: { isNewDesign: true } })
  const [greeting, notice, text] = [drawWords(random), drawWords(random), drawWords(random)]
  await page.setViewportSize({ width: 1280, height: 1400 }) // nothing scrolls away under the dragged item
  await openAs(page, tenant, administratorOf(tenant), '/branding/homepage')

  const items = page.getByRole('group', { name: /^(Site|Rich text)/ })
  const lastName = () => items.last().getAttribute('aria-label')
  const add = async (name: string) => {
    await page.getByRole('button', { name: 'Add component' }).click()
    await page.getByRole('menuitem', { name }).click()
    return items.last()
  }
  const edit = (item: typeof items) => item.getByRole('button', { name: 'Edit', exact: true }).click()

  for (const words of [greeting, notice]) {
    await edit(await add('Site builder content'))
    const designer = page.getByRole('dialog')
    await designer.getByRole('button', { name: 'Add text' }).click()
    await designer.getByLabel('Text').fill(`${words}, {{displayName}}`)
    await designer.getByRole('button', { name: 'Done' }).click()
  }
  await add('Site banner')
  const links = page.getByRole('group', { name: 'Site links' })
  await edit(await add('Site links'))
  await links.getByRole('combobox', { name: 'Add apps' }).fill('Calendar')
  await page.getByRole('option', { name: 'Calendar', exact: true }).click()

  const finishUpload = tenant.hold('POST /v2/attachments.json')
  await edit(await add('Rich text editor content'))
  const written = page.getByRole('group', { name: 'Rich text editor content' })
  await written.locator('[contenteditable=true]:focus').waitFor()
  await page.keyboard.type(text)
  await pastePictures(page, ['tide.svg', 'buoy.svg'])
  await expect.poll(() => written.getByRole('progressbar').count()).toBe(2)

  // its pictures find it at another place
  const [from, to] = [written.locator('.drag-handle'), links.locator('.drag-handle')]
  await from.hover()
  await page.mouse.down()
  await to.hover({ force: true }) // the item itself is under the pointer
  await page.mouse.up()
  await expect.poll(lastName).toBe('Site links')

  await page.getByRole('button', { name: 'Save', exact: true }).click()
  finishUpload()
  await page.getByText('Plugin successfully updated').waitFor()
  await page.reload()
  await written.getByText(text).waitFor()
  await expect.poll(() => written.locator('.inline-image').count()).toBe(2)
  await links.getByText('Calendar').waitFor()
  for (const [place, words] of [greeting, notice].entries())
    await items.nth(place).locator('iframe').contentFrame().getByText(words).waitFor()
  expect(await lastName()).toBe('Site links')
})
