import type { Caller, TenantContext } from '../context.ts'
import type { Post } from '../data/posts.ts'
import { sendMail } from '../mails.ts'
import { typeOf } from './forms.ts'
import { isCalled } from './members.ts'
import { pageOf } from './pageOf.ts'
import { isCurrent } from './postAccess.ts'
import { statusFor } from './postAnswers.ts'
import { findRoom } from './roomAccess.ts'

interface Wanted {
  roomId: number
  searchValue?: string | null
  completeness?: string | null
  cursor?: { page?: number }
  email?: string
}
type Input<Fields = Wanted> = { input: Fields }

/** How far the members of a room have accepted its policies. */
export const policies = (tenant: TenantContext) => {
  const { data } = tenant
  const policiesIn = (roomId: number) =>
    data.posts.filter((post) => post.roomId === roomId && typeOf(data, post) === 'policy' && isCurrent(post))
  const hasAccepted = (post: Post, memberId: number) => statusFor(data, post, memberId) === 'Accepted'

  function listFor({ roomId, searchValue, completeness }: Wanted, userId: number) {
    const { memberIds } = findRoom(data, roomId, userId)
    const all = policiesIn(roomId)
    const members = data.members.filter(({ id, disabled }) => memberIds.includes(id) && !disabled)
    const found = members
      .filter(isCalled(searchValue ?? '', { data, userId }))
      .map((member) => {
        const accepted = all.filter((post) => hasAccepted(post, member.id)).length
        return { ...member, typeSpecificProps: { policyCount: all.length, accepted } }
      })
      .filter(({ typeSpecificProps: { accepted } }) => completeness !== 'incomplete' || accepted < all.length)
    const progress = {
      policyCount: all.length,
      userCount: members.length,
      totalCompleted: all.filter((post) => members.every(({ id }) => hasAccepted(post, id))).length,
    }
    return { found, progress }
  }

  return {
    getPolicyDashboard({ input }: Input, { userId }: Caller) {
      const { found, progress } = listFor(input, userId)
      const { entries, cursor } = pageOf(found, { pageSize: 20, cursor: input.cursor })
      return { users: entries, progress, cursor }
    },
    getPolicyDashboardReport({ input }: Input, { userId }: Caller) {
      const { found } = listFor(input, userId)
      const names = found.map(({ displayName }) => displayName).join(', ')
      sendMail(tenant, { kind: 'report', to: input.email!, name: `Policies: ${names}` })
      return true
    },
    getUserPolicies({ input }: Input<{ roomId: number; userId: number }>, { userId }: Caller) {
      const { id: roomId } = findRoom(data, input.roomId, userId)
      return policiesIn(roomId).map((post) => ({
        postId: post.id,
        name: post.content.title,
        completed: hasAccepted(post, input.userId),
      }))
    },
  }
}
