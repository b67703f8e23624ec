import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

interface ProfileBadgesProps {
  badges: NonNullable<MemberProfile['badges']>
  userId: number
}
export const ProfileBadges = (_: ProfileBadgesProps) => null
