import { labelsByValue } from '~/types/globalOptions'

/** The audiences that a plugin can have. */
export const ACLOptions = [
  { value: 'all', label: 'All members' },
  { value: 'superAdmin', label: 'Super Admin' },
  { value: 'appAdmin', label: 'App Admin' },
  { value: 'teamAdmin', label: 'Team Admin' },
  { value: 'internal', label: 'Only internal' },
  { value: 'external', label: 'Only external' },
  { value: 'custom', label: 'Custom user and group mapping' },
] as const

export const ACLOptionsMap = labelsByValue(ACLOptions)
