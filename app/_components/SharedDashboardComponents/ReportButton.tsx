import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Button } from 'kits/buttons/buttonIndex'
import { useDownloadReport } from '~/_components/Modals/useDownloadReport'
import { useTranslate } from '~/_translate/useTranslate'

interface ReportButtonProps {
  getReport: Parameters<typeof useDownloadReport>[0]
  /** Tells screen readers what the report is on, where there are several. */
  subject?: string
}

/** Has a report mailed. */
export function ReportButton({ getReport, subject }: ReportButtonProps) {
  const text = useTranslate({ id: 'download' })
  return (
    <Button
      tertiary
      withBorder
      width="fit-content"
      rightIcon={faDownload}
      text={text}
      aria-label={subject && `${text}: ${subject}`}
      onClick={useDownloadReport(getReport)}
    />
  )
}
