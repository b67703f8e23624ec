import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'

const [ada, ben, chiara, dmitri, eva, farid] = [1, 2, 3, 4, 5, 6]
const everybody = [ada, ben, chiara, dmitri, eva, farid]

function startPlugins() {
  const { tenant, ask } = startTenant()
  const create = (input: object, userId = chiara) =>
    ask(
      userId,
      `mutation ($input: CreatePluginInput!) {
        createPlugin(input: $input) { id active options acl { security includeUserGroupIds excludeUserGroupIds } }
      }`,
      { input },
    )
  return { tenant, ask, create }
}

const only = (include: object[], exclude: object[] = []) => ({
  security: 'custom',
  includeUserGroupIds: include,
  excludeUserGroupIds: exclude,
})
const crew = { type: 'group', id: 1 }
const bridge = { type: 'group', id: 2 }

test.each<[object | undefined, number[]]>([
  [undefined, everybody],
  [{ security: 'all' }, everybody],
  [{ security: 'superAdmin' }, [ada]],
  [{ security: 'appAdmin' }, [ada, chiara]],
  [{ security: 'teamAdmin' }, [ada, chiara, dmitri]],
  [{ security: 'internal' }, [ada, ben, chiara, dmitri, eva]],
  [{ security: 'external' }, [farid]],
  [only([bridge, { type: 'user', id: '2' }, { type: 'room', id: 5 }]), [ada, ben]],
  [only([crew], [bridge, { type: 'user', id: farid }]), [ben, chiara, dmitri, eva]],
  [only([], [bridge]), []],
])('a plugin for %j is found by nobody else', async (acl, expected) => {
  const { ask, create } = startPlugins()
  const { id } = await create({ type: 'MenuLink', label: 'Quokka', acl, options: { routeAlias: '/q', url: 'secret' } })
  const found = '{ getKeywordSearchResults(input: { keyword: "quokka" }) { results { ... on Plugin { id options } } } }'
  const searched = { results: [{ id, options: { routeAlias: '/q' } }] }
  const [seen, seenInSearch]: [number[], number[]] = [[], []]
  for (const userId of everybody) {
    const plugins: Answer[] = await ask(userId, '{ getPlugins { id options acl { security } typeSpecificProps } }')
    expect(plugins.filter(({ options, acl }) => options || acl)).toEqual([])
    if (plugins.some((plugin) => plugin.id === id && plugin.typeSpecificProps.url)) seen.push(userId)
    const answer = await ask(userId, found)
    expect([searched, { results: [] }]).toContainEqual(answer)
    if (answer.results.length) seenInSearch.push(userId)
  }
  expect([seen, seenInSearch]).toEqual([expected, expected])
})

test('the plugins of all, and their changes, are for application administrators', async () => {
  const { tenant, ask, create } = startPlugins()
  const { length } = tenant.data.plugins
  for (const query of [
    '{ getAllPlugins { id } }',
    'mutation { createPlugin(input: { type: "MenuLink" }) { id } }',
    'mutation { updatePlugin(input: { pluginId: 1, label: "Mine" }) { id } }',
    'mutation { deletePlugin(pluginId: 1) { id } }',
    'mutation { setPluginActive(pluginId: 1) { id } }',
    'mutation { setPluginInactive(pluginId: 1) { id } }',
  ])
    expect(await ask(dmitri, query)).toMatch(/^Only administrators/)
  expect(tenant.data.plugins).toHaveLength(length)
  expect(tenant.data.plugins[0]).toMatchObject({ label: 'Duty roster', active: true, deleted: false })

  const entries = [{ type: 'user', id: eva }, bridge, { type: 'badge', id: 3 }]
  const { acl } = await create({ type: 'HomeBlurb', acl: only(entries) })
  expect(acl.includeUserGroupIds).toEqual([
    { type: 'user', id: eva, displayName: 'Eva Brandt', alias: 'eva' },
    { ...bridge, name: 'Bridge' },
    { type: 'badge', id: 3 },
  ])
})

test('of a change each member hears what is for them', async () => {
  const { tenant, create } = startPlugins()
  const news = tenant.events.subscribe('pluginUpdated')({ appId: tenant.data.appSettings.vapp_id })
  const told = news.next()
  await create({ type: 'HomeBlurb', label: 'Bridge', acl: only([bridge]), options: { html: 'Ahoy' } })
  const tell = (await told).value.pluginUpdated as (_: unknown, listener: object) => object
  const heard = [ada, ben].map((userId) => tell({}, { userId }))
  expect(heard).toMatchObject([{ typeSpecificProps: { html: 'Ahoy' } }, { active: true }])
  expect(JSON.stringify(heard[0])).not.toMatch(/options|acl/)
  expect(JSON.stringify(heard[1])).not.toMatch(/Ahoy|Bridge/)
})

test('a menu link stands in the menu of those who have it, as long as it is on', async () => {
  const { ask, create } = startPlugins()
  const options = { routeAlias: '/created/1', svgIcon: { name: 'faShip' } }
  const { id } = await create({ type: 'MenuLink', label: 'Πλοία', acl: only([bridge]), options })
  const menu = async (userId: number) => {
    const { menuItems } = await ask(userId, '{ getMyMenu }')
    const entry = menuItems[`pl${id}`]
    expect(menuItems.apps.children.includes(`pl${id}`)).toBe(entry !== undefined)
    return entry && [entry.value, entry.href, entry.svgIcon.name]
  }
  const shown = ['Πλοία', '/created/1', 'faShip']
  expect([await menu(ada), await menu(ben)]).toEqual([shown, undefined])
  await ask(chiara, `mutation { setPluginInactive(pluginId: ${id}) { id } }`)
  expect(await menu(ada)).toBeUndefined()
  await ask(chiara, `mutation { setPluginActive(pluginId: ${id}) { id } }`)
  expect(await menu(ada)).toEqual(shown)
  await ask(chiara, `mutation { deletePlugin(pluginId: ${id}) { id } }`)
  expect(await menu(ada)).toBeUndefined()
})

test('members arrange their tiles, but for the locked ones and those whose link they do not see', async () => {
  const { tenant, ask } = startPlugins()
  const plugin = tenant.data.plugins.find(({ type }) => type === 'HomeFeedApps')!
  const read = () => ask(ben, '{ getPersonalHomefeedApps { id typeSpecificProps } }')
  const save = (linkIds: string[]) =>
    ask(
      ben,
      `mutation ($linkIds: [String!]) {
        updatePersonalHomefeedApps(input: { pluginId: ${plugin.id}, linkIds: $linkIds }) { id typeSpecificProps }
      }`,
      { linkIds },
    )
  expect([await read(), await save([])]).toEqual([[], 'There is no such plugin'])
  plugin.active = true
  const roster = { t: 'link', id: 'pl1', locked: true }
  const log = { t: 'link', id: 'pl15', locked: false }
  const room = { t: 'room', id: '1', locked: false }
  const calendar = { t: 'link', id: 'calendar', locked: false }
  const tasks = { t: 'link', id: 'tasks', locked: false }
  expect(await read()).toEqual([{ id: plugin.id, typeSpecificProps: [roster, log, room, calendar] }])

  const saved = await save(['calendar', 'tasks', 'l1', 'auditLog', 'nowhere', 'calendar'])
  expect(saved).toEqual({ id: plugin.id, typeSpecificProps: [roster, log, calendar, tasks, room] })
  expect((await save(['tasks', 'pl1'])).typeSpecificProps).toEqual([tasks, log, roster])
  // What administrators lock later stands there, too, and what they drop stays with those who have it.
  plugin.typeSpecificProps = [{ ...room, adminLocked: true }] as never
  expect(await read()).toMatchObject([{ typeSpecificProps: [{ ...room, locked: true }, tasks, log, { id: 'pl1' }] }])
})

test('the chat knows for whom it is, by a hash that no other member has', async () => {
  const { tenant, ask } = startPlugins()
  const chat = tenant.data.plugins.find(({ type }) => type === 'InjectableScript')!
  chat.active = true
  const read = async (userId: number) => {
    const plugins: Answer[] = await ask(userId, '{ getPlugins { id typeSpecificProps } }')
    return plugins.find(({ id }) => id === chat.id).typeSpecificProps
  }
  const [ofAda, ofFarid] = [await read(ada), await read(farid)]
  const hash = expect.stringMatching(/^[\da-f]{64}$/)
  expect(ofFarid).toEqual({ ...chat.typeSpecificProps, email: 'farid@nordlicht.example', userHash: hash })
  expect(ofAda.userHash).not.toBe(ofFarid.userHash)
  const [stored] = (await ask(ada, '{ getAllPlugins { id options typeSpecificProps } }')).filter(
    ({ id }: Answer) => id === chat.id,
  )
  expect(Object.keys(stored.typeSpecificProps)).toEqual(Object.keys(stored.options))
})
