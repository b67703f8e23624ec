import { createHmac } from 'node:crypto'
import { isPlainObject, mapValues, pick } from 'es-toolkit'
import type { Data } from '../../data/data.ts'
import type { Member } from '../../data/members.ts'
import type { Audience, AudienceEntry, Plugin } from '../../data/plugins.ts'
import { optionFor } from '../../data/pluginTexts.ts'
import { findMember, isAtLeast } from '../accountRights.ts'

const names = ({ id, groupIds }: Member, entries: AudienceEntry[]) =>
  entries.some((entry) =>
    entry.type === 'group' ? groupIds.includes(Number(entry.id)) : entry.type === 'user' && Number(entry.id) === id,
  )

const audiences: Record<string, (member: Member, audience: Audience) => boolean> = {
  all: () => true,
  superAdmin: (member) => isAtLeast(member, 'super'),
  appAdmin: (member) => isAtLeast(member, 'app'),
  teamAdmin: (member) => isAtLeast(member, 'team'),
  internal: ({ external }) => !external,
  external: ({ external }) => external,
  custom: (member, { includeUserGroupIds, excludeUserGroupIds }) =>
    names(member, includeUserGroupIds) && !names(member, excludeUserGroupIds),
}

const isFor = ({ active, deleted, acl }: Plugin, member: Member) =>
  active && !deleted && (!acl || audiences[acl.security]?.(member, acl) === true)

/** What administrators have switched on for the member. */
export function pluginsFor(data: Data, userId: number) {
  const member = findMember(data, userId)
  return data.plugins.filter((plugin) => isFor(plugin, member))
}

/** By this the chat's maker knows that nobody else writes in the member's name. */
function identityFor({ emails }: Member, appId: unknown) {
  const email = emails.find(({ primary }) => primary)?.address ?? ''
  return { email, userHash: createHmac('sha256', `sample ${appId}`).update(email).digest('hex') }
}

/** A plugin as a member gets it: without what only administrators need to know. */
export function pluginFor(data: Data, { options: _, acl, ...plugin }: Plugin, userId: number) {
  const member = findMember(data, userId)
  const { type, typeSpecificProps: settings } = plugin
  const isChat = type === 'InjectableScript' && settings?.type === 'intercomChat'
  return {
    ...plugin,
    appId: data.appSettings.vapp_id,
    typeSpecificProps: isPlainObject(settings)
      ? {
          ...mapValues(settings, (option) => optionFor(member.languageCode, option)),
          ...(isChat && identityFor(member, settings.intercomAppId)),
        }
      : settings,
  }
}

/** The whole record. Its audience has names, which may have changed since it was chosen. */
export function pluginForAdministrators(data: Data, plugin: Plugin) {
  const records: Record<string, { id: number }[]> = { user: data.members, group: data.groups }
  const named = (entry: AudienceEntry) => {
    const found: Record<string, unknown> = records[entry.type]?.find(({ id }) => id === Number(entry.id)) ?? {}
    return { ...entry, ...pick(found, ['displayName', 'alias', 'name']) }
  }
  const { acl } = plugin
  return {
    ...plugin,
    appId: data.appSettings.vapp_id,
    acl: acl && {
      ...acl,
      includeUserGroupIds: acl.includeUserGroupIds.map(named),
      excludeUserGroupIds: acl.excludeUserGroupIds.map(named),
    },
  }
}
