/*
 * Prepares two rooms that match the same search, of which the member owns one, then has a
 * newsletter made in the panel of another own room and checks what is offered, stored and listed.
 */
import { expect } from 'vitest'
import { openAs } from './member'
import { test } from './test'
import { drawWords } from './writing'

test('who owns a room makes a newsletter in its panel, for own rooms alone', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { data, changeSettings } = tenant
  changeSettings({ graphql_settings: { ...data.appSettings.graphql_settings, useAppSync: true } }) // JSON travels as text
  const ben = data.members[1]!
  const [room, otherRoom] = data.rooms.filter(({ ownerIds }) => ownerIds.includes(ben.id))
  otherRoom!.name = `Tide ${drawWords(random, 1)}`
  data.rooms.find(({ ownerIds }) => !ownerIds.includes(ben.id))!.name = `Tide ${drawWords(random, 1)}`

  await openAs(page, tenant, ben, `/rooms/${room!.id}/details`)
  const rows = page.getByRole('region', { name: 'Newsletters' }).getByRole('listitem')
  await expect.poll(() => rows.count()).toBe(1)
  await page.getByRole('button', { name: 'Add newsletter' }).click()
  await page.getByRole('combobox', { name: /room posts/ }).fill('Tide')
  const offered = page.getByRole('option')
  // The other `Tide` room is not this member's, so the list must hold this one option and no more.
  await expect.poll(() => offered.allTextContents()).toEqual([expect.stringContaining(otherRoom!.name)])
  await offered.click()

  const { length } = data.newsletters
  // The second row has to appear while this read is held, thus without waiting for the list to be
  // read again.
  const readAnew = tenant.hold('GetRoomNewsletters')
  await page.getByRole('button', { name: 'Create newsletter' }).dblclick()
  await expect.poll(() => rows.count()).toBe(2)
  readAnew()
  // Counting from the earlier length shows that the double click made one newsletter.
  expect(data.newsletters.slice(length)).toMatchObject([
    { roomIds: [room!.id, otherRoom!.id], settings: { frequency: 'weekly' }, htmlBodyDesignTemplate: { body: {} } },
  ])
  await expect.poll(() => page.evaluate(() => document.activeElement?.textContent)).toBe('Add newsletter')
  await rows.last().getByRole('button').click()
  await page.getByRole('button', { name: 'View schedule' }).waitFor()
})
