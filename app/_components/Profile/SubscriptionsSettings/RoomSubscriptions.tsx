/*
 * Lists the rooms somebody follows, each with its removal button and, below it, switches for its
 * folders. The member's id goes down to both, so that either changes the same person's
 * subscriptions.
 */
import { RoomItem } from '~/_components/ListItems/Room/RoomItem'
import type { Subscriptions } from '~/graphql/hooks/subscriptions/subscriptionsHooksIndex'
import { FolderList } from './FolderList'
import { FollowList, FollowSection } from './FollowList'

type FollowedRoom = Subscriptions['rooms'][number]

/**
 * The length is turned into a boolean because React would draw a bare 0 for a room with no
 * folders.
 */
const RoomSection = ({ userId, room }: { userId: number; room: FollowedRoom }) => (
  <FollowSection userId={userId} type="rooms" id={room.id} name={room.name}>
    <RoomItem
      room={room}
      clickable={false}
      footerComponent={!!room.folders?.length && <FolderList userId={userId} roomId={room.id} folders={room.folders} />}
    />
  </FollowSection>
)

interface RoomSubscriptionsProps {
  userId: number
  roomSubscriptions: FollowedRoom[]
}

export const RoomSubscriptions = ({ userId, roomSubscriptions }: RoomSubscriptionsProps) => (
  <FollowList title="rooms_and_folder_subscriptions" entries={roomSubscriptions}>
    {(room) => <RoomSection key={room.id} userId={userId} room={room} />}
  </FollowList>
)
