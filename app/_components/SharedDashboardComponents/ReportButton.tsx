import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Button } from 'kits/buttons/buttonIndex'
import { IconButton } from '~/_components/Buttons/IconButton'
import { useDownloadReport } from '~/_components/Modals/useDownloadReport'
import { useTranslate } from '~/_translate/useTranslate'

interface ReportButtonProps {
  getReport: Parameters<typeof useDownloadReport>[0]
  /** Tells screen readers what the report is on, where there are several. */
  subject?: string
  /** Shows the icon alone. */
  isSmall?: boolean
}

/** Has a report mailed. */
export function ReportButton({ getReport, subject, isSmall = false }: ReportButtonProps) {
  const text = useTranslate({ id: 'download' })
  const label = subject ? `${text}: ${subject}` : text
  const look = { tertiary: true, withBorder: true, rightIcon: faDownload, onClick: useDownloadReport(getReport) }
  if (isSmall) return <IconButton {...look} label={label} />
  return <Button {...look} width="fit-content" text={text} aria-label={label} />
}
