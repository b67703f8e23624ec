/*
 * Opens a collection from the menu of a narrow screen, first with its request dropped and then
 * again by a button. From there it follows the link to a folder in the last room and goes back.
 * The link must then be in view again without any scrolling by the test.
 */
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('on a phone, a collection leads to the folders of its rooms, and back to the same place', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { rooms, collections, menu } = tenant.data
  const [name, folderName, title] = [drawWords(random, 2), drawWords(random, 2), drawWords(random, 2)]
  const member = drawMember(tenant, random)
  // Useful rooms have the member in them, hold at least one folder and own a menu entry, which for
  // room 12 is l12.
  const own = rooms.filter(
    ({ id, memberIds, folders }) => memberIds.includes(member.id) && folders.length && `l${id}` in menu.menuItems,
  )
  // The last folder of the last room lies furthest down, so coming back to the top would be
  // noticed.
  const room = own.at(-1)!
  const folder = room.folders.at(-1)!
  folder.name = folderName
  const [collection] = collections
  collection!.value = name
  collection!.config.items = own.map(({ id }) => ({ itemId: `l${id}`, type: 'room', hideFolders: false }))
  await publishPost(tenant, { userId: room.ownerIds[0]!, roomId: room.id, folderId: folder.id, title })

  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, member)
  // Requests are dropped until the returned function is called, however often the page asks.
  const reconnect = tenant.reply('GetCollectionFromLegacyKey', { drop: true })
  await page.getByRole('banner').getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('link', { name, exact: true }).click()
  const main = page.getByRole('main')
  const tryAgain = main.getByRole('button', { name: 'Try again' })
  await tryAgain.waitFor()
  await expectProblems(problems, /Failed to (load|fetch)/)
  reconnect()
  await tryAgain.click()
  await main.getByRole('heading', { name }).waitFor()
  await expectSound(page, main, 'a collection on a phone')

  await main.getByRole('link', { name: room.name, exact: true }).scrollIntoViewIfNeeded()
  const link = main.getByRole('link', { name: folderName })
  await link.scrollIntoViewIfNeeded()
  await link.click()
  await main.getByText(title).waitFor()
  await page.goBack()
  const isInView = async () => {
    // A link that isn't drawn has no box and counts as y -1, out of view. On this screen of 800, y
    // 640 is in view and 812 is not.
    const { y = -1 } = (await link.boundingBox()) ?? {}
    return y > 0 && y < 800
  }
  await expect.poll(isInView).toBe(true)
})
