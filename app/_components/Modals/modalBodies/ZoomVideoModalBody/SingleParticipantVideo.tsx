/*
 * Stacks a gallery of one tile above a line that counts the whole call.
 */
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import type { Participant } from './meeting/Meeting'
import { TileGallery } from './TileGallery/TileGallery'
import { VideoContainer } from './VideoContainer'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', height: '100%' })
/**
 * Keeps its own height in the column, so the gallery gives way and the line stays in view.
 */
const Count = styled(TextBody)({ flex: 'none', textAlign: 'center' })

interface SingleParticipantVideoProps {
  participant: Participant
  /**
   * Counts the member too, and everybody whose tile is not shown.
   */
  totalParticipants: number
}

/** One participant, where there is no room for more. */
export const SingleParticipantVideo = ({ participant, totalParticipants }: SingleParticipantVideoProps) => (
  <Column>
    <TileGallery className="packed-grid" boxAspectRatio={16 / 9}>
      <VideoContainer participant={participant} />
    </TileGallery>
    <Count role="status">Total participants: {totalParticipants}</Count>
  </Column>
)
