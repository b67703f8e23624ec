import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { faPaperclip } from '@fortawesome/free-solid-svg-icons/faPaperclip'
import { Icon } from 'kits/icons/Icon'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { downloadAsMember } from '~/_helpers/downloadAsMember'
import { useTranslate } from '~/_translate/useTranslate'

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: '2.5rem' })

function DownloadAll({ path }: { path: string }) {
  const [isLoading, setIsLoading] = useState(false)
  const { enqueueError } = useErrorSnackbar()
  const label = useTranslate({ id: 'download_all_attachments', defaultText: 'Download all attachments' })
  const download = async () => {
    setIsLoading(true)
    await downloadAsMember(path, 'attachments.zip').catch(() =>
      enqueueError('Download not available for these attachments'),
    )
    setIsLoading(false)
  }
  return (
    <Icon
      icon={isLoading ? faCircleNotch : faDownload}
      spin={isLoading}
      label={label}
      aria-busy={isLoading}
      onClick={isLoading ? () => {} : download}
    />
  )
}

interface FilesSummaryProps {
  count: number
  /** Images of the texts are among them. */
  isWithInline: boolean
  attachmentDownloadUrl?: string
}

/** How many files follow, and all of them in one archive. */
export const FilesSummary = ({ count, isWithInline, attachmentDownloadUrl }: FilesSummaryProps) => (
  <Row>
    <Icon icon={faPaperclip} />
    <T6>
      {count} {count === 1 ? 'Attachment' : 'Attachments'} {isWithInline && '(including inline)'}
    </T6>
    {attachmentDownloadUrl && count > 1 && (
      <ShowHideWrapper id="attachment-zip-download" variant="inner">
        <DownloadAll path={attachmentDownloadUrl} />
      </ShowHideWrapper>
    )}
  </Row>
)
