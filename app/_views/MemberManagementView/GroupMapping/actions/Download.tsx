import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { useMailReport } from '~/_components/Modals/useMailReport'
import { useGroupReport } from '~/graphql/hooks/groups/groupsHooksIndex'
import { GroupAction, type GroupActionProps } from './GroupAction'

export function Download({ group }: GroupActionProps) {
  const { getReport } = useGroupReport({ groupId: group.id })
  const mailReport = useMailReport((email) => getReport({ email }), { confirmation: 'generating_report_msg' })
  return <GroupAction id="email_group_data" rightIcon={faEnvelope} onClick={mailReport} />
}
