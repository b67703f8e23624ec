/*
 * Offers a row of buttons for one file: PDF preview, embed code, video statistics and download.
 * The MIME type worked out from the file decides which of them fit and how the download is
 * labelled, while the props say what the surroundings allow. A plain download opens an address
 * outside the app, whereas statistics are fetched through `MemberDownload`; both report failure
 * with the same error.
 */
import { faChartColumn } from '@fortawesome/free-solid-svg-icons/faChartColumn'
import { faCode } from '@fortawesome/free-solid-svg-icons/faCode'
import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Icon } from 'kits/icons/iconIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { styled } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslate } from '~/_translate/useTranslate'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { MemberDownload } from '../MemberDownload'
import { getFileKind, getMimeType } from './fileKinds'
import { PdfPreviewButton } from './PdfPreviewButton'

const Actions = styled('div')(({ theme }) => ({ display: 'flex', marginLeft: 'auto', color: theme.color.neutral[500] }))

const notAvailable = new PhraseError('download_not_available', 'Download not available for this attachment')

/**
 * The label follows the MIME type, not the preview: a webp file is shown by name without a
 * picture, yet offers "Download image".
 */
function DownloadButton({ file: { url, typeSpecificProps }, type }: { file: Attachment; type: string }) {
  const { enqueueError } = useErrorSnackbar()
  const image = useTranslate({ id: 'download_image', defaultText: 'Download image' })
  const film = useTranslate({ id: 'download_original_video', defaultText: 'Download original video' })
  const other = useTranslate({ id: 'download_file', defaultText: 'Download file' })
  const label = type.includes('image') ? image : type.includes('video') ? film : other
  const download = () => {
    // an empty address of its own says that the file isn't to be had
    const { dlUrl = url } = typeSpecificProps ?? {}
    // The default above replaces undefined alone, so a `dlUrl` that is present but empty isn't
    // swapped for `url` and leads to the message.
    if (dlUrl) openExternal(dlUrl)
    else enqueueError(notAvailable)
  }
  return <Icon icon={faDownload} label={label} onClick={download} />
}

/**
 * The open state belongs to the parent; here it merely sets `aria-expanded`, and `onEmbed` asks
 * for the change.
 */
interface FileActionsProps {
  file: Attachment
  showDownload: boolean
  showViewReport: boolean
  isEmbedOpen: boolean
  /** Shows or hides the embed code; without it none is offered. */
  onEmbed?: () => void
}

/** What a reader may do with a file, as buttons. */
export function FileActions({ file, showDownload, showViewReport, isEmbedOpen, onEmbed }: FileActionsProps) {
  const { id, name, url, extension, typeSpecificProps } = file
  const type = getMimeType(file)
  const { preview } = getFileKind(type)
  // A PDF made for preview wins over the file itself: plan.docx with a `pdfPreviewUrl` opens that,
  // and plan.pdf its own `url`. Without either this is falsy and no button appears. Files that
  // already have a preview, such as a png, get none in any case.
  const document = typeSpecificProps?.pdfPreviewUrl || (extension?.toLowerCase() === 'pdf' && url)
  const embed = useTranslate({ id: 'share_video', defaultText: 'Embed code' })
  const statistics = useTranslate({ id: 'download_video_stats', defaultText: 'Download video statistics' })
  return (
    <Actions>
      {!preview && document && <PdfPreviewButton url={document} name={name} />}
      {onEmbed && <Icon icon={faCode} label={embed} aria-expanded={isEmbedOpen} onClick={onEmbed} />}
      {showViewReport && preview === 'video' && (
        <ShowHideWrapper id="file-preview-show-video-stats">
          <MemberDownload
            icon={faChartColumn}
            label={statistics}
            path={`/csv_of_analytics/0/videos/${id}`}
            fileName={`${name ?? id}.csv`}
            failure={notAvailable}
          />
        </ShowHideWrapper>
      )}
      {showDownload && (
        <ShowHideWrapper id={`file-preview-download-button${type.includes('image') ? '-image' : ''}`}>
          <DownloadButton file={file} type={type} />
        </ShowHideWrapper>
      )}
    </Actions>
  )
}
