/*
 * Makes a room from a category of the menu while three things come in between: a large banner, a
 * change of the app's settings and a refused save. The wizard is filled in first, then the
 * settings change and the first save fails, and the second save must still send everything that
 * was entered. After that the room is checked in the tenant's data, in the menu and by its loaded
 * banner.
 */
import { readFileSync } from 'node:fs'
import { parse } from 'node:path'
import { expect } from 'vitest'
import { drawMember, openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a member makes a room of a category of the menu, whatever comes in between', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { menu, members, groups, rooms, appSettings } = tenant.data
  const [category, name, folder, groupName, reason] = Array.from({ length: 5 }, () => drawWords(random, 2))
  Object.assign(menu.menuItems.fleetSection!, { value: category, children: [], allowCreate: true, alwaysVisible: true })
  groups[1]!.name = groupName!
  const member = drawMember(tenant, random)
  const inGroup = members.find(({ groupIds }) => groupIds.includes(groups[1]!.id))!
  await openAs(page, tenant, member)

  const nav = page.getByRole('navigation', { name: 'Menu' })
  await nav.getByRole('button', { name: `Create a room: ${category}` }).click()
  const wizard = page.getByRole('dialog', { name: 'Create a room' })
  const press = (button: string) => wizard.getByRole('button', { name: button, exact: true }).click()
  await wizard.getByRole('radio', { name: 'Group Tasks' }).check()
  await press('Continue')

  const picked = page.waitForEvent('filechooser')
  await press('Choose banner')
  // The zero bytes behind the photo bring the file above four million bytes without touching the
  // picture itself, which ends before them.
  const buffer = Buffer.concat([readFileSync('tenant/photos/winter.jpg'), Buffer.alloc(4e6)])
  await (await picked).setFiles({ name: 'pier.jpg', mimeType: 'image/jpeg', buffer })
  await wizard.getByRole('textbox', { name: 'Room name' }).fill(name!)
  await press('Continue')
  await press('Add a folder')
  await page.keyboard.type(folder!)
  await press('Continue')
  await press('Continue')
  await wizard.getByRole('combobox', { name: 'Owners' }).fill(groupName!)
  await page.getByRole('option', { name: groupName }).last().click()

  // Has to be reached before the settings are changed, as the title of the open page is expected
  // to follow that change.
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  tenant.changeSettings({ app_name: name, app_icon_url: `${appSettings.app_icon_url}?${random()}` })
  await expect.poll(() => page.title()).toBe(name)
  // Only the first save is refused. The wizard stays open with its content, so the same button is
  // enough for the second try.
  tenant.reply('CreateRoom', { error: reason, times: 1 })
  await press('Save')
  await page.getByRole('alert').getByText(reason!).waitFor()
  await expectProblems(problems, new RegExp(reason!))
  await press('Save')

  await page.getByRole('button', { name: 'Room settings' }).waitFor()
  await wizard.waitFor({ state: 'detached' })
  const room = rooms.at(-1)!
  expect(new URL(page.url()).pathname).toBe(`/rooms/${room.id}`)
  // "Tasks" and "Meetings" come with the chosen template, and the folder typed in the wizard
  // follows them.
  expect(room).toMatchObject({ name, folders: [{ name: 'Tasks' }, { name: 'Meetings' }, { name: folder }] })
  expect(room.ownerIds).toEqual(expect.arrayContaining([member.id, inGroup.id]))
  // The entries are joined with commas, so the category "Boats" and the room "Pier" must give
  // "Boats,Pier": the room stands right behind its category.
  await expect.poll(async () => (await nav.locator('li').allTextContents()).join()).toContain(`${category},${name}`)
  const banner = page.getByRole('main').locator(`img[src*="${parse(room.bannerIconUrl!).name}"]`)
  await expect.poll(() => banner.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(960)
})
