import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { CallStage } from './CallStage'
import { ParticipantsVideoContainer } from './ParticipantsVideoContainer'
import { useVideoCall } from './useVideoCall'
import { VideoArea } from './VideoArea'
import { ZoomContext } from './ZoomContext'
import { ZoomFooter } from './ZoomFooter'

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
          <VideoArea>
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
