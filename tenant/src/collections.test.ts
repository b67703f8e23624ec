/*
 * Tests collections through GraphQL: whom their audience lets find them, what each reader is told
 * about that audience, and who may change them. `openTenant` gives each test its own tenant;
 * `save` sends a change, by Chiara unless told otherwise, and `create` adds a collection and
 * returns it as stored. Refusals arrive as text, and a page that a member may not see as null.
 */
import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'

const [ada, ben, chiara, dmitri, eva, farid] = [1, 2, 3, 4, 5, 6]
const everybody = [ada, ben, chiara, dmitri, eva, farid]
const [CREW, BRIDGE] = [1, 2]

function openTenant() {
  const { tenant, ask } = startTenant()
  const save = (name: 'createCollection' | 'updateCollection', input: object, userId = chiara) =>
    ask(userId, `mutation ($input: CollectionInput!) { ${name}(input: $input) }`, { input })
  async function create(config: object) {
    expect(await save('createCollection', { value: 'Quokka', config: { items: [], ...config } })).toBeNull()
    // A new collection is added at the end of the list, which is how it is found without its id in
    // the answer.
    return tenant.data.collections.at(-1)!
  }
  return { tenant, ask, save, create }
}

// Nobody is the default, and `showToAll` outweighs a blacklist. Allowed users and groups add up:
// Ben and, through Bridge, Ada. In the last row the crew loses Farid by name and Ada through
// Bridge, although Crew is allowed.
test.each<[object, number[]]>([
  [{}, []],
  [{ showToAll: true, usersBlacklist: [ben] }, everybody],
  [{ usersAllowed: [ben], groupsAllowed: [BRIDGE] }, [ada, ben]],
  [{ groupsAllowed: [CREW], usersBlacklist: [farid], groupsBlacklist: [BRIDGE] }, [ben, chiara, dmitri, eva]],
])('a collection for %j is found by nobody else', async (audience, expected) => {
  const { ask, create } = openTenant()
  const { id, href } = await create(audience)
  // The keyword is in small letters while the collection is called 'Quokka', so the search must
  // ignore case.
  const search = '{ getKeywordSearchResults(input: { keyword: "quokka" }) { results { ... on Collection { id } } } }'
  const pages = `{ getCollectionFromId(id: ${id}) { value } }`
  const inMenu: number[] = []
  const inSearch: number[] = []
  const opened: number[] = []
  for (const userId of everybody) {
    const { menuItems }: Answer = await ask(userId, '{ getMyMenu }')
    if (Object.values<Answer>(menuItems).some((item) => item.href === href)) inMenu.push(userId)
    if ((await ask(userId, search)).results.length) inSearch.push(userId)
    if (await ask(userId, pages)) opened.push(userId)
  }
  expect([inMenu, inSearch]).toEqual([expected, expected])
  // Ada and Chiara can open a collection that neither their menu nor their search shows. Going
  // through `everybody` keeps the order of `opened` and prevents doubles.
  expect(opened, 'administrators look after all').toEqual(
    everybody.filter((userId) => [ada, chiara, ...expected].includes(userId)),
  )
})

test('an old address opens the page, and whom it is for is told to administrators alone', async () => {
  const { tenant, ask } = openTenant()
  // The key of an old address is the last part of `href`.
  tenant.data.collections[1]!.href = '/collection/2nd-deck'
  const page = `{ getCollectionFromLegacyKey(key: "2nd-deck") {
    id config { usersAllowed { id type alias } groupsAllowed { id type name } items { id itemId } }
  } }`
  expect(await ask(chiara, page)).toMatchObject({
    id: 2,
    config: {
      usersAllowed: [{ id: chiara, type: 'user', alias: 'chiara' }],
      groupsAllowed: [{ id: BRIDGE, type: 'group', name: 'Bridge' }],
    },
  })
  // Lets Ben open the page, so that the nulls below come from hiding the audience and not from a
  // refusal.
  tenant.data.collections[1]!.config.usersAllowed!.push(ben)
  const { config } = await ask(ben, page)
  expect(config).toMatchObject({ usersAllowed: null, groupsAllowed: null })
  expect(config.items[0]).toEqual({ id: 'l2', itemId: 'l2' })
  // Eva isn't in the audience and gets no page at all.
  expect(await ask(eva, page)).toBeNull()
})

test('collections are changed by application administrators, and every menu hears of it', async () => {
  const { tenant, ask, save, create } = openTenant()
  // A deep copy, as a change inside a stored collection would otherwise alter `before` as well and
  // go unnoticed.
  const before = structuredClone(tenant.data.collections)
  for (const refused of [
    ask(dmitri, '{ getCollections { id } }'),
    ask(dmitri, 'mutation { deleteCollection(collectionId: 1) }'),
    save('createCollection', { value: 'Mine' }, dmitri),
    save('updateCollection', { id: 1, value: 'Mine' }, dmitri),
  ])
    expect(await refused).toMatch(/^Only administrators/)
  expect(tenant.data.collections).toEqual(before)

  const news = tenant.events.subscribe('menuUpdates')({ appId: tenant.data.appSettings.vapp_id, userId: 0 })
  const hear = async (change: Promise<unknown>) => {
    // Starts waiting before the change is made. If the change announced nothing, this promise
    // would stay open and the test would run into its time limit.
    const told = news.next()
    await change
    expect((await told).done).toBe(false)
  }
  await hear(create({ showToAll: true }))
  const { id, href } = tenant.data.collections.at(-1)!
  await hear(save('updateCollection', { id, value: 'Wombat', href: '/collection/elsewhere' }))
  // The update takes the new name but keeps the address, and a `config` that isn't sent stays as
  // it was.
  expect(tenant.data.collections.at(-1)).toMatchObject({ id, value: 'Wombat', href, config: { showToAll: true } })
  await hear(ask(chiara, `mutation { deleteCollection(collectionId: ${id}) }`))
  // The list is as before the creation, so deleting leaves no trace and touches no other
  // collection.
  expect(tenant.data.collections).toEqual(before)
  expect(JSON.stringify(await ask(ben, '{ getMyMenu }'))).not.toContain('Wombat')
})
