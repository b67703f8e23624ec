import { enumeration } from '~/types/enumeration'

/** Whose tasks are listed. */
export const RoomTaskToggleType = enumeration('mine', 'all')
export type RoomTaskToggleType = keyof typeof RoomTaskToggleType

/** As the server names the orders. */
export const SortTypeMap = {
  recent: 'last_comment_timestamp_dt:desc',
  desc: 'due_date:desc',
  asc: 'due_date:asc',
} as const

/** The filters have the values that the server offers; "all" narrows nothing. */
export interface RoomTaskDashboardState {
  taskToggleType: RoomTaskToggleType
  status: string
  priority: string
  folder: string
  sort: string
  searchValue: string
}

export const DEFAULT_INITIAL_STATE: RoomTaskDashboardState = {
  taskToggleType: RoomTaskToggleType.mine,
  status: 'not started||in progress',
  priority: 'all',
  folder: 'all',
  sort: SortTypeMap.asc,
  searchValue: '',
}
