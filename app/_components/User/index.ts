export { type AvatarUser, UserAvatar, type UserAvatarProps } from 'kits/content/UserAvatar'
export { type UserActivity, useOnlinePresence } from '~/graphql/hooks/user/OnlinePresenceContext'
export { LiveProfileIcon, type LiveProfileIconProps, PlainLiveProfileIcon } from './LiveProfileIcon'
export { ProfileIcon, type ProfileIconProps } from './ProfileIcon'
