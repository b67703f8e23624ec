/*
 * Lays the actions for a group out in a grid and picks them by the group's type and the user's
 * level. A system group, for example, gets neither editing nor deletion, and a synchronised one
 * can't be cloned.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { CloneGroup } from './actions/CloneGroup'
import { DeleteGroup } from './actions/DeleteGroup'
import { Download } from './actions/Download'
import { RunSync, UpdateGroupDetails, ViewPlugins, ViewUpdateMembers, ViewUpdateRooms } from './actions/dialogs'
import type { GroupActionProps } from './actions/GroupAction'

/**
 * Columns are at least 14rem wide, but `min` caps that at the container's width: in 10rem of room
 * there is one column of 10rem, not an overflowing one.
 */
const Actions = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(min(14rem, 100%), 1fr))',
  gap: '0.5rem',
  padding: '0.5rem',
})

/** What can be done with a group of its type. */
export function FooterActions({ group }: GroupActionProps) {
  const { isSuperAdmin } = useGetMyUserAdminLevel()
  const { type } = group
  const isSystem = type === 'system'
  return (
    <Actions>
      <Download group={group} />
      {type === 'sync' && isSuperAdmin && <RunSync group={group} />}
      {!isSystem && <UpdateGroupDetails group={group} />}
      <ViewUpdateRooms group={group} />
      <ViewUpdateMembers group={group} />
      <ViewPlugins group={group} />
      {(type === 'local' || type === 'userAttributes') && <CloneGroup group={group} />}
      {!isSystem && <DeleteGroup group={group} />}
    </Actions>
  )
}
