import { useState } from 'react'
import { useVideoProperties, type VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'
import { VideoBox } from './VideoBox'
import { VideoProcessing } from './VideoProcessing'
import { VideoReadyToDisplay } from './VideoReadyToDisplay'

export interface VideoPreviewProps {
  attachmentId: number
  /** Tells it from other films, for those who see none. */
  name?: string | null
  /** The uploaded film. */
  src: string
  /** What its place in a post tells of it: the newest that is known counts. */
  typeSpecificProps?: VideoProperties | null
  /** The film's picture; without one it is the first that the server has made. */
  selectedThumbnail?: string | null
  /** Takes the address of another picture; without it none is offered. */
  onThumbnailChange?: (address: string) => void
  isCover?: boolean
  userCanEdit?: boolean
}

/** A film, as soon as the server has prepared it. */
export function VideoPreview({ attachmentId, name, typeSpecificProps, ...preview }: VideoPreviewProps) {
  const film = useVideoProperties(attachmentId, typeSpecificProps)
  const isReady = film.processing !== undefined && !film.processing
  // An answer from before the end of processing may come after it: that stops nobody who watches.
  const [lastReady, setLastReady] = useState(isReady ? film : undefined)
  if (isReady && film !== lastReady) setLastReady(film)
  const shown = isReady ? film : lastReady

  return (
    <VideoBox film={film} role="group" aria-label={name ?? undefined} data-no-drag>
      {shown ? (
        <VideoReadyToDisplay {...preview} attachmentId={attachmentId} typeSpecificProps={shown} />
      ) : (
        <VideoProcessing attachmentId={attachmentId} />
      )}
    </VideoBox>
  )
}
