/*
 * An icon button that asks for an email address through useMailReport and has the report of this
 * post sent there.
 */
import { faFileArrowDown } from '@fortawesome/free-solid-svg-icons/faFileArrowDown'
import { Icon } from 'kits/icons/iconIndex'
import { useMailReport } from '~/_components/Modals/useMailReport'
import { useTranslate } from '~/_translate/useTranslate'
import { useSendViewerInputReport } from '~/graphql/hooks/posts/postsHooksIndex'

/** Has the answers mailed as CSV. */
export function DownloadButton({ postId }: { postId: number }) {
  const { sendViewerInputReport } = useSendViewerInputReport({ postId })
  // Unwraps the result of the mutation to its one field, which is undefined when no data came
  // back, so that useMailReport needn't know the operation.
  const mailReport = useMailReport(async (email) => (await sendViewerInputReport(email)).data?.sendViewerInputReport)
  return (
    <Icon
      icon={faFileArrowDown}
      label={useTranslate({ id: 'email_report', defaultText: 'Email report' })}
      onClick={mailReport}
    />
  )
}
