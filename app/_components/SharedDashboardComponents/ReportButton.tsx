import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Button } from 'kits/buttons/buttonIndex'
import { useDownloadReport } from '~/_components/Modals/useDownloadReport'
import { Translate } from '~/_translate/Translate'

interface ReportButtonProps {
  getReport: Parameters<typeof useDownloadReport>[0]
}

/** Has the report on a list mailed, whatever the list is filtered by. */
export const ReportButton = ({ getReport }: ReportButtonProps) => (
  <Button
    type="button"
    tertiary
    withBorder
    width="fit-content"
    rightIcon={faDownload}
    text={<Translate id="download" />}
    onClick={useDownloadReport(getReport)}
  />
)
