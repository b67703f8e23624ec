/*
 * Manages the sign-in servers and directory synchronisations of a tenant, all held in one settings
 * object that the resolvers change in place. Creating an entry answers with that whole object, as
 * do the updates of a synchronisation, while switching or deleting answers with the entry itself.
 * What comes in as settings is stored as typeSpecificProps. Deleted entries stay in their list
 * with a flag, by which getSyncConfigs leaves them out.
 */
import { mapValues } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { TenantContext } from '../context.ts'
import { now } from '../now.ts'
import { administratorsOnly } from './accountRights.ts'

type Input = { input: Record<string, unknown> }

/** Sign-in servers and the synchronisations with outside user directories. */
export const externalSync = ({ data }: TenantContext) => {
  const set = data.settings.externalSync
  const { authSettings, syncSettings } = set
  // A locked server is refused just like an unknown one, before update or delete has written
  // anything.
  function server(wanted: unknown) {
    const found = authSettings.find(({ id }) => id === wanted)
    if (!found || found.locked) throw new GraphQLError('This sign-in server can’t be changed')
    return found
  }
  // The id has to exist: for an unknown one this gives undefined, on which Object.assign throws a
  // TypeError.
  const sync = (wanted: unknown) => syncSettings.find(({ id }) => id === wanted)!
  // Serves three mutations that differ in name alone. Without settings the last argument is false,
  // which Object.assign passes over, so the stored typeSpecificProps stay; settings that do come
  // replace them as a whole.
  const changeSync = ({ input: { syncSettingId, settings, ...change } }: Input) => {
    Object.assign(sync(syncSettingId), change, settings !== undefined && { typeSpecificProps: settings })
    return set
  }
  const forApp = {
    getExternalSyncSettings: () => set,
    createAuthServer({ input: { settings, ...rest } }: Input) {
      // Deleted servers still count, so the length doesn't shrink and no number comes up again:
      // after three servers the next id is 4.
      const id = authSettings.length + 1
      authSettings.push({ id, userCount: 0, deleted: false, typeSpecificProps: settings, ...rest })
      return set
    },
    updateAuthServerSettings: ({ input: { authServerId, settings, ...change } }: Input) =>
      Object.assign(server(authServerId), change, { typeSpecificProps: settings }),
    deleteAuthServer: ({ authServerId }: { authServerId: number }) =>
      Object.assign(server(authServerId), { deleted: true }),
    createExternalSync({ input: { settings, ...rest } }: Input) {
      const id = syncSettings.length + 1
      const name = `Directory ${id}`
      // The input is spread last, so a name that comes with it takes the place of the made-up one,
      // such as "Directory 3".
      syncSettings.push({ id, name, active: false, deleted: false, typeSpecificProps: settings, ...rest })
      return set
    },
    updateExternalSyncSettings: changeSync,
    updateExternalSyncUserAttributes: changeSync,
    updateExternalSyncUserExclusionOptions: changeSync,
    setExternalSyncActive: ({ syncSettingId }: { syncSettingId: number }) =>
      Object.assign(sync(syncSettingId), { active: true }),
    setExternalSyncInactive: ({ syncSettingId }: { syncSettingId: number }) =>
      Object.assign(sync(syncSettingId), { active: false }),
    deleteExternalSync: ({ syncSettingId }: { syncSettingId: number }) =>
      Object.assign(sync(syncSettingId), { deleted: true }),
    // The directory is the tenant's own list of members, so a run has nothing to do and ends at once.
    startSync({ syncSettingId }: { syncSettingId: number }) {
      Object.assign(sync(syncSettingId), { lastActivityTimestamp: now() })
      return true
    },
    getSyncJobStatus({ syncSettingId }: { syncSettingId: number }) {
      // Until startSync has set the time of a run there is no job to tell of, and the answer is
      // null.
      const stoppedAt = sync(syncSettingId).lastActivityTimestamp
      return stoppedAt ? { status: 'SUCCEEDED', stoppedAt } : null
    },
    testSyncConnection({ input: { userToTest } }: Input) {
      const member = data.members.find(({ username, email }) => [username, email].includes(String(userToTest)))
      return member ? { username: member.username, email: member.email } : { error: 'No such user' }
    },
  }
  // Wrapping the whole object puts the administrator check before each resolver in it, including
  // those added later. getSyncConfigs stands apart because its check takes a further argument.
  return {
    ...mapValues(forApp, (answer: (given: never) => unknown) => administratorsOnly(data)(answer)),
    /** Whoever makes groups chooses among them. */
    getSyncConfigs: administratorsOnly(
      data,
      'team',
    )(() => syncSettings.filter(({ deleted }) => !deleted).map((each) => ({ ...each, isActive: each.active }))),
  }
}
