import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { IconButton } from '~/_components/Buttons/IconButton'
import { useMailReport } from '~/_components/Modals/useMailReport'
import { useTranslate } from '~/_translate/useTranslate'
import { useAppMemberDetailsCSV } from '~/graphql/hooks/user/query'

/** Has the whole list mailed, whatever is searched for. */
export function MemberDetailsDownloadButton() {
  const { getAppMemberDetailsCSV } = useAppMemberDetailsCSV()
  const askForAddress = useMailReport(
    async (email) => (await getAppMemberDetailsCSV({ email })).getAppMemberDetailsCSV,
    { confirmation: 'generating_report_msg' },
  )
  const label = useTranslate({ id: 'email_csv' })
  return <IconButton tertiary rightIcon={faDownload} label={label} onClick={askForAddress} />
}
