import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export const SelectProfileImage = (_: { userId: number }) => null
export const SelectBannerImage = (_: { userId: number }) => null
export const ResetProfileImage = (_: { user: MemberProfile }) => null
export const ResetProfileBanner = (_: { user: MemberProfile }) => null
