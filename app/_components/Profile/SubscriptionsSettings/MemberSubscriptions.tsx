/*
 * Lists the members somebody follows, each with a button to end that. The shared list and section
 * do the layout and removal; this supplies the row and the kind of follow.
 */
import { UserItem } from '~/_components/ListItems/User/UserItem'
import type { Subscriptions } from '~/graphql/hooks/subscriptions/subscriptionsHooksIndex'
import { FollowList, FollowSection } from './FollowList'

type FollowedMember = Subscriptions['users'][number]

/**
 * The alias names the member where the display name is missing or empty.
 */
const MemberSection = ({ userId, user }: { userId: number; user: FollowedMember }) => (
  <FollowSection userId={userId} type="members" id={user.id} name={user.displayName || user.alias}>
    <UserItem user={user} clickable={false} />
  </FollowSection>
)

interface MemberSubscriptionsProps {
  userId: number
  memberSubscriptions: FollowedMember[]
}

export const MemberSubscriptions = ({ userId, memberSubscriptions }: MemberSubscriptionsProps) => (
  <FollowList title="profile_member_subs" entries={memberSubscriptions}>
    {(user) => <MemberSection key={user.id} userId={userId} user={user} />}
  </FollowList>
)
