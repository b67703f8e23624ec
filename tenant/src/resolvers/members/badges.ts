/*
 * Keeps the tenant's badges and the awards that members hold of them. A change first checks the
 * caller's rights, then finds the badge, changes badges or awards in place, and logs what was done
 * last, so that a refused change leaves no entry. Badges with a rule are handed out by followRule
 * whenever they are created or updated, and manual ones by the award resolvers, which go through
 * findManual. Awards point to the badge object itself, so an update has to keep that object.
 */
import { partition } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { type Badge, followRule, giveBadge, holdsBadge, takeBadge } from '../../data/badges.ts'
import { logChange } from '../../logChange.ts'
import { checkAccount, isAbove } from '../accountRights.ts'
import { hasAddress } from './memberCalled.ts'

type BadgeOf = { input: { badgeId: number; userId: number } }
type Award = { input: { badgeId: number; userId: number; showInProfile?: boolean } }
type Awards = { input: { badgeId: number; userIds?: number[]; emails?: string[]; showInProfile?: boolean } }

export const badges = (tenant: TenantContext) => {
  const { data } = tenant
  function find(badgeId: number) {
    const badge = data.badges.find(({ id }) => id === badgeId)
    if (!badge) throw new GraphQLError('There is no such badge')
    return badge
  }
  /** Badges whose rule decides who holds them are neither given nor taken by hand. */
  function findManual(badgeId: number) {
    const badge = find(badgeId)
    if (badge.associationType !== 'manual') throw new GraphQLError('This badge follows the profiles of its members')
    return badge
  }
  const checkAdministrator = ({ userId }: Caller) => checkAccount(data, userId, userId, 'app')
  const log = ({ userId }: Caller, action: string, { id, name }: Badge, more = {}) =>
    logChange(tenant, { userId, action, object: 'settings', logData: { badgeId: id, name, ...more } })

  // Makes both resolvers at the end, which differ only in the flag. The award is changed in place,
  // and a member without this badge gives undefined. Unlike giving a badge, this asks checkAccount
  // for no 'app' level.
  const show =
    (showInProfile: boolean) =>
    ({ input: { badgeId, userId } }: BadgeOf, caller: Caller) => {
      const award = checkAccount(data, caller.userId, userId).badges.find(({ badge }) => badge.id === badgeId)
      return award && Object.assign(award, { showInProfile })
    }

  return {
    getAllBadges: () => data.badges,
    getBadgeDetails({ badgeId }: { badgeId: number }) {
      // Looked up without find, so that an unknown badge is answered with undefined and not with
      // an error.
      const badge = data.badges.find(({ id }) => id === badgeId)
      return badge && { ...badge, memberCount: data.members.filter((member) => holdsBadge(member, badgeId)).length }
    },

    createBadge({ input }: { input: Omit<Badge, 'id'> }, caller: Caller) {
      checkAdministrator(caller)
      // One more than the highest id: 2 and 5 give 6, and the 0 makes the first badge 1. The id
      // stands after the spread, so one in the input can't win. Deleting the highest badge frees
      // its id, which is why deleteBadge has to take the awards away too.
      const badge = { ...input, id: Math.max(0, ...data.badges.map(({ id }) => id)) + 1 }
      data.badges.push(badge)
      followRule(data.members, badge)
      log(caller, 'create_badge', badge)
      return badge
    },
    updateBadge({ input }: { input: Badge }, caller: Caller) {
      checkAdministrator(caller)
      // An icon left out of the input is cleared, because null is assigned before the input, while
      // other fields left out stay as they were. Replacing the object instead would break
      // removeBadgeFromUser, which compares award.badge by identity.
      const badge = Object.assign(find(input.id), { svgIcon: null }, input)
      followRule(data.members, badge)
      log(caller, 'update_badge', badge)
      return badge
    },
    deleteBadge({ badgeId }: { badgeId: number }, caller: Caller) {
      checkAdministrator(caller)
      const badge = find(badgeId)
      data.badges = data.badges.filter((each) => each !== badge)
      for (const member of data.members) takeBadge(member, badgeId)
      log(caller, 'delete_badge', badge)
      return { ...badge, deleted: true }
    },

    addBadgeToUser({ input: { badgeId, userId, showInProfile } }: Award, caller: Caller) {
      // Arguments are evaluated first, so both the account and the kind of badge are checked
      // before anything is given.
      const award = giveBadge(checkAccount(data, caller.userId, userId, 'app'), findManual(badgeId), showInProfile)
      log(caller, 'award_badge', award.badge, { userIds: [userId] })
      return award
    },
    addBadgeToMultipleUsers({ input }: Awards, asking: Caller) {
      const caller = checkAccount(data, asking.userId, asking.userId, 'app')
      const badge = findManual(input.badgeId)
      // Ids and emails are brought into one shape, so that one pass handles both and the answer
      // can name each entry the way it was asked for.
      const named = [
        ...(input.userIds ?? []).map((userId) => ({ userId, email: undefined })),
        ...(input.emails ?? []).map((email) => ({ userId: undefined, email })),
      ]
      // The test itself gives the badge, so it must run once for each entry. An entry fails if
      // nobody is found, if the member ranks above the caller or if giveBadge returns nothing, and
      // the others go on regardless.
      const [success, fail] = partition(named, ({ userId, email }) => {
        const member = data.members.find((each) => each.id === userId || hasAddress(each, email ?? ''))
        return Boolean(member && !isAbove(member, caller) && giveBadge(member, badge, input.showInProfile))
      })
      log(asking, 'award_badge', badge, { holders: success })
      return { success, fail }
    },
    removeBadgeFromUser({ input: { badgeId, userId } }: BadgeOf, caller: Caller) {
      const member = checkAccount(data, caller.userId, userId, 'app')
      const badge = findManual(badgeId)
      const award = member.badges.find((each) => each.badge === badge)
      // Nothing to withdraw means nothing to log.
      if (!award) return undefined
      takeBadge(member, badgeId)
      log(caller, 'withdraw_badge', badge, { userIds: [userId] })
      return { ...award, deleted: true }
    },
    showBadgeInProfile: show(true),
    hideBadgeFromProfile: show(false),
  }
}
