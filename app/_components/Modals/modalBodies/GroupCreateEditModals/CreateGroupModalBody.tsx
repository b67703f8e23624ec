import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { GroupModalContextProvider } from './Context/GroupModalContextProvider'
import { CreateGroupModalContent } from './CreateGroupModalContent'

interface CreateGroupModalBodyProps extends ModalBodyProps {
  /** The group to change, as a list knows it. Without one a new group is made. */
  group?: { id: number } | null
}

/** Makes a group, or changes its name and its rules. */
export function CreateGroupModalBody({ group, closeModal }: CreateGroupModalBodyProps) {
  useMakeWayForRoute()
  return (
    <GroupModalContextProvider groupId={group?.id}>
      <CreateGroupModalContent closeModal={closeModal} />
    </GroupModalContextProvider>
  )
}
