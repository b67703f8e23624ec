import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { ProfileIconCoverComponent } from './ProfileIconCoverComponent'

/** Who a member is; the same page turns into the form for those who may change it. */
export const ProfileDetails = ({ user }: { user: MemberProfile }) => <ProfileIconCoverComponent user={user} />
