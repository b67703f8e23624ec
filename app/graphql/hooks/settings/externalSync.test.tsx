import { act, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useStartSync } from '../sync/mutations/useStartSync'
import { useSyncJobStatus } from '../sync/query/useSyncJobStatus'
import { useCreateAuthServer } from './mutations/useCreateAuthServer'
import { useCreateExternalSync } from './mutations/useCreateExternalSync'
import { useDeleteAuthServer } from './mutations/useDeleteAuthServer'
import { useTestSyncConnection } from './mutations/useTestSyncConnection'
import { useUpdateAuthServerSettings } from './mutations/useUpdateAuthServerSettings'
import { useUpdateExternalSyncSettings } from './mutations/useUpdateExternalSyncSettings'
import { useUpdateExternalSyncUserAttributes } from './mutations/useUpdateExternalSyncUserAttributes'
import { useUpdateExternalSyncUserExclusionOptions } from './mutations/useUpdateExternalSyncUserExclusionOptions'
import { useExternalSyncSettings } from './query/useExternalSyncSettings'

/** Uses an operation and notes what it returns. */
function Caller<Result>({ useOperation, results }: { useOperation: () => Result; results: Result[] }) {
  results.push(useOperation())
  return null
}

/** Runs an operation in the signed-in client; `current` reads what it last returned. */
function run<Result>(useOperation: () => Result, setting?: Parameters<typeof renderWithTenant>[1]) {
  const results: Result[] = []
  const drawn = renderWithTenant(<Caller useOperation={useOperation} results={results} />, setting)
  return { ...drawn, results, current: () => results.at(-1)! }
}

/** The next ones to be made. */
const bound = { authServerId: 3, syncSettingId: 4 }
const useChanges = () => ({
  ...useCreateAuthServer(),
  ...useUpdateAuthServerSettings(bound),
  ...useDeleteAuthServer(bound),
  ...useCreateExternalSync(),
  ...useUpdateExternalSyncSettings(bound),
  ...useUpdateExternalSyncUserAttributes(bound),
  ...useUpdateExternalSyncUserExclusionOptions(bound),
  ...useTestSyncConnection(),
  set: useExternalSyncSettings().data,
})

test.each([false, true])(
  'changes reach the server in its own form, and the set follows (AppSync: %s)',
  async (useAppSync) => {
    const { current, results, sent } = run(useChanges, { appSettings: { graphql_settings: { useAppSync } } })
    expect(results[0]!.set).toEqual({ authSettings: [], syncSettings: [] })
    await waitFor(() => expect(current().set.authSettings).toHaveLength(2))
    sent.length = 0

    const settings = { host: 'ldap.example' }
    const server = { type: 'ldap', name: 'Office' }
    const mapping = { profileFormKey: 'phone', syncKey: 'telephoneNumber', required: true }
    const rule = { type: 'email', matchType: 'Substring Match', rule: '@bots.example' }
    await act(async () => {
      await current().createAuthServer({ settings, ...server })
      await current().updateAuthServerSettings({ settings, ...server })
      await current().createExternalSync({ settings, type: 'ldap', authServerId: 3 })
      await current().updateExternalSyncSettings({ settings, authServerId: 3 })
      await current().updateExternalSyncUserAttributes([{ ...mapping, custom: true } as typeof mapping])
      await current().updateExternalSyncUserExclusionOptions({ userExclusionOptions: [rule] })
      await current().deleteAuthServer()
    })
    const sentSettings = useAppSync ? JSON.stringify(settings) : settings
    expect(sent).toEqual([
      { CreateAuthServer: { input: { settings: sentSettings, ...server } } },
      { UpdateAuthServerSettings: { input: { settings: sentSettings, authServerId: 3, ...server } } },
      { CreateExternalSync: { input: { settings: sentSettings, type: 'ldap', authServerId: 3 } } },
      { UpdateExternalSyncSettings: { input: { settings: sentSettings, syncSettingId: 4, authServerId: 3 } } },
      { UpdateExternalSyncUserAttributes: { input: { userAttributes: [mapping], syncSettingId: 4 } } },
      { UpdateExternalSyncUserExclusionOptions: { input: { userExclusionOptions: [rule], syncSettingId: 4 } } },
      { DeleteAuthServer: { authServerId: 3 } },
    ])
    const { authSettings, syncSettings } = current().set
    expect([authSettings?.at(-1), syncSettings?.at(-1)]).toMatchObject([
      { ...server, typeSpecificProps: settings, deleted: true },
      { userAttributes: [mapping], userExclusionOptions: [rule], deleted: false },
    ])
  },
)

test.each([
  ['{"username":"ben"}', { username: 'ben' }],
  ['No such user', 'No such user'],
  [null, null],
])('a connection test that answers %s', async (testSyncConnection, expected) => {
  const { current, tenant } = run(useTestSyncConnection)
  expect(current().data).toBeNull()
  tenant.reply('TestSyncConnection', { body: { data: { testSyncConnection } } })
  await act(() => current().testSyncConnection({ settings: {}, userToTest: 'ben', authServerId: 1, type: 'ldap' }))
  expect(current().data).toEqual(expected)
})

const useRun = () => ({
  start: useStartSync(bound),
  job: useSyncJobStatus({ ...bound, fetchPolicy: 'network-only' }),
})

test('a run is started and its state asked for anew', async () => {
  const tenant = createTenant()
  tenant.data.settings.externalSync.syncSettings.push({ id: bound.syncSettingId })
  const { current, results } = run(useRun, { tenant })
  await waitFor(() => expect(current().job).toMatchObject({ loading: false, data: null }))
  await act(async () => {
    await current().start.startSync()
    await current().job.refetch()
  })
  expect(results.some(({ job }) => job.loading && job.loadingRefetch)).toBe(true)
  expect(current()).toMatchObject({
    start: { data: true },
    job: { loadingRefetch: false, data: { status: 'SUCCEEDED' } },
  })

  tenant.reply('StartSync', { error: 'The directory is away' })
  await act(() => expect(current().start.startSync()).rejects.toThrow('The directory is away'))
  expect(current().start.error?.message).toBe('The directory is away')
})
