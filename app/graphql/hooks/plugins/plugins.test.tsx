import { act } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { GET_KEYWORD_SEARCH_RESULTS } from '~/graphql/gql/src/search/query/getKeywordSearchResults'
import { type PluginType, useAllPlugins, usePlugins } from './pluginsHooksIndex'

/** A tenant with these plugins alone, numbered from 1. */
function tenantWith(plugins: { type: PluginType; [field: string]: unknown }[]) {
  const tenant = createTenant()
  const [sample] = tenant.data.plugins
  tenant.data.plugins = plugins.map((plugin, index) => ({ ...sample!, ...plugin, id: index + 1 }))
  return tenant
}

const like = (typeSpecificProps: unknown) => ({ type: 'CustomLikeIcon' as const, typeSpecificProps })
test.each([
  ['the first that fits', [like({ type: 'roomId', roomId: '5' }), like({ type: 'allPosts' })], 1],
  ['one for all posts before one for the room', [like({}), like({ type: 'roomId', roomId: 5 })], 1],
  ['none for another room or form', [like({ type: 'roomId', roomId: 6 }), like({ type: 'formId', formId: 5 })], null],
  ['one for the form', [like({ type: 'postId', postId: 5 }), like({ type: 'formId', formId: '9 ' })], 2],
  ['one without readable settings', [like('{"type":')], 1],
  ['none of another type', [{ ...like({}), type: 'PostPrinter' as const }], null],
  ['none whose id only begins like its own', [like({ type: 'roomId', roomId: '5a' })], null],
])('a post of room 5 and form 9 gets %s', async (_, plugins, id) => {
  const { latest } = renderHookWithTenant(() => usePlugins({ type: 'CustomLikeIcon' }), { tenant: tenantWith(plugins) })
  await expect.poll(() => latest().loading).toBe(false)
  expect(latest().getAvailablePlugin({ roomId: 5, formId: 9 })?.id ?? null).toBe(id)
})

test('a private post, which has room 0, is for no plugin whose room nobody has typed', async () => {
  const tenant = tenantWith([like({ type: 'roomId', roomId: '' }), like({ type: 'roomId' })])
  const { latest } = renderHookWithTenant(() => usePlugins({ type: 'CustomLikeIcon' }), { tenant })
  await expect.poll(() => latest().isPluginActive).toBe(true)
  expect(latest().getAvailablePlugin({ roomId: 0 })).toBeNull()
})

test('a list that is fetched anew stays meanwhile, and after a failure', async () => {
  const tenant = tenantWith([like({})])
  const { said, latest } = renderHookWithTenant(() => usePlugins({ type: 'CustomLikeIcon' }), { tenant })
  await expect.poll(() => latest().isPluginActive).toBe(true)
  const before = said.length
  await act(() => latest().refetch())
  tenant.reply('GetPlugins', { error: 'Out of order' })
  await act(() => expect(latest().refetch()).rejects.toThrow('Out of order')) // told to who asked, and to no other reader
  expect(
    said.slice(before).filter(({ loading, error, isPluginActive }) => loading || error || !isPluginActive),
  ).toEqual([])
})

test('administrators see no deleted plugins, and of the earlier system only the menu links', async () => {
  const tenant = tenantWith([
    { type: 'HomePage', deleted: true },
    { type: 'HomeBlurb', isLegacy: true },
    { type: 'MenuLink', isLegacy: true },
    { type: 'MenuLink' },
    { type: 'HomePage' },
  ])
  const { latest } = renderHookWithTenant(() => useAllPlugins(), { tenant })
  await expect.poll(() => latest().loading).toBe(false)
  const { redesignPlugins, menuLinkPlugins } = latest().data
  expect([redesignPlugins, menuLinkPlugins].map((list) => list.map(({ id }) => id))).toEqual([[5], [3, 4]])
})

test('what members get of a plugin, what administrators get, and what a search finds, each stays as it is', async () => {
  const settings = { type: 'intercomChat', routeAlias: '/chat', url: 'https://chat.example' }
  const tenant = tenantWith([
    { type: 'InjectableScript', typeSpecificProps: settings, options: settings },
    { type: 'MenuLink', typeSpecificProps: settings, options: settings, label: 'Quokka' },
  ])
  const use = () => [usePlugins({ type: 'InjectableScript' }).data, useAllPlugins().data.menuLinkPlugins] as const
  const { latest, client } = renderHookWithTenant(use, { tenant })
  await expect.poll(() => latest().map(({ length }) => length)).toEqual([1, 1])
  const { data } = await client.query({
    query: GET_KEYWORD_SEARCH_RESULTS,
    variables: { input: { keyword: 'quokka' } },
  })
  expect(data?.getKeywordSearchResults?.results).toMatchObject([{ options: { routeAlias: '/chat' } }])
  const [[chat], [link]] = latest()
  expect(chat?.typeSpecificProps).toMatchObject({ email: 'ada@nordlicht.example' })
  expect(link?.options).toEqual(settings)
})
