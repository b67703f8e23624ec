import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { CallStage } from './CallStage'
import { ParticipantsVideoContainer } from './ParticipantsVideoContainer'
import { useVideoCall } from './useVideoCall'
import { ZoomContext } from './ZoomContext'
import { ZoomFooter } from './ZoomFooter'

/** The element that the service's code draws all cameras of a call into. Until it has come, this is a plain box. */
const VideoArea = 'video-player-container' as 'div'

interface ZoomVideoModalBodyProps extends ModalBodyProps {
  /** The chat whose members meet. */
  roomId: number
}

/** A chat's video call, from joining to leaving. */
export function ZoomVideoModalBody({ roomId, closeModal, titleId }: ZoomVideoModalBodyProps) {
  const call = useVideoCall({ roomId, closeModal })
  useMakeWayForRoute()
  return (
    <CallStage>
      <span id={titleId} hidden>
        Video call
      </span>
      {call ? (
        <ZoomContext value={call}>
          <VideoArea style={{ display: 'block', position: 'relative', flex: 1, minHeight: 0 }}>
            <ParticipantsVideoContainer />
          </VideoArea>
          <ZoomFooter />
        </ZoomContext>
      ) : (
        <Loader text="Joining video session" size={64} />
      )}
    </CallStage>
  )
}
