/*
 * Gives an option the fields of a room action together with the room's id.
 */
import type { RoomAction } from '~/_views/ListViews/Context/describeRoom'

export interface OptionProps extends RoomAction {
  roomId: string
}
