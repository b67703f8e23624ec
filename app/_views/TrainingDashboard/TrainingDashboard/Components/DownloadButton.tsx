/*
 * Renders a button at the right edge that shows nothing but an icon. useDownloadReport turns the
 * getReport it is given into the click handler.
 */
import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useDownloadReport } from '~/_components/Modals/useDownloadReport'
import { useTranslate } from '~/_translate/useTranslate'

const Row = styled('div')({ display: 'flex', justifyContent: 'flex-end' })

interface DownloadButtonProps {
  /**
   * Borrowed from the hook's first parameter, so the two cannot drift apart.
   */
  getReport: Parameters<typeof useDownloadReport>[0]
}

/** Has the report on all learners mailed, whatever the list is filtered by. */
export function DownloadButton({ getReport }: DownloadButtonProps) {
  const openReport = useDownloadReport(getReport)
  // With no visible text, the label serves both as tooltip and as the name that screen readers
  // announce.
  const label = useTranslate({ id: 'email_csv' })
  return (
    <Row>
      <Button
        type="button"
        tertiary
        width="2.5rem"
        rightIcon={faDownload}
        title={label}
        aria-label={label}
        onClick={openReport}
      />
    </Row>
  )
}
