/*
 * Edits the menu under a switched account while the same menu changes from elsewhere. The edits
 * are collected in the editor and sent together on confirming, which fails once and is then
 * repeated. At the end the stored tree, the favorites and the page of a third member, open all the
 * while, must hold both the edits and the changes made beside them.
 */
import { expect } from 'vitest'
import { drawMember, openElsewhere, rememberMember } from '../member'
import { profileButton } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'
import { editorOf } from './menuEditor'

test('an administrator of the organisation rearranges the menu in the name of a super administrator', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { menu, chats } = tenant.data
  const [ada, ben, chiara] = [1, 2, 3].map((id) => drawMember(tenant, random, { id }))
  const [name, chat, reason] = Array.from({ length: 3 }, () => drawWords(random, 2)) as [string, string, string]
  const bensPage = await openElsewhere(browser, tenant, ben!, '/notifications')
  // The page starts as chiara; the switch below makes it act as ada until the changes are
  // confirmed.
  await rememberMember(page, tenant, chiara!)
  await page.goto('/menuEditor')
  const { main, dialog, press, edit, choose, save } = editorOf(page)
  await press('Switch account')
  await profileButton(page, ada!).waitFor()

  const newCategory = main.getByRole('button', { name: 'New category' })
  await newCategory.click()
  await dialog.getByRole('textbox', { name: 'Name' }).fill(name)
  await save()
  await edit(name)
  await choose('Parent', 'Fleet')
  await choose('Sort After', 'North Sea')
  await save()
  await page.getByText(`${name} has been moved`).waitFor()
  // A trial run checks that the button could be clicked without clicking it, and fails after two
  // seconds if something covers it.
  await newCategory.click({ trial: true, timeout: 2000 }) // no notice lies over it

  // what happens beside the editor changes the same menu
  const sidebar = page.getByRole('navigation', { name: 'Menu' })
  await sidebar.getByRole('button', { name: 'Favorite: My tasks' }).click()
  // Ben makes this chat with ada, so it enters her menu while her edits are still unsaved.
  const query = `mutation { createChatRoom(input: { userIds: [${ada!.id}], name: "${chat}" }) { id } }`
  await tenant.execute({ query }, ben!.id)
  await sidebar.getByText(chat).waitFor()

  await edit('Drafts')
  await choose('Parent', 'Services')
  await choose('Sort After', 'My training')
  await save()
  await edit('Scheduled posts')
  await press('Hide From Menu')
  await edit('North Sea')
  await press('Delete')

  await main.getByRole('button', { name: 'Save Changes' }).click()
  // A copy is needed, as the live list compared with itself would be equal whatever happened to
  // it.
  const before = structuredClone(menu.order)
  tenant.reply('UpdateMenuFromEdit', { error: reason, times: 1 })
  await press('Confirm and switch back')
  await dialog.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The refused attempt must leave the stored order alone, and the dialog open for another try.
  expect(menu.order).toEqual(before)
  await press('Confirm and switch back')
  await profileButton(page, chiara!).waitFor()
  expect(new URL(page.url()).pathname).toBe('/')

  const created = Object.values(menu.menuItems).find(({ value }) => value === name)!
  const childrenOf = (id: string) => menu.menuItems[id]?.children
  expect(menu.order).toEqual(before)
  // The category was sorted after North Sea, which was deleted later, and it still keeps its place
  // before ashoreSection.
  expect(childrenOf('fleetSection')).toEqual(['polarisSection', created.id, 'ashoreSection', 'archiveSection'])
  expect(childrenOf('servicesSection')).toEqual([
    'apps',
    'training',
    'drafts',
    'c1',
    'c2',
    'regatta',
    'reports',
    'support',
  ])
  expect(childrenOf('hiddenSection')).toEqual(['scheduled', 'featured'])
  expect(childrenOf('mineSection')).toEqual(['vpp', 'bookmarks'])
  // The chat is newer than the menu that the editor began with, and saving must not wipe it out.
  expect(childrenOf('chatsSection')).toContain(`l${chats.at(-1)!.id}`)
  // The star was pressed under the switched account, so it belongs to member 1 and not to member
  // 3.
  expect(menu.favorites).toEqual({ 1: ['calendar', 'l1', 'tasks'], 2: ['l1'] })
  const bensRows = bensPage.getByRole('navigation', { name: 'Menu' }).getByRole('listitem')
  // This page was opened before the edits and is never reloaded, so the new order has to reach it
  // by itself.
  await expect.poll(async () => (await bensRows.allInnerTexts()).join()).toContain('My training,Drafts,')
})
