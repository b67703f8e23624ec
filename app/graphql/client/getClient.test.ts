/*
 * Runs the client against a server that listens for the whole run, and judges both ends: what a
 * caller gets, and what the server has recorded as requests, sockets and subscriptions. Each test
 * starts with a session of member 1 in the cookies and an empty list of requests, and afterwards a
 * client without a tenant is built to end the connections. The client is shared state as well:
 * getClient replaces it, unless updateLinksOnly asks for new links under the running one.
 */
import type { ApolloClient } from '@apollo/client'
import { endSession } from 'kits/session-native/deadSession'
import { clearSessionKeys, HEADER_COPY, setCookie } from 'kits/session-native/keyStore'
import * as reload from 'kits/session-native/reload'
import { endStay } from 'kits/session-native/stay'
import { listen } from 'tenant/src/listen'
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { SET_SHOW_HIDE_SETTING } from '~/graphql/gql/src/settings/mutation/setShowHideSetting'
import { TURN_ON_APP_SYNC } from '~/graphql/gql/src/settings/mutation/turnOnAppSync'
import { GET_AVAILABLE_LANGUAGES } from '~/graphql/gql/src/settings/query/getAvailableLanguages'
import { GET_SHOW_HIDE_SETTINGS } from '~/graphql/gql/src/settings/query/getShowHideSettings'
import { APP_SETTINGS_CHANGED } from '~/graphql/gql/src/settings/subscription/appSettingsChanged'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { askAhead } from './askAhead'
import { statusOf } from './errorsOf'
import { isRefusal } from './failurePhrase'
import { getClient } from './getClient'
import { onReconnect } from './websocket/transports'

let server: Awaited<ReturnType<typeof listen>>
beforeAll(async () => {
  server = await listen('dist')
})
afterAll(() => server.stop())
afterEach(async () => {
  await getClient({ appSettings: { vapp_id: 1, app_name: '' } }) // closes the websockets
  // The next test counts subscriptions from zero, so one that lingers here would spoil its
  // numbers.
  await vi.waitFor(() => expect(server.tenant.events.count('appSettingsChanged')).toBe(0))
})
beforeEach(() => {
  const keys = server.tenant.sessions.open(1)
  setCookie('session_key', keys.session_key)
  setCookie('shared_key', keys.shared_key)
  // Emptied in place, so that received finds only what the coming test has sent.
  server.tenant.requests.length = 0
  vi.spyOn(console, 'log').mockReturnValue()
})

/**
 * A function, because server is set only in beforeAll. Both levels are copied, so a test may
 * change its graphql_settings without changing what the server itself holds.
 */
const settings = (useAppSync = false) => {
  const { appSettings } = server.tenant.data
  return { ...appSettings, graphql_settings: { ...appSettings.graphql_settings, useAppSync } }
}
const appId = () => server.tenant.data.appSettings.vapp_id

/** Listens to changed settings and counts the events. */
async function listenToSettings(client: ApolloClient) {
  // Takes errors as well as events, so a subscription that fails shows up as a call without the
  // right app id.
  const heard = vi.fn()
  const before = server.tenant.events.count('appSettingsChanged')
  client
    .subscribe({ query: APP_SETTINGS_CHANGED, variables: { appId: appId() } })
    .subscribe({ next: ({ data }) => heard(data?.appSettingsChanged?.appId), error: heard })
  // subscribe returns before the server knows of it. A change made earlier than this would be
  // heard by nobody.
  await vi.waitFor(() => expect(server.tenant.events.count('appSettingsChanged')).toBe(before + 1))
  return heard
}

test('what was asked ahead goes to the first who asks the same, but for the newest, and to no other member', async () => {
  const { client } = await getClient({ appSettings: settings() })
  const query = GET_POST_LIST
  const ask = async (type: string) => {
    const variables = { input: { type, pageSize: 3 } }
    const { data } = await client.query({ query, variables, fetchPolicy: 'network-only' })
    return data?.getPostList?.postList?.length
  }
  const requests = () => server.tenant.received('GetPostList').length
  // Three are asked ahead, but home is there twice and costs one request: 2 in all.
  for (const type of ['home', 'featuredPosts', 'home']) askAhead(client, query, { input: { type, pageSize: 3 } })
  await vi.waitFor(() => expect(requests()).toBe(2), 5000)
  // The elements are evaluated from left to right, so requests() is read after the answer is in.
  // The first to ask for home gets the waiting answer and the count stays at 2, in spite of
  // network-only; the second finds it taken and makes it 3.
  expect([await ask('home'), requests()]).toEqual([3, 2])
  expect([await ask('home'), requests()]).toEqual([3, 3])

  const variables = { input: { type: 'bookmarks', pageSize: 3 } }
  askAhead(client, query, variables, { fetchPolicy: 'network-only' })
  await vi.waitFor(() => expect(client.readQuery({ query, variables })).toBeTruthy(), 5000) // for others meanwhile
  // Asking ahead for bookmarks was the fourth request. readAnew wants the newest and sends a
  // fifth, although an answer is at hand; the plain question after it sends none.
  await readAnew(client, { query, variables })
  expect(requests()).toBe(5)
  await ask('bookmarks')
  expect(requests()).toBe(5)

  // featuredPosts was asked ahead for member 1 and never fetched. With the keys of member 2 in the
  // cookies it must not be handed out, so a sixth request goes to the server.
  const { session_key, shared_key } = server.tenant.sessions.open(2)
  setCookie('session_key', session_key)
  setCookie('shared_key', shared_key)
  expect([await ask('featuredPosts'), requests()]).toEqual([3, 6])
})

test('asks the own server over HTTP with the keys of the moment, and over the websocket what asks for it', async () => {
  const { client } = await getClient({ appSettings: settings() })
  await client.query({ query: GET_AVAILABLE_LANGUAGES })
  const rule = { name: 'menu', value: {} }
  // useWS in the context is what sends this one over the websocket; the query above has no such
  // mark and goes over HTTP.
  await client.mutate({ mutation: SET_SHOW_HIDE_SETTING, variables: { input: rule }, context: { useWS: true } })

  const [query] = server.tenant.received('GetAvailableLanguages')
  const [mutation] = server.tenant.received('SetShowHideSetting')
  const [socket] = server.tenant.received('websocket')
  expect(query?.url).toBe(`${server.url}/graphql?op=GetAvailableLanguages`)
  expect(query?.headers).toMatchObject({ vv: '4', 'x-vexlo-session-key': expect.any(String) })
  // The exact list of keys, so anything further in the body, such as extensions, fails here.
  // Sorted, since their order doesn't matter.
  expect(Object.keys(query?.body as object).sort()).toEqual(['operationName', 'query', 'variables'])
  expect(mutation?.url).toBe('ws')
  // A browser can't set headers of its own on a websocket, so what HTTP sends as headers is looked
  // for in the body recorded for the connection.
  expect(socket?.body).toMatchObject({ vv: '4', 'user-agent': navigator.userAgent })
})

test('a server that is in trouble has refused nothing, in whatever form it says so', async () => {
  const { client } = await getClient({ appSettings: settings() })
  vi.spyOn(console, 'error').mockReturnValue()
  // Under the second type a body may count as a GraphQL answer whatever the status, so the 503 can
  // reach the caller in another form than under plain JSON.
  for (const type of ['application/json', 'application/graphql-response+json']) {
    server.tenant.reply('GetAvailableLanguages', { status: 503, type, error: 'Too many connections', times: 1 })
    // Turns the rejection into a value, so that both functions judge the same error. Should the
    // query succeed, its result lands here and has no status 503.
    const failure = await client.query({ query: GET_AVAILABLE_LANGUAGES }).catch((reason) => reason)
    expect([statusOf(failure), isRefusal(failure)], type).toEqual([503, false])
  }
})

test('goes over to AppSync and back under a running client', async () => {
  const { client } = await getClient({ appSettings: settings() })
  await client.query({ query: GET_AVAILABLE_LANGUAGES })
  const heard = await listenToSettings(client)
  const loadAnew = vi.fn()
  const ignoreReturns = onReconnect(loadAnew)
  // The argument is the number of AppSync sockets expected: change(1) waits for one there and none
  // at the own server, change(0) for the reverse. The single subscription must have moved along,
  // neither lost nor doubled.
  const change = async (appSync: 0 | 1) => {
    await vi.waitFor(() => {
      expect(server.tenant.appSyncSockets.size).toBe(appSync)
      expect(server.tenant.sockets.size).toBe(1 - appSync)
      expect(server.tenant.events.count('appSettingsChanged')).toBe(1)
    })
    await vi.waitFor(() => expect(loadAnew).toHaveBeenCalledOnce())
    // Cleared so that the second changeover counts from zero again.
    loadAnew.mockClear()
    heard.mockClear()
    // Heard twice, this would mean that the old connection still delivers beside the new one.
    server.tenant.changeSettings({})
    await vi.waitFor(() => expect(heard).toHaveBeenCalledExactlyOnceWith(appId()))
  }

  const relinked = await getClient({ appSettings: settings(true), updateLinksOnly: true })
  // It has to be the same object: the cache and the running subscription hang on it.
  expect(relinked.client).toBe(client)
  await change(1)
  expect(console.log).toHaveBeenCalledExactlyOnceWith('new wsURI', `${server.url.replace('http', 'ws')}/graphql`)

  await client.query({ query: GET_AVAILABLE_LANGUAGES })
  expect(server.tenant.received('GetAvailableLanguages')).toHaveLength(1) // the second came from the cache

  const value = { showExclude: [{ type: 'group', id: 3 }], showInclude: [], customCSS: '' }
  await client.mutate({
    mutation: SET_SHOW_HIDE_SETTING,
    variables: { input: { name: 'menu', value: JSON.stringify(value) } },
    context: { useWS: true },
  })
  const { data } = await client.query({ query: GET_SHOW_HIDE_SETTINGS })
  expect(data?.getShowHideSettings?.settings).toMatchObject({ menu: value })
  // The mutation asked for the websocket, yet under AppSync it arrives over HTTP, with the API key
  // and the session key in its headers.
  const [mutation] = server.tenant.received('SetShowHideSetting')
  expect(mutation).toMatchObject({
    url: `${server.url}/appsync/graphql`,
    headers: { 'x-api-key': settings().graphql_settings.appSyncApiKey, 'x-vexlo-session-key': expect.any(String) },
  })

  await getClient({ appSettings: settings(), updateLinksOnly: true })
  await change(0)
  ignoreReturns()
  // The cache holds these settings since the query above, so only network-only proves that the own
  // server answers again.
  const { data: again } = await client.query({ query: GET_SHOW_HIDE_SETTINGS, fetchPolicy: 'network-only' })
  expect(again?.getShowHideSettings?.settings).toMatchObject({ menu: value })
})

test('a redirect of AppSync takes no key along', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const appSettings = settings(true)
  // Changes only the copy that settings() has made for this test.
  Object.assign(appSettings.graphql_settings, { appSyncUri: `${server.url}/old` })
  server.tenant.reply('POST /old', { redirect: '/new' })
  const { client } = await getClient({ appSettings })
  await expect(client.query({ query: GET_AVAILABLE_LANGUAGES })).rejects.toThrow('redirects')
  // No request has reached /new, so the headers with the keys have not gone there either.
  expect(server.tenant.requests.map(({ name }) => name)).toEqual(['POST /old'])
})

// The longest waits alone come to 12.2 seconds (3000 + 1200 + 8000 ms), which the limit has to
// leave room for.
test('takes subscriptions up again after a fault of the server and after an outage', { timeout: 15_000 }, async () => {
  const { client } = await getClient({ appSettings: settings() })
  const heard = await listenToSettings(client)
  for (const socket of server.tenant.sockets) socket.close(1011)
  // The count is 1 before the sockets close. Without waiting for 0 first, the next line could pass
  // on the old subscription.
  await vi.waitFor(() => expect(server.tenant.events.count('appSettingsChanged')).toBe(0))
  await vi.waitFor(() => expect(server.tenant.events.count('appSettingsChanged')).toBe(1), 3000)

  await server.stop()
  await vi.waitFor(() => expect(server.tenant.events.count('appSettingsChanged')).toBe(0))
  await new Promise((done) => setTimeout(done, 1200)) // at least one attempt fails
  await server.restart()
  await vi.waitFor(() => expect(server.tenant.events.count('appSettingsChanged')).toBe(1), 8000)
  server.tenant.changeSettings({})
  // heard was never cleared and also takes errors, so exactly one call shows that neither the
  // fault nor the outage reached the subscriber.
  await vi.waitFor(() => expect(heard).toHaveBeenCalledExactlyOnceWith(appId()))
})

test('who signs in after a relink gets a connection of their own', async () => {
  await getClient({ appSettings: settings(true) })
  const { client } = await getClient({ appSettings: settings(), updateLinksOnly: true })
  // Nothing is subscribed yet. A socket opened now would carry the keys of member 1, which are
  // still in the cookies.
  await new Promise((done) => setTimeout(done, 100)) // time enough to connect too early
  const keys = server.tenant.sessions.open(2)
  setCookie('session_key', keys.session_key)
  setCookie('shared_key', keys.shared_key)
  await listenToSettings(client)
  // The last connection counts, being the one that the subscription uses.
  const connection = server.tenant.received('websocket').at(-1)
  expect(connection?.body).toMatchObject({ 'x-vexlo-session-key': keys.session_key })
})

describe('failures', () => {
  // void drops the spy: Vitest takes a function returned from beforeEach for a cleanup, and a spy
  // is a function.
  beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

  test('a dead session is sent to the sign-out, and every error is logged by its message', async () => {
    // Replaced in these tests, since they only need to know where the page would have been sent.
    const restartAt = vi.spyOn(reload, 'restartAt').mockReturnValue()
    const { client } = await getClient({ appSettings: settings() })
    clearSessionKeys()
    await expect(client.query({ query: GET_SHOW_HIDE_SETTINGS })).rejects.toThrow('Not signed in')
    expect(restartAt).toHaveBeenCalledExactlyOnceWith('/logout?ended')
    expect(vi.mocked(console.error).mock.calls).toEqual([
      ['[GraphQL error]: Message: Not signed in, Location: undefined, Path: undefined'],
    ])
    // Puts the page at the sign-out address without loading it. A failure there must not send it
    // to the same place again, or it would load without end; the count stays at 1.
    history.replaceState(null, '', '/logout?ended')
    await expect(client.query({ query: GET_SHOW_HIDE_SETTINGS })).rejects.toThrow('Not signed in')
    expect(restartAt).toHaveBeenCalledOnce()
  })

  test('who has signed out on the page leaves no question behind that loads the sign-in anew', async () => {
    const restartAt = vi.spyOn(reload, 'restartAt').mockReturnValue()
    const { client } = await getClient({ appSettings: settings() })
    clearSessionKeys()
    // The one step that differs from the test before: the server refuses in the same way, but the
    // page stays where it is.
    endStay('over')
    await expect(client.query({ query: GET_SHOW_HIDE_SETTINGS })).rejects.toThrow('Not signed in')
    expect(restartAt).not.toHaveBeenCalled()
  })

  test('what a page whose session has ended does not even send is told to who asked, and is no failure of the network', async () => {
    const { client } = await getClient({ appSettings: settings() })
    endSession(() => {})
    await expect(client.query({ query: GET_SHOW_HIDE_SETTINGS })).rejects.toThrow('The session has ended')
    expect(console.error).not.toHaveBeenCalled()
  })

  test('after a sign-out in another tab nobody is signed out: the next member may be there by then', async () => {
    const restartAt = vi.spyOn(reload, 'restartAt').mockReturnValue()
    const { client } = await getClient({ appSettings: settings() })
    clearSessionKeys()
    const keys = { 'x-vexlo-session-key': 'ended', 'x-vexlo-shared-key': 'ended' }
    // The cookies are gone while this tab still has its copy of the keys; sessionStorage belongs
    // to one tab. In this state the page goes to the start and not to the sign-out.
    sessionStorage.setItem(HEADER_COPY, JSON.stringify(keys))
    await expect(client.query({ query: GET_SHOW_HIDE_SETTINGS })).rejects.toThrow('Not signed in')
    expect(restartAt).toHaveBeenCalledExactlyOnceWith('/')
  })

  test('a server may send the same under a status of its own', async () => {
    const restartAt = vi.spyOn(reload, 'restartAt').mockReturnValue()
    const { client } = await getClient({ appSettings: settings() })
    // Only the second error carries the code, so it doesn't have to come first. The caller sees
    // the failure by its status, 401.
    const errors = [{ message: 'Gone' }, { message: 'Who?', extensions: { code: 'UNAUTHENTICATED' } }]
    server.tenant.reply('GetShowHideSettings', { status: 401, body: { errors }, times: 1 })
    await expect(client.query({ query: GET_SHOW_HIDE_SETTINGS })).rejects.toThrow('401')
    expect(restartAt).toHaveBeenCalledExactlyOnceWith('/logout?ended')
  })

  test('a late answer to the last member leaves the next one signed in', async () => {
    const restartAt = vi.spyOn(reload, 'restartAt').mockReturnValue()
    const { client } = await getClient({ appSettings: settings() })
    const errors = [{ message: 'Not signed in', extensions: { code: 'UNAUTHENTICATED' } }]
    // The delay leaves 400 ms in which to exchange the cookies before the refusal arrives.
    server.tenant.reply('TurnOnAppSync', { delay: 400, body: { errors }, times: 1 })
    const late = client.mutate({ mutation: TURN_ON_APP_SYNC })
    // Once the server has the request, it has surely left with the keys of member 1. Changing the
    // cookies earlier could send it under those of member 2.
    await vi.waitFor(() => expect(server.tenant.received('TurnOnAppSync')).toHaveLength(1))
    const keys = server.tenant.sessions.open(2)
    setCookie('session_key', keys.session_key)
    setCookie('shared_key', keys.shared_key)
    await expect(late).rejects.toThrow('Not signed in')
    expect(restartAt).not.toHaveBeenCalled()
  })

  test('without a tenant the client is built, and only its operations fail', async () => {
    // With neither graphql_server nor graphql_settings, getGraphQLUris gives bare schemes instead
    // of throwing. The build succeeds, and both ways, HTTP and websocket, fail with the same
    // message.
    const { client } = await getClient({ appSettings: { vapp_id: 0, app_name: 'Any tenant' } })
    const failure = 'The settings name no GraphQL server'
    await expect(client.query({ query: GET_SHOW_HIDE_SETTINGS })).rejects.toThrow(failure)
    await expect(client.mutate({ mutation: TURN_ON_APP_SYNC, context: { useWS: true } })).rejects.toThrow(failure)
  })

  test('a build that fails does not hold up the next', async () => {
    // Neither call is awaited before the other is made, so the second build waits in the queue
    // behind the failing one. Empty graphql_settings count as settings that name no server, hence
    // the error.
    const wrong = getClient({ appSettings: { vapp_id: 1, app_name: '', graphql_settings: {} } })
    const right = getClient({ appSettings: settings() })
    await expect(wrong).rejects.toThrow('GraphQL endpoints not defined')
    const { client } = await right
    expect((await client.query({ query: GET_SHOW_HIDE_SETTINGS })).data).toBeDefined()
  })
})
