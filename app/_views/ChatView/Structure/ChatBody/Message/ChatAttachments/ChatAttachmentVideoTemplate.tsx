/*
 * Shows a video attachment in a bordered frame and maps the attachment's fields to the props of
 * the video preview. The preview's module is fetched by a dynamic import, while the box and its
 * placeholder are imported directly, so they can be drawn without it.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { styled } from 'kits/settings-theme/themeIndex'
import {
  VideoBox,
  VideoPlaceholder,
} from '~/_components/Post/fieldTypes/FileAttachments/FilePreview/VideoPreview/VideoBox'
import type { VideoPreviewProps } from '~/_components/Post/fieldTypes/FileAttachments/FilePreview/VideoPreview/VideoPreview'
import type { ChatAttachmentTemplateProps } from './ChatAttachmentTemplate'

/**
 * The placeholder stands in a box that gets the same typeSpecificProps as the preview.
 */
const VideoPreview = lazyPart<VideoPreviewProps>(
  async () => {
    // The import of VideoPreviewProps above is for types only; importing a value from that module
    // there would load it at once.
    const path = await import('~/_components/Post/fieldTypes/FileAttachments/FilePreview/VideoPreview/VideoPreview')
    // Wraps the named export as a default one, the shape that React.lazy expects as well.
    return { default: path.VideoPreview }
  },
  ({ typeSpecificProps }) => (
    <VideoBox film={typeSpecificProps ?? undefined}>
      <VideoPlaceholder />
    </VideoBox>
  ),
)

const Frame = styled('div')(({ theme }) => ({
  width: 'fit-content',
  maxWidth: '100%',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
}))

export const ChatAttachmentVideoTemplate = ({ attachment, userCanEdit }: ChatAttachmentTemplateProps) => (
  <Frame>
    <VideoPreview
      attachmentId={attachment.id}
      name={attachment.name}
      src={attachment.url ?? ''}
      typeSpecificProps={attachment.typeSpecificProps}
      selectedThumbnail={attachment.thumbnailUrl}
      userCanEdit={userCanEdit}
    />
  </Frame>
)
