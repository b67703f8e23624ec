import { gql } from '@apollo/client'
import { clearSessionKeys, setCookie } from 'kits/session-native/keyStore'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getClient } from '~/graphql/client/getClient'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { startPeer } from './startPeer'

const ADD_NOTE = gql`mutation Add($meta: AWSJSON) { addNote(id: "7", meta: $meta) { id meta } }`

let peer: Awaited<ReturnType<typeof startPeer>>
const signIn = () => {
  setCookie('session_key', 'mine')
  setCookie('shared_key', 'ours')
}
beforeEach(signIn)
afterEach(async () => {
  await getClient({ appSettings: { vapp_id: 1, app_name: '' } }) // closes the websockets
  await peer.stop()
})

test('AppSync takes our key, answers, and sends news again after it was away', async () => {
  peer = await startPeer('appSync')
  const { client } = await getClient({
    appSettings: {
      vapp_id: 1,
      app_name: 'Peer',
      graphql_server: peer.url,
      graphql_settings: { useAppSync: true, appSyncUri: `${peer.url}/graphql`, appSyncApiKey: 'da2-peer' },
    },
  })
  expect((await client.query({ query: gql`{ sessionKey }` })).data).toEqual({ sessionKey: 'mine' })

  const heard = vi.fn()
  client.subscribe({ query: gql`subscription { noteAdded { id meta } }` }).subscribe(({ data }) => heard(data))
  // Nobody tells when the peer has taken the subscription, so notes are added until one is heard of.
  const addUntilHeard = async () => {
    heard.mockClear()
    await vi.waitFor(async () => {
      await client.mutate({ mutation: ADD_NOTE, variables: { meta: JSON.stringify({ by: 'us' }) } })
      expect(heard).toHaveBeenCalledWith({ noteAdded: { __typename: 'Note', id: '7', meta: '{"by":"us"}' } })
    }, 10_000)
  }
  await addUntilHeard()
  await peer.restart()
  await addUntilHeard()
})

test('a server that knows only the older websocket subprotocol is understood', async () => {
  peer = await startPeer('olderSubprotocol')
  const { client } = await getClient({ appSettings: { vapp_id: 1, app_name: 'Peer', graphql_server: peer.url } })
  clearSessionKeys()
  const counts: unknown[] = []
  const completed = new Promise<void>((complete, error) => {
    client
      .subscribe({ query: gql`subscription { countTo(last: 3) }` })
      .subscribe({ next: ({ data }) => counts.push(data), error, complete })
  })
  await new Promise((done) => setTimeout(done, 200)) // refused meanwhile
  signIn()
  await completed
  expect(counts).toEqual([{ countTo: 1 }, { countTo: 2 }, { countTo: 3 }])

  vi.spyOn(console, 'error').mockReturnValue()
  const wrong = client.mutate({ mutation: gql`mutation { nothing }`, context: { useWS: true } })
  await expect(wrong).rejects.toThrow('Schema is not configured for mutations')
})

test('a server of the older subprotocol that has gone silent is called anew', async () => {
  peer = await startPeer('olderSubprotocol')
  const { client } = await getClient({ appSettings: { vapp_id: 1, app_name: 'Peer', graphql_server: peer.url } })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  const heard = vi.fn()
  const hasReturned = vi.fn()
  const ignoreReturns = onReconnect(hasReturned)
  client.subscribe({ query: gql`subscription { ticks }` }).subscribe(heard)
  await vi.waitFor(() => expect(heard).toHaveBeenCalled())

  peer.freeze()
  vi.advanceTimersByTime(60_000)
  peer.thaw()
  heard.mockClear()
  await vi.waitFor(() => expect(hasReturned).toHaveBeenCalledOnce(), 10_000)
  await vi.waitFor(() => expect(heard).toHaveBeenCalled())
  ignoreReturns()
})
