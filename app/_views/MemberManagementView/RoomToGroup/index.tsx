import { Translate } from '~/_translate/Translate'
import { GroupPage } from '../GroupPage'
import { GroupsList } from './GroupsList'

/** Which groups belong to a room or own it. The same links are edited from the group's side in its dialog of rooms. */
export default function RoomToGroup() {
  return (
    <GroupPage type="roomToGroup" label={<Translate id="room_to_group" />}>
      <GroupsList />
    </GroupPage>
  )
}
