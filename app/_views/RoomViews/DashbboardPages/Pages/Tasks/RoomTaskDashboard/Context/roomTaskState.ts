/** Whose tasks are listed. */
export type RoomTaskToggleType = 'mine' | 'all'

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
  taskToggleType: 'mine',
  status: 'not started||in progress',
  priority: 'all',
  folder: 'all',
  sort: 'due_date:asc',
  searchValue: '',
}
