import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useState } from 'react'
import { useVideoProperties, type VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'
import { getBoxSize, getMaxHeight } from './getBoxSize'
import { VideoProcessing } from './VideoProcessing'
import { VideoReadyToDisplay } from './VideoReadyToDisplay'

const Place = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  alignContent: 'center',
  cursor: 'default',
  '&[data-awaited]': { borderRadius: 6, background: '#000' }, // as players are around a film
})
const Box = styled('div')({
  position: 'relative',
  justifySelf: 'center',
  width: '100%',
  maxWidth: '100%',
  minHeight: '12rem',
})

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
  const { isMobile } = useMobileDesktopMedia()
  const film = useVideoProperties(attachmentId, typeSpecificProps)
  const isReady = film.processing !== undefined && !film.processing
  // An answer from before the end of processing may come after it: that stops nobody who watches.
  const [lastReady, setLastReady] = useState(isReady ? film : undefined)
  if (isReady && film !== lastReady) setLastReady(film)
  const shown = isReady ? film : lastReady

  const maxHeight = getMaxHeight(isMobile)
  const [isAwaited] = useState(!isReady && !film.height)
  return (
    // Most films have no size until they are ready. They appear in the place that was kept for them, and nothing moves.
    <Place
      role="group"
      aria-label={name ?? undefined}
      style={{ minHeight: isAwaited ? maxHeight : undefined }}
      data-awaited={isAwaited || undefined}
      data-no-drag
    >
      <Box style={{ maxHeight, ...getBoxSize(shown ?? film, isMobile) }}>
        {shown ? (
          <VideoReadyToDisplay {...preview} attachmentId={attachmentId} typeSpecificProps={shown} />
        ) : (
          <VideoProcessing attachmentId={attachmentId} />
        )}
      </Box>
    </Place>
  )
}
