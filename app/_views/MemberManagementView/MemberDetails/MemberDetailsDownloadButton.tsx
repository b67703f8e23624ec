import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Button } from 'kits/buttons/buttonIndex'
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
  return (
    <Button
      type="button"
      tertiary
      center
      width="2.5rem"
      rightIcon={faDownload}
      title={label}
      aria-label={label}
      onClick={askForAddress}
    />
  )
}
