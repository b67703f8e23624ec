import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export const DownloadProfileReportButton = (_: { user: MemberProfile }) => null
