/*
 * Works out who belongs to the groups that choose their own members, and spreads the result. Each
 * such group becomes a test that is run on every member. Then rooms follow their groups, and last
 * of all clients are told of the groups whose record differs from the one stored in toldGroups.
 */
import { without } from 'es-toolkit'
import type { TenantContext } from '../../context.ts'
import type { Data } from '../../data/data.ts'
import { directory, type Group, type Rule } from '../../data/groups.ts'
import type { Member } from '../../data/members.ts'
import { hasCompleted } from '../posts/postAccess.ts'
import { hasAttended } from '../posts/postAnswers.ts'
import { tellMembers, tellMenu } from '../rooms/roomAccess.ts'
import { followGroups } from '../rooms/roomMembership.ts'
import { groupFor, maySeeGroup } from './groupAccess.ts'
import { profileNamesOf } from './profileValues.ts'

type Test = (member: Member) => boolean

function testOf(data: Data, { name, value }: Rule): Test {
  // Values may be lists or texts with commas: ['Sales, IT', 'HR'] accepts Sales, IT and HR. Empty
  // parts are dropped.
  const accepted = value
    .join(',')
    .split(',')
    .map((each) => each.trim())
    .filter(Boolean)
  if (name === 'event') {
    const events = data.posts.filter(({ id, deleted }) => accepted.includes(`${id}`) && !deleted)
    return ({ id }) => events.some((post) => hasAttended(post, id))
  }
  // The values are ids of rooms here, and one completed post in any of them is enough.
  if (name === 'training') {
    const posts = data.posts.filter(({ roomId }) => accepted.includes(`${roomId}`))
    return ({ id }) => posts.some((post) => hasCompleted(data, post, id))
  }
  return (member) => profileNamesOf(member, name).some((each) => accepted.includes(`${each}`))
}

const isMirrored =
  ({ groupDN, isOUGroup }: NonNullable<Group['sync']>): Test =>
  ({ customFormFields }) =>
    groupDN === `${isOUGroup ? 'OU' : 'CN'}=${customFormFields.job_title?.value},${directory}`

/** Who belongs to a group that chooses its members itself. Without a word on that it has none. */
function choiceOf(data: Data, { sync, userAttributes = [] }: Group): Test {
  if (sync) return isMirrored(sync)
  const rules = userAttributes.map((rule) => testOf(data, rule))
  // Every rule has to fit, though one accepted value is enough within a rule. The length is
  // checked because every() is true for an empty list, which would let everybody in.
  return (member) => rules.length > 0 && rules.every((fits) => fits(member))
}

/** Tells clients of a group unless they know all of it. */
export function tellGroup({ data, events }: TenantContext, group: Group) {
  const record = groupFor(data, group)
  const text = JSON.stringify(record)
  if (data.toldGroups.get(group.id) === text) return
  data.toldGroups.set(group.id, text)
  // Rights are looked at for each listener, and those who may not see the group get null.
  events.publish('groupUpdated', { appId: record.appId }, (_: unknown, listener: { userId: number }) =>
    maySeeGroup(data, group, listener.userId) ? record : null,
  )
}

/**
 * Has the members of groups, and those of the rooms that are linked to them, follow whatever has changed, and tells
 * clients of all that is new.
 */
export function settleGroups(tenant: TenantContext) {
  const { data } = tenant
  for (const group of data.groups.filter(({ type }) => ['sync', 'userAttributes'].includes(type))) {
    const belongs = choiceOf(data, group)
    for (const member of data.members) {
      const isIn = member.groupIds.includes(group.id)
      if (belongs(member) !== isIn)
        member.groupIds = isIn ? without(member.groupIds, group.id) : [...member.groupIds, group.id]
    }
  }
  // The filter does the work as well: followGroups updates a room and says whether it changed. It
  // needs the memberships settled above.
  const changed = data.rooms.filter((room) => followGroups(data, room))
  for (const { id } of changed) tellMembers(tenant, id)
  if (changed.length) tellMenu(tenant)

  for (const group of data.groups) tellGroup(tenant, group)
}
