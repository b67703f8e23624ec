import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useState } from 'react'
import { useVideoProperties, type VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'
import { getBoxSize, getMaxHeight } from './getBoxSize'
import { VideoProcessing } from './VideoProcessing'
import { VideoReadyToDisplay } from './VideoReadyToDisplay'

/** Nothing in it changes its size. */
const Box = styled('div')({
  position: 'relative',
  boxSizing: 'border-box',
  maxWidth: '100%',
  minHeight: '12rem',
  marginInline: 'auto',
  overflow: 'hidden',
  borderRadius: 6,
})

export interface VideoPreviewProps {
  attachmentId: number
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
export function VideoPreview({ attachmentId, typeSpecificProps, ...preview }: VideoPreviewProps) {
  const { isMobile } = useMobileDesktopMedia()
  const film = useVideoProperties(attachmentId, typeSpecificProps)
  const [lastReady, setLastReady] = useState<VideoProperties>()
  // An answer that is older than the film's end of processing may come after it: it doesn't stop who watches.
  const isReady = film.processing !== undefined && !film.processing
  if (isReady && film !== lastReady) setLastReady(film)
  const ready = isReady ? film : lastReady
  return (
    <Box style={{ aspectRatio: '16 / 9', maxHeight: getMaxHeight(isMobile), ...getBoxSize(ready ?? film, isMobile) }}>
      {ready ? (
        <VideoReadyToDisplay {...preview} attachmentId={attachmentId} typeSpecificProps={ready} />
      ) : (
        <VideoProcessing attachmentId={attachmentId} />
      )}
    </Box>
  )
}
