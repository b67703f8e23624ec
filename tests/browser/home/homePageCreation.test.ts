/*
 * Creates home pages from the branding page, first with the designer's script blocked, then with
 * it delayed, and finally an empty one. The length of the plugins array tells whether something
 * was created, so it is noted before the first attempt. At the end a member of the chosen group
 * opens the app and must be greeted by the page made from the template.
 */
import { expect } from 'vitest'
import { administratorOf, openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a group gets a home page from the template, but not before the designer has made it', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { appSettings, groups, members, plugins } = tenant.data
  // The ampersand and the angle brackets have to reach the heading of the finished page as plain
  // text.
  const [begun, name] = [drawWords(random), `${drawWords(random, 1)} & <Crew>`]
  appSettings.app_name = name
  const earlier = plugins.find(({ type }) => type === 'HomePage')!
  // The home page that exists already is restricted to administrators, so the reader, whose
  // adminLevel is none, should get the new one.
  Object.assign(earlier, { active: true, acl: { ...earlier.acl, security: 'appAdmin' } })
  const group = groups.find(({ type }) => type === 'local')!
  const reader = members.find(({ groupIds, adminLevel }) => groupIds.includes(group.id) && adminLevel === 'none')!
  const { length } = plugins

  const script = '**/mail-designer/**'
  await page.route(script, (route) => route.abort())
  await openAs(page, tenant, administratorOf(tenant), '/branding/homepage')
  const label = page.getByRole('textbox', { name: 'Custom label' })
  // Typed but not saved; it has to survive the dialogs and the creations, as the last look at the
  // field confirms.
  await label.fill(begun)
  const dialog = page.getByRole('dialog')
  const create = dialog.getByRole('button', { name: 'Create plugin' })
  const begin = async (way: string) => {
    await page.getByRole('button', { name: 'Create new Homepage' }).click()
    await page.getByRole('button', { name: way }).click()
    await create.waitFor()
  }
  await begin('Create from template')
  await create.click()
  const reason = page.getByText('The designer could not be loaded.')
  await expect.poll(() => reason.count()).toBe(2) // in its place, and as the answer to the press
  await expectProblems(problems, /The script of the mail designer did not come/, /^Failed to load resource/)
  await page.keyboard.press('Escape')
  await dialog.waitFor({ state: 'detached' })

  let sendScript = () => {}
  // The function given to a promise runs at once, so sendScript is already the real resolver when
  // it is called below.
  const isSent = new Promise<void>((resolve) => {
    sendScript = resolve
  })
  // The blocking route goes first, then requests for the script wait until sendScript is called.
  await page.unroute(script)
  await page.route(script, (route) => isSent.then(() => route.continue()))
  await begin('Create from template')
  await dialog.getByRole('switch', { name: 'Show security settings' }).click()
  await dialog.getByRole('combobox', { name: 'Who can see this plugin' }).click()
  await page.getByRole('option', { name: 'Custom user and group mapping' }).click()
  await dialog.getByRole('combobox', { name: 'Turn this plugin on for' }).fill(group.name)
  await page.getByRole('option', { name: group.name }).first().click()
  await create.click()
  // Create has been pressed but the script is still held back, so nothing may have been added.
  // Once it is sent, the same press must finish the work without another.
  expect(plugins).toHaveLength(length)
  sendScript()
  await dialog.waitFor({ state: 'detached' })
  expect(plugins).toHaveLength(length + 1)

  await begin('Create empty')
  await create.click()
  await dialog.waitFor({ state: 'detached' })
  // Skips the earlier plugins and the one from the template. Matching against an array also
  // demands its length, so exactly one more was made.
  expect(plugins.slice(length + 1)).toMatchObject([{ type: 'HomePage', options: { isNewDesign: true } }])
  expect(await label.inputValue()).toBe(begun)

  const home = await openElsewhere(browser, tenant, reader)
  const shown = home.locator('iframe').contentFrame()
  await shown.getByRole('heading', { name: `Welcome to ${name}` }).waitFor()
  await shown.getByText('Forty ships').waitFor()
  expect(await shown.getByAltText('App Logo').getAttribute('src')).toBe(appSettings.app_logo)
})
