import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { LinkColumn } from '../GroupLinks/LinkColumn'
import { AddMemberToGroup } from './AddMemberToGroup'
import { MembersList } from './MembersList'

interface GroupMembersModalBodyProps extends ModalBodyProps {
  groupId: number
  /** The group isn't filled by hand. */
  isReadOnly?: boolean
}

/** Who belongs to a group. Those of local groups are added and removed here. */
export default function GroupMembersModalBody({ groupId, isReadOnly = false }: GroupMembersModalBodyProps) {
  return (
    <LinkColumn>
      <MembersList groupId={groupId} isReadOnly={isReadOnly} />
      <AddMemberToGroup groupId={groupId} isReadOnly={isReadOnly} />
    </LinkColumn>
  )
}
