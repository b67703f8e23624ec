import type { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'
import type { useLazyAttachment } from '~/graphql/hooks/attachments/query/useLazyAttachment'
import type { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'

export interface ProvisionedVideoProps {
  attachmentId: number
  /** The uploaded file. */
  src: string
  selectedThumbnail?: string | null
  /** Of the post that holds the film; none in a chat. */
  postId?: number | null
  /** The newest that is known: the addresses of a stream expire. */
  typeSpecificProps: VideoProperties
  userCanEdit?: boolean
  trackUserVideoViewTime?: (seconds?: number) => Promise<void>
  useVideoChaptersHook: typeof useVideoChapters
  useUpdateVideoChaptersHook: typeof useUpdateVideoChapters
  useLazyAttachmentHook: typeof useLazyAttachment
  useMarkTrainingCompletedHook: () => { markCompleted: (post: { postId: number }) => void }
  hideChaptersOnEmpty?: boolean
}

/** A film with all that belongs to it. */
export const ProvisionedVideo = ({ src, selectedThumbnail, typeSpecificProps }: ProvisionedVideoProps) => (
  // biome-ignore lint/a11y/useMediaCaption: films have those that their editors gave them
  <video src={src} poster={selectedThumbnail ?? undefined} controls playsInline preload="none">
    {typeSpecificProps.subtitles?.map(({ type, file }) => (
      <track key={type} src={file} kind="captions" srcLang={type} label={type} />
    ))}
  </video>
)
