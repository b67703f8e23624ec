/*
 * Draws one member as a list row: it chooses the avatar and the badge from the user record and
 * leaves the layout to UserBase. A press hands the whole user back through onOpen, so where the
 * row leads is up to the caller.
 */
import { UserAvatar } from 'kits/content/UserAvatar'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { memo } from 'react'
import { LiveProfileIcon } from '~/_components/User'
import { Translate } from '~/_translate/Translate'
import { ListItem } from '~/navigation/SplitPane'
import { UserBase } from '../Base/UserBase'
import { Badge, getBadge } from './Badge'

export interface ListedUser {
  id: number
  /**
   * An empty name counts as a missing one, and the title then shows the alias.
   */
  displayName?: string | null
  alias?: string | null
  email?: string | null
  avatarSrc?: string | null
  disabled?: boolean | null
  isRoomAdmin?: boolean | null
  external?: boolean | null
  showOnlinePresence?: boolean | null
}

export interface UserItemProps {
  user: ListedUser
  selected?: boolean
  clickable?: boolean
  /** Stays the same function, so that only changed rows are drawn. */
  onOpen?: (user: ListedUser) => void
}

/**
 * The props are compared by identity: a user object made anew redraws its row even with equal
 * values, while one changed in place does not.
 */
export const UserItem = memo(function UserItem({ user, selected = false, clickable = true, onOpen }: UserItemProps) {
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  // Where this gives nothing, no Badge is made, and without an email UserBase then leaves out the
  // bottom line.
  const badge = getBadge(user)
  return (
    <ListItem clickable={clickable} selected={selected} onClick={() => onOpen?.(user)}>
      <UserBase
        userAvatar={
          user.showOnlinePresence ? (
            <LiveProfileIcon user={user} size={64} />
          ) : (
            <UserAvatar user={user} size={64} cdnUrl={cdnUrl} />
          )
        }
        sectionLabel={<Translate id="profile" />}
        title={user.displayName || user.alias}
        email={user.email}
        badge={badge && <Badge badge={badge} />}
        selected={selected}
      />
    </ListItem>
  )
})
