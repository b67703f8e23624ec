import { UserAvatar } from 'kits/content/UserAvatar'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { memo } from 'react'
import { ListItem } from '~/navigation/SplitPane'
import { Cover } from '../Base/Cover'
import { CoverIconType } from '../Base/CoverIconType'
import { PostBase } from '../Base/PostBase'
import { FooterSection } from './FooterSection'
import { getTitle, type ListedNotification } from './ListedNotification'

export interface NotificationItemProps {
  notification: ListedNotification
  read: boolean
  selected: boolean
  /** Stays the same function, so that only changed rows are drawn. */
  onOpen: (notification: ListedNotification) => void
}

/** Some come without room, folder or member. */
export const NotificationItem = memo(function NotificationItem({
  notification,
  read,
  selected,
  onOpen,
}: NotificationItemProps) {
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  const { room, folder, user, thumbnailUrl, type, reason } = notification
  return (
    <ListItem clickable selected={selected} onClick={() => onOpen(notification)}>
      <PostBase
        cover={<Cover coverUrl={thumbnailUrl} type={CoverIconType.discussion} selected={selected} />}
        sectionLabel={[room?.name, folder?.name].filter(Boolean).join(' >> ')}
        title={getTitle(notification) ?? ''}
        userAvatar={user && <UserAvatar user={user} size={25} cdnUrl={cdnUrl} />}
        displayName={user?.displayName}
        read={read}
        selected={selected}
      />
      <FooterSection type={type} reason={reason} />
    </ListItem>
  )
})
