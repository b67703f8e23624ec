import { ModalTypes, type useModal } from '~/_components/Modals/useModal'
import type { Meeting } from './meeting/Meeting'
import { findOthersOfSelf } from './startCall'

interface Question {
  meeting: Meeting
  openModal: ReturnType<typeof useModal>['openModal']
  /** Gets what takes the question away. */
  onOpen: (close: () => void) => void
  /** The other session is still there. */
  onRemoveFailure: () => void
}

/**
 * Asks a member who is in the call by another device, too, where they want to stay. Only hosts and managers can remove a
 * participant: others stay twice.
 */
export async function isUserAllowedToJoin({ meeting, openModal, onOpen, onRemoveFailure }: Question): Promise<boolean> {
  const self = meeting.getSelf()
  if (!findOthersOfSelf(meeting).length || !(self?.isHost || self?.isManager)) return true

  const isStaying = await new Promise<boolean>((resolve) => {
    const close = openModal(
      ModalTypes.confirmAction,
      { permanent: true }, // unanswered, it would leave the member between the two
      {
        message:
          'You are already part of this chat in another session. Would you like to end this session or end the other session',
        confirmButtonText: 'End this session',
        cancelButtonText: 'Close other session',
        confirmAction: () => resolve(false),
        cancelAction: () => resolve(true),
      },
    )
    onOpen(close)
  })
  const other = findOthersOfSelf(meeting).find(({ name }) => name === self.name)
  if (isStaying && other) await meeting.remove(other.id).catch(onRemoveFailure)
  return isStaying
}
