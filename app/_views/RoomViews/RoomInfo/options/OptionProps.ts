import type { RoomAction } from '~/_components/Room/OpenRoom/describeRoom'

export interface OptionProps extends RoomAction {
  roomId: string
}
