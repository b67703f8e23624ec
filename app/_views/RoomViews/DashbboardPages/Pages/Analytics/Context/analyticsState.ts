import { enumeration } from '~/types/enumeration'

/** All views, or the members behind them. */
export const ViewToggleType = enumeration('overall', 'unique')
export type ViewToggleType = keyof typeof ViewToggleType

/** How much members use the room. */
export const UserViewToggleType = enumeration('top', 'middle', 'low')
export type UserViewToggleType = keyof typeof UserViewToggleType

export const EngagementMethodType = enumeration('appEmail', 'email', 'notEngaged')
export type EngagementMethodType = keyof typeof EngagementMethodType
