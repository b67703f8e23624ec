import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export const ReportProfileButton = (_: { user: MemberProfile }) => null
