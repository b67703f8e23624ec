import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { administratorOf, openAs, openElsewhere, supportOf } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { pickPicture } from '../pickPicture'
import { test } from '../test'
import { drawWords } from '../writing'

const path = '/miniappmanagement'
const button = (place: Page | Locator, name: string | RegExp) => place.getByRole('button', { name, exact: true })

test('a cancelled upload, a deployment and two administrators leave a mini app, and each other, in order', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const { data } = tenant
  const [own, theirs] = data.groups.slice(-2).map((group) => Object.assign(group, { name: drawWords(random, 2) }))
  const [account] = data.miniAppAccounts
  account!.name = drawWords(random, 2)
  // on the second page of the list
  const app = data.miniApps.findLast(({ status }) => status === 'Stopped')!
  app.name = drawWords(random, 2)
  const open = async (page: Page) => {
    await page.getByRole('combobox').click()
    await page.getByRole('option', { name: account!.name }).click()
    await page.getByText(data.miniApps[19]!.name, { exact: true }).scrollIntoViewIfNeeded()
    await button(page, `Show details and actions ${app.name}`).click()
  }
  const give = async (page: Page, name: string) => {
    const dialog = page.getByRole('dialog')
    await dialog.getByRole('combobox').fill(name)
    await page.getByRole('option', { name }).click()
    await button(dialog, 'Confirm').click()
    await dialog.waitFor({ state: 'detached' })
  }
  await openAs(page, tenant, administratorOf(tenant), path)
  const other = await openElsewhere(browser, tenant, supportOf(tenant), path)
  await Promise.all([open(page), open(other)])

  const dialog = page.getByRole('dialog')
  const [uploaded, typed] = [drawWords(random, 2), drawWords(random, 2)]
  const endUpload = tenant.hold('harbour.zip')
  await button(page, 'Create mini app').click()
  await dialog.getByRole('textbox', { name: 'Name' }).fill(uploaded)
  await dialog.getByRole('combobox', { name: 'Framework' }).click()
  await page.getByRole('option', { name: 'Uploaded front end' }).click()
  await dialog
    .locator('input[type=file]')
    .setInputFiles({ name: 'harbour.zip', mimeType: 'application/zip', buffer: Buffer.from('PK') })
  await button(dialog, 'Create mini app').click()
  await expect.poll(() => tenant.received('harbour.zip').length).toBe(1)
  await button(dialog, 'Cancel').click()
  await dialog.waitFor({ state: 'detached' })
  await button(page, 'Endpoint').click()
  await dialog.getByRole('textbox').fill(typed)
  endUpload()
  await page.getByText('The mini app is being set up.').waitFor()
  expect(await dialog.getByRole('textbox').inputValue()).toBe(typed)
  expect(data.miniApps.at(-1)!.name).toBe(uploaded)
  await button(dialog, 'Close').click()

  const appUrl = app.metadata.app_url
  await button(page, 'Endpoint').click()
  await button(dialog, 'Confirm').click()
  await page.getByText('The endpoint is set.').waitFor()
  expect(app.metadata.app_url).toBe(appUrl)

  await button(page, 'Deploy').click()
  await button(dialog, 'Deploy new containers').click()
  await dialog.waitFor({ state: 'detached' })
  await page.getByText('Status: Deploying').waitFor()
  await button(page, 'Refresh').click()
  await page.getByText('Running tasks: 1').waitFor()
  expect(app.tasks.desiredCount).toBe(1)

  // of two icons the last one counts
  const address = `${data.origin}/cdn/icon.svg?${random()}`
  await button(page, 'Name and icon').click()
  await pickPicture(page, 'Upload image', 64, 64)
  await dialog.getByRole('combobox', { name: 'Icon' }).click()
  await page.getByRole('option', { name: 'Address of an image' }).click()
  await dialog.getByRole('textbox', { name: 'Address' }).fill(address)
  await button(dialog, 'Confirm').click()
  await dialog.waitFor({ state: 'detached' })
  expect(app.pluginDetails[0]!.custom_config_code.iconUrl).toBe(address)

  await Promise.all([page, other].map((each) => button(each, 'Groups with access').click()))
  await give(page, own!.name)
  await give(other, theirs!.name)
  const names = Object.values(app.metadata.groups!).map(({ group_name }) => group_name)
  expect(names).toEqual(expect.arrayContaining([own!.name, theirs!.name]))
})

test('by keyboard alone a database password is copied and a title changed, in light and dark', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { miniApps } = tenant.data
  const app = miniApps[0]!
  app.name = drawWords(random, 2)
  const password = drawWords(random, 1)
  app.metadata.mysql_database_info!.password = password
  app.pluginDetails = []
  const main = page.getByRole('main')
  const dialog = page.getByRole('dialog')
  const press = async (element: Locator, key?: 'Shift+Tab') => {
    await tabTo(page, element, key)
    await page.keyboard.press('Enter')
  }
  await page.context().grantPermissions(['clipboard-read'])
  for (const colorScheme of ['light', 'dark'] as const) {
    const title = drawWords(random, 2)
    await showIn(page, tenant, colorScheme)
    await openAs(page, tenant, administratorOf(tenant), path)
    const unseen = await watchFocus(page)
    await press(page.getByRole('combobox', { name: 'Hosting account' }))
    await page.getByRole('option').first().and(page.locator(':focus')).waitFor()
    await page.keyboard.press('Enter')
    await press(button(page, `Show details and actions ${app.name}`))
    await button(page, 'Deploy').waitFor()
    await expectSound(page, main, `the apps, ${colorScheme}`)

    await press(button(page, 'Database access'), 'Shift+Tab')
    await press(button(dialog, 'Copy').nth(3))
    expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(password)
    await expectSound(page, dialog, `its database, ${colorScheme}`)
    await press(button(dialog, 'Close').last())
    await dialog.waitFor({ state: 'detached' })

    const opener = button(page, 'Name and icon')
    await press(opener)
    const field = dialog.getByRole('textbox', { name: 'Name' })
    await field.and(page.locator(':focus')).waitFor()
    await page.keyboard.press('ControlOrMeta+A')
    await page.keyboard.type(title)
    await expectSound(page, dialog, `its name, ${colorScheme}`)
    await press(button(dialog, 'Confirm'))
    await dialog.waitFor({ state: 'detached' })
    await opener.and(page.locator(':focus')).waitFor()
    expect(app.pluginDetails[0]!.custom_config_code).toEqual({ title, iconUrl: '', screenType: 'wide' })
    expect(await unseen()).toEqual([])
  }
})
