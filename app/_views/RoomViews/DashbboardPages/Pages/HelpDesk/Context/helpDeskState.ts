import { enumeration } from '~/types/enumeration'

export const DaysBackType = enumeration('overall', 'sevenDays', 'thirtyDays')
export type DaysBackType = keyof typeof DaysBackType

/** As the figures are asked for. */
export const DaysBackMap: Record<DaysBackType, number> = { overall: 0, sevenDays: 7, thirtyDays: 30 }
/** As links to the tickets have it. */
export const DaysBackParamMap: Record<DaysBackType, string | number> = { overall: 'all', sevenDays: 7, thirtyDays: 30 }
