import { type AvatarUser, UserAvatar } from 'kits/content/UserAvatar'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import type { ComponentPropsWithRef, CSSProperties } from 'react'
import { useBadgesSettings } from '~/graphql/hooks/settings/featureSwitches'
import type { UserActivity } from '~/graphql/hooks/user/OnlinePresenceContext'
import { PresenceBadge } from './PresenceBadge'
import './ProfileIcon.css'

export interface ProfileIconProps extends ComponentPropsWithRef<'span'> {
  user: AvatarUser
  /** Diameter in px. */
  size?: number
  showOnlineStatus?: boolean
  userActivity?: Pick<UserActivity, 'status'>
  /** Colours the dot that stands in for an unknown status. */
  isOnline?: boolean
}

/** A member's picture, on request with their status. */
export function ProfileIcon({
  user,
  size = 40,
  showOnlineStatus = false,
  userActivity,
  isOnline = false,
  className,
  style,
  ...rest
}: ProfileIconProps) {
  const { cdn_url = '' } = useAppSettings()
  const { enabled } = useBadgesSettings()
  return (
    <span
      {...rest}
      className={className ? `profile-icon ${className}` : 'profile-icon'}
      style={{ '--profile-icon-size': `${size}px`, fontSize: `${size / 40}rem`, ...style } as CSSProperties}
    >
      {/* of all badges only the first: a whole ring would cover the neighbours in a list */}
      <UserAvatar user={user} size={size} cdnUrl={cdn_url} badgesSettings={{ enabled }} />
      {showOnlineStatus && <PresenceBadge status={userActivity?.status} isOnline={isOnline} />}
    </span>
  )
}
