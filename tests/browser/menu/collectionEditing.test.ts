/*
 * Rearranges a collection as an administrator who doesn't see all of its rooms, and then reads it
 * as a member it is for and as one who is excepted. While a tile is still being dragged, the
 * collection is renamed from outside, so the page has to take in the news without losing the drag.
 * Order, hidden folders and audience are saved together and checked from the side of the readers.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { settled } from '../accessibility'
import { administratorOf, openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

/** Those that are being put in order. */
const tiles = (page: Page) => page.locator('[aria-roledescription=draggable]:not([inert] *)')

test('the members that a collection is for see its tiles in order, also those that the administrator can’t see', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, groups, rooms, collections } = tenant.data
  const admin = administratorOf(tenant)
  const group = groups.find(({ name }) => name === 'Galley')!
  const [cook, other] = members.filter(
    ({ adminLevel, groupIds }) => groupIds.includes(group.id) && adminLevel === 'none',
  )
  const collection = collections.find(({ value }) => value === 'Safety at sea')!
  // Items that aren't rooms yield an empty list and fall out, while the others keep their order.
  const tiled = collection.config.items.flatMap(({ itemId }) => rooms.find(({ id }) => `l${id}` === itemId) ?? [])
  for (const room of tiled)
    Object.assign(room, { name: drawWords(random, 2), memberIds: [...room.memberIds, cook!.id] })
  const names = tiled.map(({ name }) => name)
  collection.value = drawWords(random, 2)
  // Keeps the items alone, so that the audience is set by this test and by nothing stored before.
  collection.config = { items: collection.config.items }

  await openAs(page, tenant, admin, '/collections')
  await page.getByRole('button', { name: `Edit: ${collection.value}` }).click()
  // names[1] is absent, as this room is hidden from the administrator.
  await expect.poll(() => tiles(page).allInnerTexts()).toEqual([names[0], names[2], 'Weather at sea'])
  await tiles(page).first().scrollIntoViewIfNeeded()
  await settled(page)
  await tiles(page).last().hover()
  await page.mouse.down()
  await tiles(page).first().hover()
  await expect.poll(() => tiles(page).allInnerTexts()).toEqual(['Weather at sea', names[0], names[2]])
  const newName = drawWords(random, 2)
  // Put before the last item, directly in the store, while the mouse button is still down.
  collection.config.items.splice(-1, 0, { itemId: 'pl1', type: 'link', hideFolders: null }) // by a colleague
  const rename = `mutation { updateCollection(input: { id: ${collection.id}, value: "${newName}" }) }`
  await tenant.execute({ query: rename }, admin.id)
  // The new heading shows that the page has taken in the change before the tile is let go.
  await page.getByRole('heading', { name: newName }).waitFor()
  await page.mouse.up()
  // The placeholder goes when the drop is over, and only then is the next control used.
  await expect.poll(() => page.locator('[data-dnd-placeholder]').count()).toBe(0)
  await page.getByRole('checkbox', { name: `Hide folders: ${names[0]}` }).check()

  await page.getByRole('switch', { name: 'Show whom it is for' }).check()
  const pick = async (label: string, name: string) => {
    await page.getByRole('combobox', { name: label }).fill(name)
    await page.getByRole('option', { name }).click()
  }
  await pick('Show this collection to', group.name)
  await pick('except for:', other!.displayName)
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByText('Saved collection').waitFor()

  await openAs(page, tenant, cook!, collection.href)
  const links = page.getByRole('main').getByRole('link')
  const folderOf = (tile: number) => page.locator(`a[href^="/rooms/${tiled[tile]!.id}?folder="]`)
  await folderOf(1).first().waitFor()
  const shown = (await links.allInnerTexts()).filter((text) => names.includes(text) || text === 'Weather at sea')
  // The unseen room keeps the second place: from 0, 1, 2, Weather the order becomes Weather, 1, 0,
  // 2.
  expect(shown).toEqual(['Weather at sea', names[1], names[0], names[2]])
  // The links to folders of another room are already there, so none for this one means hidden and
  // not late.
  expect(await folderOf(0).count()).toBe(0)

  const query = `{ getMyMenu getCollectionFromId(id: ${collection.id}) { id } }`
  // The same member asks for the whole menu too, so the name could not slip out that way either.
  const answer = await tenant.execute({ query }, other!.id)
  expect(answer).toMatchObject({ data: { getCollectionFromId: null } })
  expect(JSON.stringify(answer)).not.toContain(collection.value)
})
