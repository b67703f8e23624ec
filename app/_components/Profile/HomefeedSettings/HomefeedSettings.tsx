import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export const HomefeedSettings = (_: { user: MemberProfile }) => null
