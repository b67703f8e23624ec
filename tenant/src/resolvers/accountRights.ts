import { GraphQLError } from 'graphql'
import type { Caller } from '../context.ts'
import type { Data } from '../data/data.ts'
import type { Member } from '../data/members.ts'

/** Who may do what others may not: administrators of any level, those of the whole tenant, or those above all. */
type Administrator = 'team' | 'app' | 'super'

/** Each level may do what those before it may. */
const levels: Member['adminLevel'][] = ['none', 'team', 'app', 'super']

/** The platform's own people, who look after the whole tenant whatever their level says. */
export const isSupport = ({ username }: Member) => username === 'AppSupport'

export const isAtLeast = (member: Member, level: Member['adminLevel']) =>
  levels.indexOf(member.adminLevel) >= levels.indexOf(level) || (isSupport(member) && level !== 'super')

/** Of the whole tenant, or of this level. */
export function isAdministrator({ members }: Data, userId: number, level: Administrator = 'app') {
  const member = members.find(({ id }) => id === userId)
  return member !== undefined && isAtLeast(member, level)
}

/** Nobody gets the rights of somebody above them by changing that account or acting in its name. */
export const isAbove = (member: Member, other: Member) =>
  member.id !== other.id && (isSupport(member) || !isAtLeast(other, member.adminLevel))

export function findMember({ members }: Data, memberId: number) {
  const member = members.find(({ id }) => id === memberId)
  if (!member) throw new GraphQLError('There is no such member')
  return member
}

/**
 * The member, for those who may change the account: themselves and administrators. With `only`, it takes an
 * administrator of that level, on one's own account, too.
 */
export function checkAccount(data: Data, callerId: number, memberId: number, only?: Administrator) {
  const member = findMember(data, memberId)
  const caller = findMember(data, callerId)
  if (only === 'super' && !isAtLeast(caller, 'super')) throw new GraphQLError('Only super administrators can do this')
  if (only === 'app' && !isAtLeast(caller, 'app'))
    throw new GraphQLError('Only administrators of the whole organisation can do this')
  if ((only || caller !== member) && !isAtLeast(caller, 'team'))
    throw new GraphQLError(only ? 'Only administrators can do this' : 'Only this member and administrators can do this')
  if (isAbove(member, caller)) throw new GraphQLError('This member has more rights than you')
  return member
}

/** What only administrators may ask for: those of the whole organisation, or of this level. */
export const administratorsOnly =
  (data: Data, level: Administrator = 'app') =>
  <Arguments, Result>(answer: (given: Arguments, caller: Caller) => Result) =>
  (given: Arguments, caller: Caller) => {
    checkAccount(data, caller.userId, caller.userId, level)
    return answer(given, caller)
  }

/** What only the platform's own people may ask for, whatever the level of others. */
export const supportOnly =
  (data: Data) =>
  <Arguments, Result>(answer: (given: Arguments, caller: Caller) => Result) =>
  (given: Arguments, caller: Caller) => {
    if (!isSupport(findMember(data, caller.userId))) throw new GraphQLError('Only the support account may do this')
    return answer(given, caller)
  }
