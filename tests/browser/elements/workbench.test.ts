/*
 * Drives the theme and icon parts of the workbench in a browser, against a tenant whose answers
 * and stored data the test can set and read. The first test takes one form through a refusal in
 * the page, a success, a reload and a failing answer. The second cuts off scripts by their address
 * and then lets them through again. Problems that a failure causes on purpose are matched with
 * `expectProblems` once the page has shown its reaction.
 */
import { expect } from 'vitest'
import { drawLook } from '../look'
import { rememberMember } from '../member'
import { expectProblems, test } from '../test'
import { openWorkbench } from '../workbench'

test('a saved theme repaints the page and loads again after a reload', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  await openWorkbench(page, tenant, 'theme')
  const theme = page.getByRole('region', { name: 'Theme' })
  // Waiting for the outcome makes the checks that follow run after the save has been settled. The
  // text is looked for inside the status, since "Primary color" is also the label of a field.
  const save = async (outcome: string) => {
    await theme.getByRole('button', { name: 'Save theme' }).click()
    await theme.getByRole('status').getByText(outcome).waitFor()
  }

  // Five digits are no color, so the page must name the field and send nothing.
  await theme.getByLabel('Primary color').fill('#12345')
  await save('Primary color')
  expect(tenant.received('POST /spinup.json')).toEqual([])

  // Three digits and no neutral palette: the settings with such a theme must load all the same.
  const { name } = drawLook(random)
  await theme.getByLabel('Primary color').fill('#1a7')
  await theme.getByLabel('Error color').fill('#c00')
  await theme.getByLabel('App name').fill(name)
  const icon = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg"/>')
  await theme.getByLabel('App icon').setInputFiles({ name: 'icon.svg', mimeType: 'image/svg+xml', buffer: icon })
  await save('success')
  await expect.poll(() => page.title()).toBe(name)
  // Each digit of the short form is doubled, 1 to 11, a to aa and 7 to 77, while the tenant keeps
  // the color as it was typed.
  await expect.poll(() => theme.getByLabel('Primary color').inputValue()).toBe('#11aa77')
  expect(tenant.data.appSettings.theme_color_a).toBe('#1a7')
  expect((await page.request.get(tenant.data.appSettings.app_icon_url!)).headers()['content-type']).toBe(
    'image/svg+xml',
  )
  await page.reload()
  await expect.poll(() => theme.getByLabel('Primary color').inputValue()).toBe('#11aa77')

  tenant.reply('POST /spinup.json', { status: 500 })
  await save('The theme was not saved')
  await expectProblems(problems, /a status of 500/, /failed with status code 500/)
})

test('code that does not come costs only its own part, and is asked for again', async ({
  page,
  problems,
  server: { tenant },
}) => {
  await rememberMember(page, tenant, tenant.data.members[0]!)
  await page.route(/SvgIconPreview/, (route) => route.abort())
  await page.goto('/workbench/icons')
  const icons = page.getByRole('region', { name: 'Icons' })
  await icons.getByText('dualTone').waitFor()

  await page.route(/assets\/Workbench/, (route) => route.abort())
  await page.reload()
  await page.getByRole('button', { name: 'Reload' }).waitFor()

  // Nothing is pressed after this: the icons must come by themselves once the requests go through.
  // In the last part below, the button is what brings them back.
  await page.unrouteAll()
  await icons.getByText('dualTone').waitFor()
  await expectProblems(problems, /ERR_FAILED/, /dynamically imported module/)

  await page.route(/assets\/start/, (route) => route.abort())
  await page.reload()
  const reload = page.getByRole('button', { name: 'Reload' })
  await reload.waitFor()
  await page.unrouteAll()
  await reload.click()
  await icons.getByText('dualTone').waitFor()
  await expectProblems(problems, /ERR_FAILED/, /preload/)
})
