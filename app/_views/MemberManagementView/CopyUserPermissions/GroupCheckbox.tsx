/*
 * Draws one group of the source as a row with a checkbox and reports a change to the parent, which
 * holds the ticks. The row of a system group is grey and its box disabled.
 */
import { faUserGroup } from '@fortawesome/free-solid-svg-icons/faUserGroup'
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { memo } from 'react'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { CheckRow } from './CheckRow'

/**
 * Derived from the profile query, so that it follows any change there.
 */
export type UserGroup = NonNullable<MemberProfile['groups']>[number]

interface GroupCheckboxProps {
  group: UserGroup
  checked: boolean
  /**
   * Takes the id so that one function serves all rows; a new closure for each would defeat memo.
   */
  onChange: (groupId: number, checked: boolean) => void
}

/** Whom a system group holds its own rules decide. */
export const GroupCheckbox = memo(function GroupCheckbox({ group, checked, onChange }: GroupCheckboxProps) {
  return (
    <CheckRow icon={faUserGroup} isGrey={!!group.isSystemGroup}>
      <Checkbox
        tertiary
        inlineLabel
        label={group.name}
        checked={checked}
        disabled={!!group.isSystemGroup}
        onChange={(_, isOn) => onChange(group.id, isOn)}
      />
    </CheckRow>
  )
})
