/*
 * Offers a button for the report of one group: the group's getReport goes to the shared download
 * hook, and the function that comes back runs on a click.
 */
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { useDownloadReport } from '~/_components/Modals/useDownloadReport'
import { useGroupReport } from '~/graphql/hooks/groups/groupsHooksIndex'
import { GroupAction, type GroupActionProps } from './GroupAction'

export function Download({ group }: GroupActionProps) {
  const { getReport } = useGroupReport({ groupId: group.id })
  const mailReport = useDownloadReport(getReport)
  return <GroupAction id="email_group_data" rightIcon={faEnvelope} onClick={mailReport} />
}
