/*
 * Registers a member for presence and hands what is heard of them to the profile icon.
 */
import { memo, useEffect } from 'react'
import { useOnlinePresence } from '~/graphql/hooks/user/OnlinePresenceContext'
import { ProfileIcon, type ProfileIconProps } from './ProfileIcon'

export interface LiveProfileIconProps extends ProfileIconProps {
  user: ProfileIconProps['user'] & { id: number }
}

/** A member's picture with the status they have right now. */
export function PlainLiveProfileIcon({ user, ...rest }: LiveProfileIconProps) {
  const { register, userActivity } = useOnlinePresence(user.id)
  useEffect(register, [register])
  // The rest comes last, so a caller can still turn the status off or give another activity.
  return <ProfileIcon showOnlineStatus user={user} userActivity={userActivity} {...rest} />
}

export const LiveProfileIcon = memo(PlainLiveProfileIcon)
