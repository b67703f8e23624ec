/*
 * Lets the user choose the rooms and groups that go with the invitations, once at least one
 * address is valid. Both choices live in the shared context, while the open tab is kept here. When
 * the server refuses the groups, the reason comes in as groupsError: it opens the groups tab, is
 * shown under the picker and draws the focus there until the choice changes.
 */
import { FieldName } from 'kits/form-controls/FieldName'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef, useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { leadTo } from '~/_helpers/leadTo'
import { Translate } from '~/_translate/Translate'
import { SearchEntityType } from '~/types/typesIndex'
import { useInviteUsersContext } from './InviteUsersContext'

const Heading = styled(T4)({ marginBottom: '0.5rem' })
const Field = styled('div')({ display: 'grid', gap: '0.5rem' })

function InviteRooms() {
  const { rooms, setRooms } = useInviteUsersContext()
  // App admins search among rooms in general, others with the narrower roomOwnerOf type.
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

interface GroupsProps {
  /** Why the server doesn't take the chosen groups. */
  groupsError?: string
  /**
   * Has to clear groupsError in the owner. Otherwise the same reason given again would be no
   * change, and neither the tab nor the focus would follow it.
   */
  forgetError: () => void
}

/** Others choose their members themselves. */
const takingMembers = { profile_groups: 1 }

function InviteGroups({ groupsError, forgetError }: GroupsProps) {
  const { groups, setGroups } = useInviteUsersContext()
  const place = useRef<HTMLDivElement>(null)
  // Effects run on mount too, so the input also gets the focus when this field first appears with
  // the reason already set.
  useEffect(() => {
    if (groupsError) leadTo(place.current!, place.current!.querySelector('input'))
  }, [groupsError])
  return (
    <Field ref={place}>
      <FieldName value="Groups">
        <AsyncSearchAutoComplete
          multiple
          type={SearchEntityType.group}
          typeSpecificFilters={takingMembers}
          value={groups}
          onStateChange={(chosen) => {
            // The reason was about the former choice and doesn't hold for the new one.
            forgetError()
            setGroups(chosen)
          }}
        />
      </FieldName>
      {groupsError && <ErrorMessageBox>{groupsError}</ErrorMessageBox>}
    </Field>
  )
}

/** Where all who are invited belong from the start. */
export function ManageUserGroupsAndRooms(props: GroupsProps) {
  const { rooms, groups, hasValidEmails } = useInviteUsersContext()
  const [selected, setSelected] = useState(0)
  // 1 is the place of the groups in the toggles below, so their order matters. The hook has to
  // stay above the early return, as hooks must run on each render.
  useOnChange(props.groupsError, (error) => error && setSelected(1))
  // Hides the pickers while an edited address is checked again. What was chosen stays in the
  // context, and the tab in this component, so both are back afterwards.
  if (!hasValidEmails) return null
  return (
    <section>
      <Heading as="h2">
        <Translate id="invite_add_to" />
      </Heading>
      <ToggleContentView
        defaultSelected={selected}
        onSelect={setSelected}
        toggles={[
          {
            id: 'rooms',
            label: 'Rooms',
            component: <InviteRooms />,
            badgeText: rooms.length || undefined,
          },
          {
            id: 'groups',
            label: 'Groups',
            component: <InviteGroups {...props} />,
            badgeText: groups.length || undefined,
          },
        ]}
      />
    </section>
  )
}
