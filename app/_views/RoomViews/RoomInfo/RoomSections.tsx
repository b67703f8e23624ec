import { SalesBoostRoomView } from '~/plugins/SalesBoost/salesBoostIndex'
import { Admins } from './Admins'
import { Folders } from './Folders'
import { Groups } from './Groups'
import { Newsletters } from './Newsletters'
import { Options } from './options/Options'
import { Pages } from './Pages'
import { Settings } from './Settings'

export default function RoomSections({ roomId }: { roomId: string }) {
  return (
    <>
      <SalesBoostRoomView roomId={roomId} />
      <Newsletters roomId={roomId} />
      <Pages />
      <Folders />
      <Admins />
      <Groups roomId={roomId} />
      <Options />
      <Settings />
    </>
  )
}
