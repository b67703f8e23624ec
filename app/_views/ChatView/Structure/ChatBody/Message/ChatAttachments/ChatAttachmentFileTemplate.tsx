/*
 * Shows one attached file as a card with its type icon, name, size and, if there is an address, a
 * download button. It holds no state: everything comes from the attachment, and the icon's code is
 * loaded separately.
 */
import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { formatFileSize } from 'kits/editor/attachments/fileSize'
import { Icon } from 'kits/icons/iconIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { styled, T6, T7 } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { downloadFile } from '~/_helpers/downloadFile'
import { useTranslate } from '~/_translate/useTranslate'
import type { ChatAttachmentTemplateProps } from './ChatAttachmentTemplate'
import type { FileIconProps } from './FileIcon'

// The table of types is long, and most chats have no such files.
const FileIcon = lazyPart<FileIconProps>(() => import('./FileIcon'))

/**
 * The minimum of 0 lets the middle column become narrower than a long name, which `Name` then cuts
 * off with an ellipsis.
 */
const Card = styled('div')(({ theme: { color } }) => ({
  display: 'grid',
  gridTemplateColumns: '2.5rem minmax(0, 1fr) auto',
  alignItems: 'center',
  gap: '0.5rem',
  boxSizing: 'border-box',
  width: '31rem',
  maxWidth: '100%',
  padding: '0.5rem',
  border: `1px solid ${color.neutral[200]}`,
  borderRadius: 6,
  background: color.white,
}))
const Name = styled(T6)({ overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' })
const Size = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

export function ChatAttachmentFileTemplate({ attachment }: ChatAttachmentTemplateProps) {
  // Without a `url` there is no button, and the card only informs.
  const { name, extension, url } = attachment
  // A number is formatted, a text is shown as it is, and null leaves the line empty.
  const size: number | string | null = attachment.size // servers may also send it as a text to be shown
  // Ties the button to the name, since its label is the same on every card.
  const nameId = useId()
  const download = useTranslate({ id: 'click_to_download', defaultText: 'Click to download' })
  return (
    <Card>
      <span>
        <FileIcon fileExtension={extension} name={name} />
      </span>
      <div>
        <Name id={nameId} title={name ?? undefined}>
          {name}
        </Name>
        <Size>{typeof size === 'number' ? formatFileSize(size) : size}</Size>
      </div>
      {url && (
        <Icon
          className="fileAtomTemplateDownload"
          icon={faDownload}
          label={download}
          aria-describedby={nameId}
          onClick={() => downloadFile(url)}
        />
      )}
    </Card>
  )
}
