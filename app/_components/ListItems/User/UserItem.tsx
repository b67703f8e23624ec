/*
 * Draws one member as a row with avatar, name, email and badge, plus the menu where a managed room
 * is given. The click handler sits on the `ListItem` and not on the button, and passes the whole
 * user to `onOpen`. An empty display name falls back to the alias.
 */
import { UserAvatar } from 'kits/content/UserAvatar'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { memo, useId } from 'react'
import { LiveProfileIcon } from '~/_components/User'
import { firstEmailOf } from '~/_helpers/firstEmailOf'
import { Translate } from '~/_translate/Translate'
import { CardButton, ListItem } from '~/navigation/SplitPane'
import { UserBase } from '../Base/UserBase'
import { Actions } from './Actions'
import { Badge, getBadge } from './Badge'
import type { ListedUser } from './ListedUser'

export interface UserItemProps {
  user: ListedUser
  /**
   * Marks the row, and reaches screen readers as `aria-current` on the button, which is there only
   * if the row is clickable.
   */
  selected?: boolean
  clickable?: boolean
  showOnlinePresence?: boolean
  /** Their room, where the signed-in member manages it: adds the menu. */
  managedRoomId?: number | string
  /** Stays the same function, so that only changed rows are drawn. */
  onOpen?: (user: ListedUser) => void
}

export const UserItem = memo(function UserItem({
  user,
  selected = false,
  clickable = true,
  showOnlinePresence = false,
  managedRoomId,
  onOpen,
}: UserItemProps) {
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  // Undefined for an ordinary member, who then gets no badge at all.
  const badge = getBadge(user)
  // Shared by the button and `UserBase`: the button has no text of its own and takes its name from
  // the element with this id.
  const textId = useId()
  return (
    <ListItem clickable={clickable} hasButton={false} selected={selected} onClick={() => onOpen?.(user)}>
      {clickable && <CardButton type="button" aria-labelledby={textId} aria-current={selected} />}
      <UserBase
        userAvatar={
          showOnlinePresence ? (
            <LiveProfileIcon user={user} size={64} />
          ) : (
            <UserAvatar user={user} size={64} cdnUrl={cdnUrl} />
          )
        }
        sectionLabel={<Translate id="profile" />}
        title={user.displayName || user.alias}
        email={firstEmailOf(user)}
        badge={badge && <Badge badge={badge} />}
        selected={selected}
        textId={textId}
        extraActions={managedRoomId && <Actions user={user} roomId={managedRoomId} />}
      />
    </ListItem>
  )
})
