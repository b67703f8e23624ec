import { enumeration } from '~/types/enumeration'

/** The sign-in forms that some tenants have in place of the usual one. */
export const LoginFormVersion = enumeration('pellin')
export type LoginFormVersion = keyof typeof LoginFormVersion

const PELLIN_VAPP_IDS = [2537, 2384]

/** The tenants of each version. */
export const versionMap: Readonly<Record<LoginFormVersion, number[]>> = { pellin: PELLIN_VAPP_IDS }
