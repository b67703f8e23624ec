/*
 * Follows a picked icon through reverting, saving and a colleague's change, and compares the
 * preview on the branding page with the icon in the tenant's settings. A preview with a blob
 * address is a picture that exists in the browser alone; one with the stored address comes from
 * the server. The steps build on one another in a single page, and saving a new app name serves as
 * the save that must leave the icon untouched. A second test opens the page as a member without
 * administrator rights.
 */
import { expect } from 'vitest'
import { drawLook } from '../look'
import { administratorOf, openAs, openElsewhere } from '../member'
import { pickPicture } from '../pickPicture'
import { test } from '../test'

test('an icon that was taken back stays as it was, and a saved one is not sent again', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { appSettings } = tenant.data
  // Read anew at each call, so it shows what the settings hold now and not what they held at the
  // start.
  const icon = () => tenant.data.appSettings.app_icon_url
  const stored = appSettings.app_icon_url!
  const preview = page.getByAltText('Icon', { exact: true }).first()
  const pick = async () => {
    await pickPicture(page, 'Choose icon', 900, 700)
    await page.getByRole('button', { name: 'Crop image' }).click()
    await expect.poll(() => preview.getAttribute('src')).toMatch(/^blob:/)
  }
  // A fresh name at each call makes the title a sure sign that this save has come through, not an
  // earlier one.
  const saveName = async () => {
    const { name } = drawLook(random)
    await page.getByRole('textbox', { name: 'App name' }).fill(name)
    await page.getByRole('button', { name: 'Save', exact: true }).click()
    await expect.poll(() => page.title()).toContain(name)
    expect(tenant.data.appSettings.app_name).toBe(name)
    await page.getByText('Updating theme settings...').waitFor({ state: 'detached' }) // nothing can be written below it
  }
  const revert = page.getByRole('button', { name: 'Revert to original' }).first()
  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, administratorOf(tenant), '/branding/logo')
  await revert.waitFor()
  expect(await revert.isDisabled()).toBe(true)

  await pick()
  // Going to the other tab and back must not lose the picked picture.
  await page.getByRole('tab', { name: 'Theme' }).click()
  await page.getByRole('tab', { name: 'Name, icon and banner' }).click()
  expect(await preview.getAttribute('src')).toMatch(/^blob:/)
  await revert.click()
  expect(await preview.getAttribute('src')).toContain(stored)
  // Reverting disables the very button that was pressed, so the focus has to move on to a control
  // that still works.
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('Choose icon')
  await saveName()
  expect(icon()).toBe(stored)

  await pick()
  await saveName()
  expect(icon()).not.toBe(stored)
  expect(await revert.isDisabled()).toBe(true)
  // The stored icon now differs from the one this page sent. If the page sent its picture again
  // with the next name, the colleague's icon would be overwritten and the last comparison would
  // fail.
  tenant.changeSettings({ app_icon_url: stored }) // by a colleague
  await expect.poll(() => preview.getAttribute('src')).toContain(stored)
  await saveName()
  expect(icon()).toBe(stored)

  const { name } = drawLook(random)
  await page.getByRole('textbox', { name: 'App name' }).fill(name)
  // a double press, whose second one hits the preview's own buttons
  await page.getByRole('button', { name: 'Preview', exact: true }).dblclick({ delay: 50 })
  await page.getByRole('button', { name: 'Revert changes' }).waitFor()
  // The name was never saved, so it would be gone if the second press had reverted the changes.
  expect(await page.getByRole('textbox', { name: 'App name' }).inputValue()).toBe(name)
})

test('members who are no administrators are led home', async ({ browser, server: { tenant } }) => {
  const member = tenant.data.members.find(({ adminLevel }) => adminLevel === 'none')!
  const page = await openElsewhere(browser, tenant, member, '/branding')
  await expect.poll(() => new URL(page.url()).pathname).toBe('/')
})
