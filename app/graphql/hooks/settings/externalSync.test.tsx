/*
 * Exercises the hooks for sign-in servers, directory synchronisations and sync runs against a test
 * tenant, checking both what is sent and what the hooks return afterwards. A tiny component calls
 * the hook under test and appends the result of each render to an array, so a test can look at the
 * first render, the latest, or any in between. Changes are awaited inside `act`, and expectations
 * then read the latest render. The changes depend on their order, because the updates name ids
 * that the creations before them bring about.
 */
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
  // One entry for each render, so passing states such as loading stay visible afterwards.
  results.push(useOperation())
  return null
}

/** Runs an operation in the signed-in client; `current` reads what it last returned. */
function run<Result>(useOperation: () => Result, setting?: Parameters<typeof renderWithTenant>[1]) {
  // Made outside the component, so the list outlives its renders.
  const results: Result[] = []
  const drawn = renderWithTenant(<Caller useOperation={useOperation} results={results} />, setting)
  // `current` has to be a function: tests destructure it once, and a plain value would stay that
  // of the first render.
  return { ...drawn, results, current: () => results.at(-1)! }
}

const support = 152
/** The next ones to be made. */
const bound = { authServerId: 5, syncSettingId: 12 }
/**
 * All hooks share one component, so a change that alters the set draws it anew. The spreads
 * overwrite each other's `loading` and `error`; the test therefore reads only the functions and
 * `set`.
 */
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
    // With `useAppSync` the settings travel as a JSON string, without it as a plain object.
    const { current, results, sent } = run(useChanges, {
      userId: support,
      appSettings: { graphql_settings: { useAppSync } },
    })
    // The first render comes before the answer and already has empty lists, not undefined.
    expect(results[0]!.set).toEqual({ authSettings: [], syncSettings: [] })
    // Four servers exist at the start, so the one created below gets id 5, which `bound` already
    // names.
    await waitFor(() => expect(current().set.authSettings).toHaveLength(4))
    // Emptied in place, so the comparison below sees only the changes and not the loading before
    // them.
    sent.length = 0

    const settings = { host: 'ldap.example' }
    const server = { type: 'ldap', name: 'Office' }
    const mapping = { profileFormKey: 'phone', syncKey: 'telephoneNumber', required: true }
    const rule = { type: 'email', matchType: 'Substring Match', rule: '@bots.example' }
    // Each step waits for the one before: server 5 must exist before it is updated, tied to a
    // synchronisation and at last deleted.
    await act(async () => {
      await current().createAuthServer({ settings, ...server })
      await current().updateAuthServerSettings({ settings, ...server })
      await current().createExternalSync({ settings, type: 'ldap', authServerId: 5 })
      await current().updateExternalSyncSettings({ settings, authServerId: 5 })
      // `custom` is surplus, and the cast hides it from the type checker; the expected request
      // below lacks it.
      await current().updateExternalSyncUserAttributes([{ ...mapping, custom: true } as typeof mapping])
      await current().updateExternalSyncUserExclusionOptions({ userExclusionOptions: [rule] })
      await current().deleteAuthServer()
    })
    const sentSettings = useAppSync ? JSON.stringify(settings) : settings
    // The whole list is compared, so an additional request or another order fails too.
    expect(sent).toEqual([
      { CreateAuthServer: { input: { settings: sentSettings, ...server } } },
      { UpdateAuthServerSettings: { input: { settings: sentSettings, authServerId: 5, ...server } } },
      { CreateExternalSync: { input: { settings: sentSettings, type: 'ldap', authServerId: 5 } } },
      { UpdateExternalSyncSettings: { input: { settings: sentSettings, syncSettingId: 12, authServerId: 5 } } },
      { UpdateExternalSyncUserAttributes: { input: { userAttributes: [mapping], syncSettingId: 12 } } },
      { UpdateExternalSyncUserExclusionOptions: { input: { userExclusionOptions: [rule], syncSettingId: 12 } } },
      { DeleteAuthServer: { authServerId: 5 } },
    ])
    const { authSettings, syncSettings } = current().set
    // New records come last in their lists. The settings read back as an object in both modes,
    // even where they were sent as a string.
    expect([authSettings?.at(-1), syncSettings?.at(-1)]).toMatchObject([
      { ...server, typeSpecificProps: settings, deleted: true },
      { userAttributes: [mapping], userExclusionOptions: [rule], deleted: false },
    ])
  },
)

// JSON text arrives parsed, text that isn't JSON arrives unchanged, and null stays null.
test.each([
  ['{"username":"ben"}', { username: 'ben' }],
  ['No such user', 'No such user'],
  [null, null],
])('a connection test that answers %s', async (testSyncConnection, expected) => {
  const { current, tenant } = run(useTestSyncConnection, { userId: support })
  expect(current().data).toBeNull()
  tenant.reply('TestSyncConnection', { body: { data: { testSyncConnection } } })
  await act(() => current().testSyncConnection({ settings: {}, userToTest: 'ben', authServerId: 1, type: 'ldap' }))
  expect(current().data).toEqual(expected)
})

const neverRan = { syncSettingId: 2 }
/**
 * `network-only` makes the job's state come from the server instead of an earlier cached answer.
 */
const useRun = () => ({
  start: useStartSync(neverRan),
  job: useSyncJobStatus({ ...neverRan, fetchPolicy: 'network-only' }),
})

test('a run is started and its state asked for anew', async () => {
  const tenant = createTenant()
  const { current, results } = run(useRun, { tenant })
  await waitFor(() => expect(current().job).toMatchObject({ loading: false, data: null }))
  await act(async () => {
    await current().start.startSync()
    await current().job.refetch()
  })
  // The refetch is over once `act` returns, so its loading state can only be found among the
  // earlier renders.
  expect(results.some(({ job }) => job.loading && job.loadingRefetch)).toBe(true)
  expect(current().job).toMatchObject({ loadingRefetch: false, data: { status: 'SUBMITTED' } })

  tenant.reply('StartSync', { error: 'The directory is away' })
  // A failed start both rejects and stays readable in the hook's `error`.
  await act(() => expect(current().start.startSync()).rejects.toThrow('The directory is away'))
  expect(current().start.error).toMatchObject({ message: 'The directory is away' })
})
