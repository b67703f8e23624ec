import { enumeration } from '~/types/enumeration'

/** The tickets of a help desk that a list counts. */
export const AssigneeType = enumeration('assigned', 'open', 'closed')
export type AssigneeType = keyof typeof AssigneeType
