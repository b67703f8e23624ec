import { memo, useEffect } from 'react'
import { ProfileIcon, type ProfileIconProps } from './ProfileIcon'
import { useOnlinePresence } from './useOnlinePresence'

export interface LiveProfileIconProps extends ProfileIconProps {
  user: ProfileIconProps['user'] & { id: number }
}

/** A member's picture with the status they have right now. */
export function PlainLiveProfileIcon({ user, ...rest }: LiveProfileIconProps) {
  const { register, userActivity } = useOnlinePresence(user.id)
  useEffect(register, [register])
  return <ProfileIcon showOnlineStatus user={user} userActivity={userActivity} {...rest} />
}

export const LiveProfileIcon = memo(PlainLiveProfileIcon)
