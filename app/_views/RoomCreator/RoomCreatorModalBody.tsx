/*
 * Fits RoomCreator into a modal: closeModal serves as its onClose, titleId goes to a hidden title,
 * and the other props are passed on as they came.
 */
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Translate } from '~/_translate/Translate'
import { RoomCreator, type RoomCreatorProps } from './RoomCreator'

/**
 * Callers can't pass onClose, as closeModal takes its place.
 */
type RoomCreatorModalBodyProps = ModalBodyProps & Omit<RoomCreatorProps, 'onClose'>

export default function RoomCreatorModalBody({ closeModal, titleId, ...creator }: RoomCreatorModalBodyProps) {
  return (
    <>
      {/* names the dialog for those who don't see its steps */}
      <span hidden id={titleId}>
        <Translate id="create_room" defaultText="Create a room" />
      </span>
      <RoomCreator {...creator} onClose={closeModal} />
    </>
  )
}
