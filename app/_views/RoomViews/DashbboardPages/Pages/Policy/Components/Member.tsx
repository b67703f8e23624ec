/*
 * Draws one row of the member list with its progress, and hands the same two counts to the
 * policies in its footer. It is redrawn only for a new `user` object; the policies inside still
 * follow the context by themselves.
 */
import { memo } from 'react'
import { UserProgressListItem } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import type { usePolicyDashboard } from '~/graphql/hooks/dashboards/query/usePolicyDashboard'
import { MemberPolicies } from './MemberPolicies'

interface MemberProps {
  user: NonNullable<ReturnType<typeof usePolicyDashboard>['data']['users']>[number]
}

/** A member, who opens into their policies. */
export const Member = memo(function Member({ user }: MemberProps) {
  // Missing counts are read as 0.
  const { policyCount = 0, accepted = 0 } = user.typeSpecificProps ?? {}
  return (
    <UserProgressListItem
      user={user}
      progress={{ total: policyCount, completed: accepted, labelId: 'complete_total_policy_desc' }}
      showFooter
      footer={{
        showLabel: <Translate id="show_policies" />,
        hideLabel: <Translate id="hide_policies" />,
        // `opened` is passed on because the policies are read only once the row is open.
        children: (opened) => <MemberPolicies userId={user.id} {...{ policyCount, accepted, opened }} />,
      }}
    />
  )
})
