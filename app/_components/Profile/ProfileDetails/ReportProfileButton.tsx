import { Button } from 'kits/buttons/buttonIndex'
import { useOpenReportModal } from '~/_components/Modals/useOpenReportModal'
import { Translate } from '~/_translate/Translate'
import { UGCReportType } from '~/graphql/hooks/report/mutations/useCreateUGCReport'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

export function ReportProfileButton({ user }: { user: MemberProfile }) {
  const { openReportModal } = useOpenReportModal()
  return (
    <Button
      tertiary
      withBorder
      width="fit-content"
      text={<Translate id="report_profile_content" defaultText="Report this profile" />}
      onClick={() => openReportModal({ reportType: UGCReportType.profile, reportedUserId: user.id })}
    />
  )
}
