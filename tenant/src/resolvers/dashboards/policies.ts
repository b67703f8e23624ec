/*
 * Shows which members of a room have accepted its policies, as a page of members, as a mail with
 * their names or as the list of one member. All three start from `findInside`, which looks up the
 * room for the caller and returns its policies and the members present. The page and the mail
 * share `listFor`, so the same search and filter pick the same people for both. Nothing is stored
 * here: acceptance is read afresh from the answers to each post.
 */
import { sortBy } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Post } from '../../data/posts.ts'
import { sendMail } from '../../mails.ts'
import { typeOf } from '../forms/forms.ts'
import { isCalled } from '../members/members.ts'
import { pageBehind } from '../pageOf.ts'
import { currentPostsIn } from '../posts/postAccess.ts'
import { statusFor } from '../posts/postAnswers.ts'
import { findRoomInside, presentIn } from '../rooms/roomAccess.ts'

interface Wanted {
  roomId: number
  searchValue?: string | null
  completeness?: string | null
  cursor?: { page?: number; lastId?: number }
}
type Input<Fields = Wanted> = { input: Fields }

/** How far the members of a room have accepted its policies. */
export const policies = (tenant: TenantContext) => {
  const { data } = tenant
  const hasAccepted = (post: Post, memberId: number) => statusFor(data, post, memberId) === 'Accepted'

  function findInside(roomId: number, userId: number) {
    const room = findRoomInside(data, roomId, userId)
    const found = currentPostsIn(data, room).filter((post) => typeOf(data, post) === 'policy')
    return {
      policies: sortBy(found, ['createdTimestamp', 'id']),
      members: presentIn(data, room),
    }
  }

  function listFor({ roomId, searchValue, completeness }: Wanted, userId: number) {
    // A missing value means `all`. Anything else, `completed` included, is refused rather than
    // ignored.
    if (!['all', 'incomplete'].includes(completeness ?? 'all'))
      throw new GraphQLError(`There is no completeness "${completeness}"`)
    const { policies, members } = findInside(roomId, userId)
    const policyCount = policies.length
    // The counts take the place of any `typeSpecificProps` that the member already has.
    const rows = members.map((member) => ({
      ...member,
      typeSpecificProps: { policyCount, accepted: policies.filter((post) => hasAccepted(post, member.id)).length },
    }))
    // With 3 policies, a member who accepted 2 is incomplete and one who accepted 3 is not. In a
    // room without policies nobody is incomplete, as 0 isn't less than 0.
    const found = rows
      .filter(isCalled(searchValue ?? '', { data, userId }))
      .filter(({ typeSpecificProps: { accepted } }) => completeness !== 'incomplete' || accepted < policyCount)
    // `every` is true for an empty list, so without the check of the length a room without members
    // would count all its policies as completed. All members count here, not just those found.
    const isAcceptedByAll = (post: Post) => members.length > 0 && members.every(({ id }) => hasAccepted(post, id))
    const totalCompleted = policies.filter(isAcceptedByAll).length
    return { found, progress: { policyCount, userCount: members.length, totalCompleted } }
  }

  return {
    getPolicyDashboard({ input }: Input, { userId }: Caller) {
      const { found, progress } = listFor(input, userId)
      // Who has accepted everything meanwhile moves nobody off the next page.
      const page = pageBehind(found, data.members, (a, b) => a.id - b.id, { pageSize: 20, cursor: input.cursor })
      return { users: page.entries, progress, cursor: page.cursor }
    },
    getPolicyDashboardReport({ input }: Input<Wanted & { email?: string }>, { userId }: Caller) {
      if (!input.email) throw new GraphQLError('A report needs an address')
      // The mail names everyone who matches, not just one page of them.
      const names = listFor(input, userId).found.map(({ displayName }) => displayName)
      sendMail(tenant, { kind: 'report', to: input.email, name: `Policies: ${names.join(', ')}` })
      return true
    },
    getUserPolicies({ input }: Input<{ roomId: number; userId: number }>, { userId }: Caller) {
      // The caller's id decides about access to the room; the one in the input only says whose
      // acceptance is read, and must belong to a member present there.
      const { policies, members } = findInside(input.roomId, userId)
      if (!members.some(({ id }) => id === input.userId)) throw new GraphQLError('There is no such member in this room')
      return policies.map((post) => ({
        postId: post.id,
        name: post.content.title,
        completed: hasAccepted(post, input.userId),
      }))
    },
  }
}
