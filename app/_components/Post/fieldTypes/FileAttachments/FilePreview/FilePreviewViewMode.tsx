import { fadeIn } from 'kits/settings-theme/FadeIn'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import { memo, useState } from 'react'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { EmbedCode } from './EmbedCode'
import { FileActions } from './FileActions'
import { FileNameRow } from './FileNameRow'
import { getFileKind, getMimeType } from './fileKinds'
import { RequiredMark } from './RequiredMark'
import { StoredPreview } from './StoredPreview'

const Entry = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  boxSizing: 'border-box',
  padding: '0.5rem',
  border: `1px solid ${color.neutral[200]}`,
  borderRadius: 6,
  overflowWrap: 'anywhere',
  animation: `${fadeIn} 350ms`,
  transition: 'background-color 3s',
  '&:has([data-pulse])': { backgroundColor: color.primary, transition: 'none' },
  '@media (prefers-reduced-motion: reduce)': {
    animation: 'none',
    transitionDuration: '3s !important', // a fading colour is no motion, and a short flash would be missed
  },
}))
const Disclaimer = styled(TextBody)(({ theme: { color } }) => ({
  padding: '0.5rem',
  borderRadius: 6,
  background: color.neutral[100],
}))

export interface FilePreviewViewModeProps {
  fileItem: Attachment
  /** As the field's options have it: whatever is truthy. */
  showDownload?: unknown
  showEmbed?: boolean
  /** Offers the statistics of films. */
  showViewReport?: boolean
  /** Stored HTML. */
  disclaimer?: string
}

/** A file as readers see it, and what they may do with it. */
export const FilePreviewViewMode = memo(function FilePreviewViewMode({
  fileItem,
  showDownload = true,
  showEmbed = false,
  showViewReport = false,
  disclaimer,
}: FilePreviewViewModeProps) {
  const [isEmbedOpen, setEmbedOpen] = useState(false)
  const isAdmin = usePostContextState((post) => post.isAdmin)
  const { id, name, url, size, note, inline, required } = fileItem
  const { icon, preview } = getFileKind(getMimeType(fileItem))
  return (
    <Entry>
      <StoredPreview file={fileItem} userCanEdit={isAdmin} />
      <FileNameRow icon={icon} isInline={!!inline} name={preview && url ? undefined : name} size={size}>
        <FileActions
          file={fileItem}
          showDownload={!!showDownload}
          showViewReport={showViewReport}
          isEmbedOpen={isEmbedOpen}
          onEmbed={showEmbed ? () => setEmbedOpen(!isEmbedOpen) : undefined}
        />
      </FileNameRow>
      {note && <TextBody as="div">{note}</TextBody>}
      {required && <RequiredMark />}
      {disclaimer && (
        <Disclaimer as="div">
          <MessageHTMLContent textContent={disclaimer} />
        </Disclaimer>
      )}
      {isEmbedOpen && <EmbedCode id={id} />}
    </Entry>
  )
})
