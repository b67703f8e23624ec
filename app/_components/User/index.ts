export { type AvatarUser, UserAvatar, type UserAvatarProps } from 'kits/content/UserAvatar'
export { LiveProfileIcon, type LiveProfileIconProps, PlainLiveProfileIcon } from './LiveProfileIcon'
export { ProfileIcon, type ProfileIconProps } from './ProfileIcon'
export { type UserActivity, useOnlinePresence } from './useOnlinePresence'
