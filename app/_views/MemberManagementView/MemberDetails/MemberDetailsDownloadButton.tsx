/*
 * Joins the request for the report to the dialog of useDownloadReport. The request is handed over
 * uncalled, so a click alone sends nothing, and it is given no search text or page.
 */
import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { IconButton } from '~/_components/Buttons/IconButton'
import { useDownloadReport } from '~/_components/Modals/useDownloadReport'
import { useTranslate } from '~/_translate/useTranslate'
import { useAppMemberDetailsCSV } from '~/graphql/hooks/user/query'

/** Has the whole list mailed, whatever is searched for. */
export function MemberDetailsDownloadButton() {
  const { getAppMemberDetailsCSV } = useAppMemberDetailsCSV()
  const askForAddress = useDownloadReport(getAppMemberDetailsCSV)
  const label = useTranslate({ id: 'email_csv' })
  return <IconButton tertiary rightIcon={faDownload} label={label} onClick={askForAddress} />
}
