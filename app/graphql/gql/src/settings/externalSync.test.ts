/*
 * Runs the settings operations against an in-process schema and checks that Apollo's cache follows
 * from the mutation answers, with no refetch and no hand-written cache update. The steps build on
 * each other: the server's id goes into the synchronisation, whose id goes into the later calls.
 */
import { ApolloClient, InMemoryCache } from '@apollo/client'
import { SchemaLink } from '@apollo/client/link/schema'
import { schemaNow } from 'tenant/src/schema'
import { createTenant } from 'tenant/src/tenant'
import { expect, test } from 'vitest'
import { typePolicies } from '~/graphql/client/typePolicies'
import { GET_SYNC_CONFIGS, GET_SYNC_JOB_STATUS } from '../sync'
import {
  CREATE_AUTH_SERVER,
  CREATE_EXTERNAL_SYNC,
  DELETE_EXTERNAL_SYNC,
  GET_EXTERNAL_SYNC_SETTINGS,
  SET_EXTERNAL_SYNC_ACTIVE,
  UPDATE_EXTERNAL_SYNC_USER_ATTRIBUTES,
} from '.'

test('the answers alone keep the cached servers and synchronisations up to date', async () => {
  // A fresh tenant and an empty cache keep this run apart from other tests.
  const { rootValue } = createTenant()
  const client = new ApolloClient({
    cache: new InMemoryCache({ typePolicies }),
    link: new SchemaLink({ schema: schemaNow(), rootValue, context: { userId: 152 } }),
  })
  // Reads from the cache without a request; `readQuery` gives null when a selected field is
  // missing, hence the `?.`.
  const cached = () => client.readQuery({ query: GET_EXTERNAL_SYNC_SETTINGS })?.getExternalSyncSettings
  // Fills the cache first; otherwise the later mutation answers would have no cached query to show
  // up in.
  await client.query({ query: GET_EXTERNAL_SYNC_SETTINGS })

  const server = { name: 'Office', type: 'ldap', settings: '{"host":"ldap.example"}' }
  await client.mutate({ mutation: CREATE_AUTH_SERVER, variables: { input: server } })
  // The new server is expected last in the list.
  const created = cached()!.authSettings!.at(-1)!
  // The JSON text sent as `settings` comes back parsed, as `typeSpecificProps` with `host`.
  expect(created).toMatchObject({ name: 'Office', typeSpecificProps: { host: 'ldap.example' } })

  const sync = { type: 'ldap', settings: {}, authServerId: created.id }
  await client.mutate({ mutation: CREATE_EXTERNAL_SYNC, variables: { input: sync } })
  const syncSettingId = cached()!.syncSettings!.at(-1)!.id
  await client.mutate({ mutation: SET_EXTERNAL_SYNC_ACTIVE, variables: { syncSettingId } })
  const userAttributes = [{ profileFormKey: 'phone', syncKey: 'telephoneNumber', required: true }]
  await client.mutate({
    mutation: UPDATE_EXTERNAL_SYNC_USER_ATTRIBUTES,
    variables: { input: { userAttributes, syncSettingId } },
  })
  // Kept as the snapshot that the deletion is compared with.
  const before = cached()!.syncSettings!.at(-1)!
  expect(before).toMatchObject({ active: true, userAttributes, authServerId: created.id })

  const { data: configs } = await client.query({ query: GET_SYNC_CONFIGS })
  expect(configs?.getSyncConfigs?.at(-1)).toMatchObject({ id: syncSettingId, type: 'ldap', isActive: true })
  // the first run begins by itself
  const { data: job } = await client.query({ query: GET_SYNC_JOB_STATUS, variables: { syncSettingId } })
  expect(job).toMatchObject({ getSyncJobStatus: { status: 'SUBMITTED' } })

  await client.mutate({ mutation: DELETE_EXTERNAL_SYNC, variables: { syncSettingId } })
  // The deletion answers with `id` and `deleted` alone, so equality here proves that the other
  // fields survive the merge and that the entry stays in the list, merely flagged.
  expect(cached()!.syncSettings!.at(-1)).toEqual({ ...before, deleted: true })
})
