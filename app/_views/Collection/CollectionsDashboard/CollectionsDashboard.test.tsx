/*
 * Drives the administrators' list of collections as a user would, against a simulated tenant whose
 * stored data is checked afterwards. Replies are made to fail, held back or replaced, so that
 * saves, deletions and reads of the list overlap in a known order. What the tests guard is that
 * drafts outlive changes around them, that a save is stored once, and that it doesn't undo what
 * others have changed.
 */
import { act, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { menuOf } from 'tenant/src/resolvers/menu/menuOf'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { announceMenuNews } from '~/graphql/hooks/menu/menuNews'
import CollectionsDashboard from '.'

/**
 * An open dialog can hide the rest of the page from the accessible tree, so hidden groups are
 * counted too. Groups without an aria-label drop out, which leaves the cards.
 */
const names = () =>
  screen.queryAllByRole('group', { hidden: true }).flatMap((group) => group.getAttribute('aria-label') ?? [])
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
const card = (name: string) => within(screen.getByRole('group', { name }))
const nameFields = () => screen.getAllByRole<HTMLInputElement>('textbox', { name: 'Name' })

/** An application administrator, who isn't in room 6 of the second collection. */
async function open(tenant = createTenant()) {
  const { sent } = renderWithTenant(<CollectionsDashboard />, { tenant, userId: 3 })
  // The list is read from the tenant, so a test that went on before this name appears would find
  // no cards.
  await screen.findByText('Safety at sea')
  return { tenant, sent, collections: () => tenant.data.collections }
}

test('a list that could not be read can be tried again, and one that is null is empty', async () => {
  const tenant = createTenant()
  // Fails one request only; the reply that is set below then answers the one from "Try again".
  tenant.reply('GetCollections', { error: 'The sea is rough', times: 1 })
  renderWithTenant(<CollectionsDashboard />, { tenant, userId: 3 })
  await screen.findByText('The sea is rough')
  tenant.reply('GetCollections', { body: { data: { getCollections: null } } })
  await press('Try again')
  await screen.findByText('No collections yet')
})

test('new collections stay while others are deleted, filtered and saved, and are stored once', async () => {
  const { tenant, collections } = await open()
  // In capitals, to show that the filter ignores case.
  await userEvent.type(screen.getByRole('textbox', { name: 'Filter by name' }), 'SAFE')
  expect(names()).toEqual(['Safety at sea'])
  await press('New collection')
  await press('New collection')
  const [first, second] = nameFields()
  await userEvent.type(first!, 'Safer still')
  await userEvent.type(second!, 'Half a')

  tenant.reply('DeleteCollection', { error: 'The tide is out', times: 1 })
  await press('Delete: Safety at sea')
  await press('Delete')
  await screen.findByText('The tide is out')
  // The cards are still called "New collection" although names were typed: a card is named by its
  // collection, not by the draft in its form. They also stay in spite of the filter, which their
  // names don't match.
  expect(names()).toEqual(['Safety at sea', 'New collection', 'New collection'])
  // The dialog has stayed open after the failure, so the same button tries again.
  await press('Delete')
  await expect.poll(names).toEqual(['New collection', 'New collection'])
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  expect(collections()).toHaveLength(1)

  tenant.reply('createCollection', { error: 'The crew is ashore', times: 1 })
  const save = screen.getAllByRole('button', { name: 'Save' })[0]!
  await userEvent.click(save)
  await screen.findByText('The crew is ashore')
  // While the answer is held, both clicks of the double click fall into the running save. A form
  // that didn't guard against this would store the collection twice.
  const answer = tenant.hold('createCollection')
  await userEvent.dblClick(save)
  answer()
  // the server may give the number of the deleted one again
  await expect.poll(names).toEqual(['Safer still', 'New collection'])
  expect(collections().map(({ value }) => value)).toEqual(['Welcome on board', 'Safer still'])
  // The other draft has come through the deletion, the failed save and the new list.
  expect(nameFields().map(({ value }) => value)).toEqual(['Half a'])
})

test.each([null, { updateCollection: null }])(
  'a save is a success whatever the server says, such as %j',
  async (data) => {
    const { tenant } = await open()
    await press('Edit: Safety at sea')
    // Something has to change first, as the save button is disabled otherwise.
    await userEvent.type(nameFields()[0]!, ' 7')
    tenant.reply('UpdateCollection', { body: { data } })
    await press('Save')
    await expect.poll(() => screen.queryByRole('button', { name: 'Save' })).toBeNull()
    expect(screen.queryByRole('alert')).toBeNull()
  },
)

test('a list that could not be read after a save follows with the next news', async () => {
  const { tenant, collections } = await open()
  await press('New collection')
  await userEvent.type(nameFields()[0]!, 'Fire drill')
  // With after: 1 the first read passes and the second, which follows the save, fails.
  tenant.reply('GetCollections', { error: 'The sea is rough', after: 1, times: 1 }) // the first looks what there is
  await press('Save')
  await screen.findByText('The sea is rough')
  // The save has succeeded, so the new card is gone, but the list on the screen is still the one
  // from before.
  await expect.poll(names).toEqual(['Welcome on board', 'Safety at sea'])
  // Changes the server's list once more, so that the names below can only come from a fresh read.
  collections().shift()
  act(() => {
    announceMenuNews()
    announceMenuNews.flush()
  })
  await expect.poll(names).toEqual(['Safety at sea', 'Fire drill'])
})

test('a save waits for a list that knows of it, and not for one that was asked for before', async () => {
  const { tenant, sent } = await open()
  await press('New collection')
  await userEvent.type(nameFields()[0]!, 'Fire drill')
  const { length } = sent
  // Holds one read only. It was asked for before the save and so can't know of the new collection;
  // the read after the save is answered normally.
  const answer = tenant.hold('GetCollections', { times: 1 })
  act(() => {
    announceMenuNews()
    announceMenuNews.flush()
  })
  // The held request must be on its way before the save starts, or the save's own read would be
  // the one that is held.
  await expect.poll(() => sent.length).toBeGreaterThan(length)
  await press('Save')
  await expect.poll(names).toEqual(['Welcome on board', 'Safety at sea', 'Fire drill'])
  // Released only at the end, which proves that the save didn't wait for it.
  answer()
})

test('only what was changed is asked about, and a new collection goes with its edit', async () => {
  const { sent } = await open()
  await press('New collection')
  const audience = () => screen.getByRole<HTMLInputElement>('switch', { name: 'Show whom it is for' })
  expect(audience().checked).toBe(true) // it is for nobody
  const save = () => screen.getByRole('button', { name: 'Save' })
  await userEvent.type(nameFields()[0]!, 'x')
  expect(save()).toHaveProperty('disabled', false)
  // Back to an empty name, which is what the form began with, so there is nothing to save or to
  // ask about.
  await userEvent.type(nameFields()[0]!, '{Backspace}')
  expect(save()).toHaveProperty('disabled', true)
  await press('Cancel')
  expect(names()).toHaveLength(2)

  await press('New collection')
  await userEvent.click(screen.getByRole('checkbox', { name: 'Hide the folders of all rooms' }))
  await press('Cancel')
  const question = within(await screen.findByRole('dialog'))
  // Two stored ones and the new one: the question alone takes nothing away.
  expect(names()).toHaveLength(3)
  await userEvent.click(await question.findByRole('button', { name: 'Confirm' }))
  await expect.poll(names).toHaveLength(2)

  await press('Edit: Safety at sea')
  expect(audience().checked).toBe(false)
  // Showing the audience is no change of the collection, so the cancel below asks nothing.
  await userEvent.click(audience())
  await screen.findByText('Bridge')
  await press('Cancel')
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(sent.flatMap(Object.keys).filter((name) => /^(create|update|delete)/i.test(name))).toEqual([])
})

test('a save holds what colleagues have changed meanwhile, and rooms that the administrator isn’t in', async () => {
  const tenant = createTenant()
  const menu = menuOf(tenant.data, 3)
  // Room link pl3 has no address in this menu, yet it has to be among the saved tiles at the end.
  const menuItems = { ...menu.menuItems, pl3: { ...menu.menuItems.pl3, href: null } }
  tenant.reply('GetMyMenu', { body: { data: { getMyMenu: { ...menu, menuItems } } } })
  const { collections } = await open(tenant)
  await press('Edit: Safety at sea')
  const tiles = card('Safety at sea')
  await userEvent.click(await tiles.findByRole('button', { name: 'Remove: Safety first' }))
  await userEvent.type(await tiles.findByRole('combobox'), 'Crew lounge')
  await userEvent.click(await screen.findByRole('option', { name: 'Crew lounge' }))
  await userEvent.click(await tiles.findByRole('checkbox', { name: 'Hide folders: Crew lounge' }))

  // From here on the stored collection is changed behind the open form, as a colleague's save
  // would do it.
  const { config } = collections()[1]!
  const [first, unseen, ...rest] = config.items
  config.items = [first!, unseen!, { itemId: 'l14', type: 'room', hideFolders: false }, ...rest]
  config.usersAllowed = [3, 5]
  await press('Save')
  await expect.poll(() => screen.queryByRole('button', { name: 'Save' })).toBeNull()
  // The administrator hasn't touched the audience, so the users that were stored meanwhile stay.
  expect(collections()[1]).toMatchObject({
    value: 'Safety at sea',
    config: { usersAllowed: [3, 5], groupsAllowed: [2] },
  })
  // The first tile is gone, as it was removed in the form. l6, which this administrator can't see,
  // and the colleague's l14 keep their places, and l4 comes last with its folders hidden.
  expect(collections()[1]!.config.items.map(({ itemId, hideFolders }) => [itemId, hideFolders])).toEqual([
    ['l6', false],
    ['l14', false],
    ['l8', false],
    ['pl3', null],
    ['l4', true],
  ])
})
