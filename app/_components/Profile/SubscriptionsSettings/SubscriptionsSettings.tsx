import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export const SubscriptionsSettings = (_: { user: MemberProfile }) => null
