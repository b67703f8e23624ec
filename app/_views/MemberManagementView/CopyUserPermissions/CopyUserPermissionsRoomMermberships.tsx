/*
 * Loads the rooms of the source afresh and hands them to RoomChoice, with a loader or a failure in
 * its place until there is a list. RoomChoice is what puts rooms into the copy, so the copy stays
 * incomplete while this waits.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'
import { useRoomList } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { RoomChoice } from './RoomChoice'

/** No more are copied. */
const MOST_ROOMS = 500

interface CopyUserPermissionsRoomMermbershipsProps {
  userId: number
}

export function CopyUserPermissionsRoomMermberships({ userId }: CopyUserPermissionsRoomMermbershipsProps) {
  const { roomList, error, refetch } = useRoomList({ userId, pageSize: MOST_ROOMS }, 'network-only')
  const failedRead = useTryAgain(error, refetch)
  // Tested first: an empty list is truthy and goes on too, and a list at hand outweighs an error.
  if (roomList) return <RoomChoice rooms={roomList} />
  if (failedRead.failure) return <FailedRead {...failedRead} />
  return <Loader size={44} isRelative text={<Translate id="loading_user_rooms" />} />
}
