/*
 * Two members have the same room open in pages of their own, and what its owner does in one must
 * reach the other without a reload. The owner renames the room, then deletes it; the second page
 * has to show the new heading, then end up at the start page with the message that the room wasn't
 * found.
 */
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('who has a room open sees its new name, and reads why it is gone once its owner has deleted it', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const [, ben, , dmitri] = tenant.data.members
  const room = tenant.data.rooms[0]! // Ben's
  const [name, newName] = Array.from({ length: 2 }, () => drawWords(random, 2)) as [string, string]
  room.name = name
  await openAs(page, tenant, ben!, '/rooms/1')
  const otherPage = await openElsewhere(browser, tenant, dmitri!, '/rooms/1')
  const otherHeading = (text: string) => otherPage.getByRole('heading', { name: text }).first().waitFor()
  await otherHeading(name)

  const press = (button: string) => page.getByRole('button', { name: button, exact: true }).click()
  await press('Room settings')
  await page.getByRole('tabpanel').getByRole('textbox', { name: 'Room name' }).fill(newName)
  await press('Save')
  await otherHeading(newName)

  await press('Delete this room')
  await press('Confirm')
  await expect.poll(() => new URL(page.url()).pathname).toBe('/')
  await otherPage.getByText(tenant.data.languageMap.room_not_found!).waitFor()
  expect(new URL(otherPage.url()).pathname).toBe('/')
  // A count doesn't wait, so it comes after the other page has shown the message: by then the
  // deletion has had its effect, and zero here means more than that nothing has arrived yet.
  expect(await page.getByText(tenant.data.languageMap.room_not_found!).count(), 'for who has deleted it').toBe(0)
  await otherPage.context().close()
})
