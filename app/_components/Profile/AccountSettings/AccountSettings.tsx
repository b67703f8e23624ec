import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export const AccountSettings = (_: { user: MemberProfile }) => null
