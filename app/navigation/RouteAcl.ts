import { enumeration } from '~/types/enumeration'

/** Who may see a screen: administrators of the tenant, or super administrators alone. */
export const RouteAcl = enumeration('appAdmin', 'superAdmin')
export type RouteAcl = keyof typeof RouteAcl
