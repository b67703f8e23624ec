/*
 * Lists the source's groups as checkboxes and puts the ids of those to be copied into the shared
 * copy. System groups are listed too, but their ids are left out.
 */
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { useCallback, useMemo, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useCopied } from './CopyUserPermissionsContext'
import { GroupCheckbox, type UserGroup } from './GroupCheckbox'
import { Note } from './Note'

interface CopyUserPermissionsUserGroupsProps {
  groups: UserGroup[]
}

export function CopyUserPermissionsUserGroups({ groups }: CopyUserPermissionsUserGroupsProps) {
  // By group id. A group without an entry counts as ticked: ordinary groups 4 and 9 with { 9: true
  // } give groupIds [4].
  const [unticked, setUnticked] = useState<Record<number, boolean>>({})
  // Keeps its identity, so that memo can skip the rows that did not change.
  const tick = useCallback(
    (groupId: number, isOn: boolean) => setUnticked((before) => ({ ...before, [groupId]: !isOn })),
    [],
  )
  // Memoised because useCopied writes to the store whenever it gets another array.
  const groupIds = useMemo(
    () => groups.filter(({ id, isSystemGroup }) => !isSystemGroup && !unticked[id]).map(({ id }) => id),
    [groups, unticked],
  )
  useCopied('groupIds', groupIds)
  return (
    <FieldGroup label={<Translate id="user_groups" />}>
      {groups.map((group) => (
        <GroupCheckbox key={group.id} group={group} checked={!unticked[group.id]} onChange={tick} />
      ))}
      {!groups.length && (
        <Note>
          <Translate id="no_groups_found" />
        </Note>
      )}
    </FieldGroup>
  )
}
