import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export const ProfileIconCoverComponent = (_: { user: MemberProfile }) => null
