import { FieldName } from 'kits/form-controls/FieldName'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { SearchEntityType } from '~/types/typesIndex'
import { useInviteUsersContext } from './InviteUsersContext'

const Heading = styled(T4)({ marginBottom: '0.5rem' })

function InviteRooms() {
  const { rooms, setRooms } = useInviteUsersContext()
  const { isAppAdmin } = useGetMyUserAdminLevel()
  return (
    <FieldName value="Rooms">
      <AsyncSearchAutoComplete
        multiple
        type={isAppAdmin ? SearchEntityType.room : SearchEntityType.roomOwnerOf}
        value={rooms}
        onStateChange={setRooms}
      />
    </FieldName>
  )
}

function InviteGroups() {
  const { groups, setGroups } = useInviteUsersContext()
  return (
    <FieldName value="Groups">
      <AsyncSearchAutoComplete multiple type={SearchEntityType.group} value={groups} onStateChange={setGroups} />
    </FieldName>
  )
}

/** Where all who are invited belong from the start. */
export function ManageUserGroupsAndRooms() {
  const { rooms, groups, hasValidEmails } = useInviteUsersContext()
  if (!hasValidEmails) return null
  return (
    <section>
      <Heading as="h2">
        <Translate id="invite_add_to" />
      </Heading>
      <ToggleContentView
        toggles={[
          { id: 'rooms', label: 'Rooms', component: <InviteRooms />, badgeText: rooms.length || undefined },
          { id: 'groups', label: 'Groups', component: <InviteGroups />, badgeText: groups.length || undefined },
        ]}
      />
    </section>
  )
}
