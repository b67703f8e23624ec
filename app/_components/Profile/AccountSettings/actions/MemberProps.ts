/*
 * Gives the account actions one shared prop, the member's profile.
 */
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export interface MemberProps {
  user: MemberProfile
}
