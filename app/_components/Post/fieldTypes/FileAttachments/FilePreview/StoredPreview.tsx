import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { getFileKind, getMimeType } from './fileKinds'
import { ImagePreview } from './ImagePreview'
import { VideoPreview, type VideoPreviewProps } from './VideoPreview/VideoPreview'

interface StoredPreviewProps extends Pick<VideoPreviewProps, 'isCover' | 'userCanEdit' | 'onThumbnailChange'> {
  file: Attachment
}

/** An image or a film; of other files there is nothing to be seen. */
export function StoredPreview({ file, isCover, ...film }: StoredPreviewProps) {
  const { id, name, url, thumbnailUrl, typeSpecificProps } = file
  const { preview } = getFileKind(getMimeType(file))
  if (!preview || !url) return null
  return preview === 'image' ? (
    <ImagePreview
      src={url}
      alt={name ?? undefined}
      isCover={isCover}
      height={typeSpecificProps?.height}
      width={typeSpecificProps?.width}
    />
  ) : (
    <VideoPreview
      attachmentId={id}
      name={name}
      src={url}
      selectedThumbnail={thumbnailUrl}
      typeSpecificProps={typeSpecificProps}
      isCover={isCover}
      {...film}
    />
  )
}
