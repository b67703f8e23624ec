/*
 * Manages sign-in servers and directory synchronisations, and plays through the states of a
 * synchronisation run without contacting a directory. The resolvers stand in two groups, one for
 * administrators and one for support, and each group is wrapped in its access check at the end.
 * They change the entries of data.settings.externalSync in place, and many answer with the whole
 * set as setSeenBy shows it to the caller. A run lives in the queue sync.coming: begin fills it,
 * and each call of getSyncJobStatus takes one state out.
 */
import { isPlainObject, mapValues, omitBy } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { addressesOf, type SignInServer, type Sync } from '../../data/externalSync.ts'
import { now } from '../../now.ts'
import { administratorsOnly, findMember, isSupport, supportOnly } from '../accountRights.ts'

type Settings = Record<string, unknown>
type SyncChange = { input: { syncSettingId: number; settings?: Settings } & Partial<Sync> }
type ServerInput = { settings: Settings; name: string; type: string }
type NewSync = Pick<Sync, 'type' | 'authServerId'> & { settings: Settings }

/** How long it takes to set up what an outside provider is to know of the tenant, in ms. */
const SETTING_UP = 1000

/**
 * Matches anywhere in the key and in any case, such as "clientSecret" or "bindPassword". A new
 * setting that has to be held back needs one of these words in its name.
 */
const isSecret = (_: unknown, key: string) => /password|secret|apiKey|auth_config/i.test(key)

/** Sign-in servers and the synchronisations with outside user directories. */
export const externalSync = ({ data }: TenantContext) => {
  const set = data.settings.externalSync
  const { authSettings, syncSettings } = set

  /** Only the platform's own people are sent what opens another system. */
  function seenBy<Entry extends { typeSpecificProps: Settings | null }>(entry: Entry, { userId }: Caller): Entry {
    // Entries without settings go out as they are. For other callers a copy is made, so that
    // leaving out keys doesn't remove them from the stored entry.
    const { typeSpecificProps: settings } = entry
    if (!settings || isSupport(findMember(data, userId))) return entry
    return { ...entry, typeSpecificProps: omitBy(settings, isSecret) }
  }
  const setSeenBy = (caller: Caller) => ({
    id: set.id,
    authSettings: set.authSettings.map((server) => seenBy(server, caller)),
    syncSettings: set.syncSettings.map((sync) => seenBy(sync, caller)),
  })

  // Locked servers count as not changeable, so updating and deleting both fail for them with the
  // same error as for an unknown id.
  function findServer(wanted: number) {
    const found = authSettings.find(({ id }) => id === wanted)
    if (!found || found.locked) throw new GraphQLError('This sign-in server can’t be changed')
    return found
  }
  function findSync(wanted: number) {
    const found = syncSettings.find(({ id }) => id === wanted)
    if (!found) throw new GraphQLError('There is no such synchronisation')
    return found
  }
  // How the run will end is settled here, when it begins. A queue that still holds states means
  // that the run is under way.
  function begin(sync: Sync) {
    sync.coming = ['SUBMITTED', 'RUNNING', sync.isBroken ? 'FAILED' : 'SUCCEEDED']
  }
  /** Some clients send JSON as a text. */
  function checkSettings(sent: unknown) {
    // A text that is no JSON fails in the parser. Lists, null and plain values get past it and are
    // refused by the check below.
    const settings = typeof sent === 'string' ? JSON.parse(sent) : sent
    if (!isPlainObject(settings)) throw new GraphQLError('These are no settings')
    return settings as Settings
  }
  /** A new SAML server gets its addresses a moment later. Nobody is told: clients have to ask. */
  function setUpAddresses(server: SignInServer) {
    if (server.type !== 'saml20sp') return
    // The settings are read when the timer fires, so changes made during the delay are kept,
    // except that the addresses win over equal keys. Thanks to unref, a waiting timer doesn't keep
    // the process running.
    setTimeout(() => {
      server.typeSpecificProps = { ...server.typeSpecificProps, ...addressesOf(data.origin, server.id) }
    }, SETTING_UP).unref()
  }
  const changeSync = ({ input: { syncSettingId, settings, ...change } }: SyncChange, caller: Caller) => {
    // The lookup and the check run before anything is assigned, so an unknown id or bad settings
    // leave the entry unchanged. Sent settings replace the stored ones as a whole, and without any
    // the old ones stay.
    Object.assign(findSync(syncSettingId), change, settings && { typeSpecificProps: checkSettings(settings) })
    return setSeenBy(caller)
  }

  const forAdministrators = {
    getExternalSyncSettings: (_: unknown, caller: Caller) => setSeenBy(caller),
    updateExternalSyncUserAttributes({ input: { syncSettingId, userAttributes = [] } }: SyncChange, caller: Caller) {
      const sync = findSync(syncSettingId)
      // Whether a mapping is custom is taken from the stored list, whatever the client sends, and
      // a key that is new there becomes false. The stored list must therefore be read before it is
      // replaced.
      const isCustom = (key: string) =>
        sync.userAttributes?.some(({ profileFormKey, custom }) => custom && profileFormKey === key) ?? false
      sync.userAttributes = userAttributes.map((mapping) => ({ ...mapping, custom: isCustom(mapping.profileFormKey) }))
      return setSeenBy(caller)
    },
    updateExternalSyncUserExclusionOptions: changeSync,
    /** It changes nobody: the directory is the tenant's own list of members. */
    startSync({ syncSettingId }: { syncSettingId: number }) {
      const sync = findSync(syncSettingId)
      if (sync.coming?.length) throw new GraphQLError('This synchronisation is running already')
      begin(sync)
      return true
    },
    /** A run goes one step further each time that somebody looks at it. */
    getSyncJobStatus({ syncSettingId }: { syncSettingId: number }) {
      const sync = findSync(syncSettingId)
      // A run that succeeds answers "SUBMITTED", then "RUNNING", and the third call takes out
      // "SUCCEEDED". The queue is then empty, so that state is stored with the time, and later
      // calls repeat it. A synchronisation that has never finished a run, and has none under way,
      // gives null.
      const next = sync.coming?.shift()
      if (next && sync.coming?.length) return { status: next }
      if (next) Object.assign(sync, { status: next, lastActivityTimestamp: now() })
      const { status = sync.isBroken ? 'FAILED' : 'SUCCEEDED', lastActivityTimestamp: stoppedAt } = sync
      return stoppedAt ? { status, stoppedAt } : null
    },
  }

  const forSupport = {
    createAuthServer({ input: { settings, name, type } }: { input: ServerInput }, caller: Caller) {
      // Deleting only sets a flag and the entry stays in the list, so its number isn't given out
      // again: after 4 servers, one of them deleted, the next gets 5.
      const id = authSettings.length + 1
      const server = { id, name, type, userCount: 0, deleted: false, typeSpecificProps: checkSettings(settings) }
      authSettings.push(server)
      setUpAddresses(server)
      return setSeenBy(caller)
    },
    updateAuthServerSettings: ({ input }: { input: ServerInput & { authServerId: number } }) => {
      const { authServerId, settings, ...change } = input
      // Unlike in changeSync, settings are required here: without them checkSettings throws and
      // nothing is changed.
      return Object.assign(findServer(authServerId), change, { typeSpecificProps: checkSettings(settings) })
    },
    deleteAuthServer: ({ authServerId }: { authServerId: number }) =>
      Object.assign(findServer(authServerId), { deleted: true }),
    createExternalSync({ input }: { input: NewSync }, caller: Caller) {
      const { settings, type, authServerId } = input
      const id = syncSettings.length + 1
      const typeSpecificProps = checkSettings(settings)
      const name = `Directory ${id}`
      syncSettings.push({ id, name, type, authServerId, active: false, deleted: false, typeSpecificProps })
      return setSeenBy(caller)
    },
    updateExternalSyncSettings: changeSync,
    /** The first run needs nobody to start it. */
    setExternalSyncActive({ syncSettingId }: { syncSettingId: number }) {
      const sync = findSync(syncSettingId)
      // Begins a run only if none has finished and none is under way, so activating again after a
      // pause starts nothing.
      if (!sync.lastActivityTimestamp && !sync.coming?.length) begin(sync)
      return Object.assign(sync, { active: true })
    },
    setExternalSyncInactive: ({ syncSettingId }: { syncSettingId: number }) =>
      Object.assign(findSync(syncSettingId), { active: false }),
    deleteExternalSync: ({ syncSettingId }: { syncSettingId: number }) =>
      Object.assign(findSync(syncSettingId), { deleted: true }),
    // The text must equal a username or an email address exactly. A miss is returned as an
    // ordinary answer with an error field, not thrown.
    testSyncConnection({ input: { userToTest } }: { input: { userToTest: string } }) {
      const member = data.members.find(({ username, email }) => [username, email].includes(userToTest))
      return member ? { username: member.username, email: member.email } : { error: 'No such user' }
    },
  }
  // With never as the type of the first parameter, resolvers with different arguments all fit this
  // one type.
  type Answer = (given: never, caller: Caller) => unknown
  // The check follows from the group: a resolver added to forAdministrators or forSupport is
  // wrapped without further work, while one written directly into this object has to bring its
  // own.
  return {
    ...mapValues(forAdministrators, (answer: Answer) => administratorsOnly(data)(answer)),
    ...mapValues(forSupport, (answer: Answer) => supportOnly(data)(answer)),
    /** Whoever makes groups chooses among them. */
    getSyncConfigs: administratorsOnly(
      data,
      'team',
    )(() => syncSettings.filter(({ deleted }) => !deleted).map((each) => ({ ...each, isActive: each.active }))),
  }
}
