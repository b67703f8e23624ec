import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { faPaperclip } from '@fortawesome/free-solid-svg-icons/faPaperclip'
import { Icon } from 'kits/icons/Icon'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslate } from '~/_translate/useTranslate'
import { MemberDownload } from './MemberDownload'

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: '2.5rem' })

const notAvailable = new PhraseError('downloads_not_available', 'Download not available for these attachments')

interface FilesSummaryProps {
  count: number
  /** Images of the texts are among them. */
  isWithInline: boolean
  attachmentDownloadUrl?: string
}

/** How many files follow, and all of them in one archive. */
export function FilesSummary({ count, isWithInline, attachmentDownloadUrl }: FilesSummaryProps) {
  const download = useTranslate({ id: 'download_all_attachments', defaultText: 'Download all attachments' })
  return (
    <Row>
      <Icon icon={faPaperclip} />
      <T6>
        {count} {count === 1 ? 'Attachment' : 'Attachments'} {isWithInline && '(including inline)'}
      </T6>
      {attachmentDownloadUrl && count > 1 && (
        <ShowHideWrapper id="attachment-zip-download" variant="inner">
          <MemberDownload
            icon={faDownload}
            label={download}
            path={attachmentDownloadUrl}
            fileName="attachments.zip"
            failure={notAvailable}
          />
        </ShowHideWrapper>
      )}
    </Row>
  )
}
