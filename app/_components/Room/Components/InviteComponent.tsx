/*
 * Shows a blurb and two search fields, one for owners and one for members, which both find users
 * as well as groups. It holds no choice itself: the caller passes both lists in and has to store
 * what the two callbacks hand back, or the fields won't show it.
 */
import { Column, TextBody } from 'kits/settings-theme/themeIndex'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { useTranslate } from '~/_translate/useTranslate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'

interface InviteComponentProps {
  owners: SearchEntity[]
  /**
   * Gets the whole new list, not just the entry that was added or removed.
   */
  onOwnersChange: (owners: SearchEntity[]) => void
  members: SearchEntity[]
  onMembersChange: (members: SearchEntity[]) => void
  /** Ids of those who are not offered. */
  suppressionList?: string[]
  /** Starts with the focus in the first field. */
  autoFocus?: boolean
}

/** Chooses who is to own a room and who is to join it. */
export function InviteComponent({
  owners,
  onOwnersChange,
  members,
  onMembersChange,
  suppressionList,
  autoFocus,
}: InviteComponentProps) {
  const blurb = useTranslate({ id: 'room_creator_invite_blurb' })
  const ownersLabel = useTranslate({ id: 'owners' })
  const membersLabel = useTranslate({ id: 'members' })
  // Shared by both fields, so the same ids are held back from owners and members. The const
  // assertion keeps multiple as the literal true, which would otherwise widen to boolean.
  const picker = { multiple: true, allowPaste: true, allowCreateOption: true, suppressionList } as const
  return (
    <Column gap={1}>
      <TextBody>{blurb}</TextBody>
      <AsyncSearchAutoComplete
        {...picker}
        autoFocus={autoFocus}
        type={SearchEntityType.userAndGroup}
        label={ownersLabel}
        value={owners}
        onStateChange={onOwnersChange}
      />
      <AsyncSearchAutoComplete
        {...picker}
        type={SearchEntityType.userAndGroup}
        label={membersLabel}
        value={members}
        onStateChange={onMembersChange}
      />
    </Column>
  )
}
