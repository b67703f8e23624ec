/*
 * Opens the collection page through its route against a simulated tenant and checks what an
 * address leads to. Each test makes its own tenant and changes its data or its replies, before the
 * page is opened or while it is open. The cases run from finding a collection by number or key,
 * through failing requests and a late menu, to a page that stays open while its collection
 * changes.
 */
import { ApolloClient } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { renderWithTenant, type Setting } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import { announceMenuNews } from '~/graphql/hooks/menu/menuNews'
import { routes } from '~/navigation/routes'
import CollectionView from '.'

const page = (
  <Switch>
    <Route path={routes.collection}>
      <CollectionView />
    </Route>
  </Switch>
)
const open = (address: string, setting: Setting = {}) =>
  renderWithTenant(page, { userId: 2, start: `/collection/${address}`, ...setting })
const heading = (name: string) => screen.findByRole('heading', { name })
const GONE = 'This is gone, or not open to you.'

// A key wins over a number at its start: 1st-aid leads to First aid, though 1 is a collection too.
// 1abc matches no key and falls back to collection 1. The name constructor is inherited by plain
// objects, so a careless lookup would find something there.
test.each([
  ['1', 'Welcome on board'],
  ['welcome', 'Welcome on board'],
  ['regatta', 'Everything for the regatta'],
  ['1st-aid', 'First aid'],
  ['1st-deck', 'Safety at sea'],
  ['1abc', 'Welcome on board'],
  ['2', undefined],
  ['fleetSection', undefined],
  ['constructor', undefined],
  ['99999999999', undefined],
])('the address %s leads to %s', async (address, name) => {
  const tenant = createTenant()
  const { collections, menu } = tenant.data
  menu.menuItems['1st-aid'] = { ...menu.menuItems.regatta!, id: '1st-aid', value: 'First aid' }
  // For the address 2 the second collection keeps its own audience, which shuts this user out. In
  // the other rows it is open to all and can be found by the end of its href.
  if (address !== '2')
    Object.assign(collections[1]!, { href: '/collection/1st-deck', config: { showToAll: true, items: [] } })
  const { client } = open(address, { tenant })
  await (name ? heading(name) : screen.findByText(GONE))
  // there its tiles and its audience would change other collections, groups and what a search has found
  expect(Object.keys(client.cache.extract() as object).filter((key) => /^(Collection|Group)/.test(key))).toEqual([])
})

test.each([
  ['regatta', 'No such key', 'Everything for the regatta'],
  ['1abc', 'No such key', 'Welcome on board'],
  ['welcome', 'Not now', 'Not now'],
  ['regatta', '', 'The server can’t be reached. Please check your connection and try again.'],
])('the address %s, whose key meets the error "%s" or a lost line, shows "%s"', async (address, error, shown) => {
  const tenant = createTenant()
  // Taken out before it is replaced, or the wrapper below would call itself without end.
  const { execute } = tenant
  tenant.execute = async (...request) => {
    if (request[0].operationName !== 'GetCollectionFromLegacyKey') return execute(...request)
    if (error) return { errors: [{ message: error }], data: null }
    // fetch rejects with a TypeError when no answer arrives, so a lost line throws here instead of
    // answering with errors.
    throw new TypeError('Failed to fetch')
  }
  open(address, { tenant })
  await screen.findByText(shown)
})

test('an entry of the menu does not stand in for the collection that it leads to', async () => {
  const tenant = createTenant()
  const { menuItems } = tenant.data.menu
  menuItems.welcome = { id: 'welcome', __typename: 'Link', value: 'Welcome', href: '/collection/welcome' }
  const answer = tenant.hold('GetCollectionFromLegacyKey')
  const { client } = open('welcome', { tenant })
  // readQuery gives null until the whole menu is in the cache. Only from then on could the menu's
  // entry be mistaken for the collection, whose own answer is still held.
  await waitFor(() => expect(client.readQuery({ query: GET_MY_MENU })).not.toBeNull())
  // Lets pending updates be drawn, so that a premature "No results" would be there to be found by
  // the next line.
  await act(async () => {})
  expect(screen.queryByText('No results')).toBeNull()
  answer()
  await heading('Welcome on board')
})

test.each<[string, Parameters<Tenant['reply']>[1], string]>([
  ['fails', { error: 'No menu today' }, 'No menu today'],
  ['is empty', { body: { data: { getMyMenu: { order: [], menuItems: {} } } } }, 'The menu could not be loaded.'],
])('the tiles wait for a menu that %s', async (_, reply, reason) => {
  const tenant = createTenant()
  const recover = tenant.reply('GetMyMenu', reply)
  open('1', { tenant })
  await screen.findByText(reason)
  // Ends the prepared reply before the button is pressed, so the second request gets the tenant's
  // real menu.
  recover()
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect((await screen.findByRole('link', { name: 'Crew lounge' })).getAttribute('href')).toBe('/rooms/4')
  expect(screen.queryByText('No results')).toBeNull()
})

test('an open page follows its collection, whatever fails meanwhile', async () => {
  const tenant = createTenant()
  const { config } = tenant.data.collections[0]!
  const { client, rerender, sent } = open('welcome', { tenant })
  const drawWith = (client: ApolloClient) => rerender(<ApolloProvider client={client}>{page}</ApolloProvider>)
  // Puts the page under this provider before the heading is taken. The later call then changes
  // only the client and not the tree, so the heading can be compared as the same element.
  drawWith(client)
  const shown = await heading('Welcome on board')
  const tiles = () => screen.getAllByRole('listitem').map(({ textContent }) => textContent)
  const change = async () => {
    const { length } = sent
    await act(async () => {
      announceMenuNews()
      announceMenuNews.flush()
    })
    // Without this wait the checks could run before the page has asked anything, and pass on what
    // was there before.
    await waitFor(() => expect(sent.length).toBeGreaterThan(length))
  }

  config.items.reverse()
  const recover = tenant.reply('GetCollectionFromLegacyKey', { error: 'Not now' })
  await change()
  // The tiles are reversed on the server, but the request failed, so the old order stays on the
  // screen.
  expect(tiles()[0]).toBe('Crew lounge')
  recover()
  await change()
  await waitFor(() => expect(tiles().at(-1)).toBe('Crew lounge'))

  drawWith(new ApolloClient({ cache: client.cache, link: client.link }))
  // toBe compares the element itself: a page that was emptied and drawn anew for the new client
  // would fail here.
  expect(await heading('Welcome on board')).toBe(shown)

  config.showToAll = false
  await change()
  await screen.findByText(GONE)
})
