import { Admins } from './Admins'
import { Folders } from './Folders'
import { Groups } from './Groups'
import { Options } from './options/Options'
import { Pages } from './Pages'
import { Settings } from './Settings'

export default function RoomSections({ roomId }: { roomId: string }) {
  return (
    <>
      <Pages />
      <Folders />
      <Admins />
      <Groups roomId={roomId} />
      <Options />
      <Settings />
    </>
  )
}
