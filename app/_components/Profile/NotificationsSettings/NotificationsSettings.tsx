import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export const NotificationsSettings = (_: { user: MemberProfile }) => null
